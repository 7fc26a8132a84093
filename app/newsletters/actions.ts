import type { MadeBy } from '../core/types';

export const SET_NEWSLETTER_ANCHOR_TAG = 'newsletters/SET_NEWSLETTER_ANCHOR_TAG' as const;

/** Names the newsletter that the screen scrolls to; an empty text names none. */
export const setNewsletterAnchorTag = (anchorTag: string) => ({
  type: SET_NEWSLETTER_ANCHOR_TAG,
  payload: { anchorTag },
});

declare module '../core/types' {
  interface Actions {
    newsletters: MadeBy<typeof import('./actions')>;
  }
}
