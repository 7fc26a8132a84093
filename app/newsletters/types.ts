export interface NewsletterInfo {
  listId: number;
  name: string;
  blurb: string;
  frequency: string;
  /** The mailing group that holds the list. */
  group: string;
  extendedProperties: Record<string, unknown>;
}

export interface NewsletterSectionInfo {
  title: string;
  isSubscriberOnly: boolean;
  brandImage: string;
  showBrandImage: boolean;
  newsletters: NewsletterInfo[];
}

export interface NewsletterSubscriptionStatus {
  isSubscribed: boolean;
  /** A change is on its way. */
  isChanging: boolean;
}

export interface NewsletterState {
  /** By list id. A list without an entry is not subscribed. */
  subscriptions: Record<number, NewsletterSubscriptionStatus | undefined>;
  newsletterSections: NewsletterSectionInfo[];
  loadingNewsletters: boolean;
  loadingSubscriptions: boolean;
  failedToLoadNewsletters: boolean;
  /** The section that a link asked for. */
  anchorTag: string;
  /** The lists whose sign-up from an article is on its way. */
  articleSignUps: number[];
  /** A sign-up in an article waits for the reader to sign in or to subscribe. */
  pendingArticleNewsletterSubscriptionState: boolean;
  /** The list whose card was pressed. */
  pendingListId?: number;
  /** That press has led to the products already. A card can't remember it: a sign-in rebuilds the article. */
  hasOfferedProducts?: boolean;
}

declare module '../core/types' {
  interface RootState {
    newsletter: NewsletterState;
  }
}
