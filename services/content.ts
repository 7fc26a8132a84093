import { apiClass } from './client';
import { get, post } from './operation';

/** The content system's article types, in the order of their numbers. */
export type ArticleTypeName =
  | 'Article'
  | 'NewsArticle'
  | 'MetaArticle'
  | 'VehicleArticle'
  | 'ParentingArticle'
  | 'VoteArticle'
  | 'CompetitionArticle'
  | 'ProductReviewArticle'
  | 'ExpertArticle'
  | 'QuestionArticle'
  | 'MovieReviewArticle'
  | 'MusicReviewArticle'
  | 'GenericListingArticle'
  | 'RestaurantListingArticle'
  | 'WineFarmListingArticle'
  | 'Gallery'
  | 'RecipeArticle'
  | 'ImageGalleryArticle'
  | 'VideoGalleryArticle'
  | 'LiveUpdateArticle';

/** One article in a list: a card. Any field but `id` and `title` may be missing. */
export interface ArticleSummary {
  id: string;
  title: string;
  articleType?: ArticleTypeName;
  /** The article's name in addresses: lower case, ending in "-" and the date as eight digits. */
  permatitle?: string;
  articleUrl?: string;
  byline?: string;
  synopsis?: string;
  /** ISO 8601 */
  displayDate?: string;
  /** "zentora/sport/rugby": the site's key first. */
  categoryBreadcrumb?: string;
  categoryDisplayName?: string;
  accreditationName?: string;
  /** The logo of whoever wrote it outside the house. */
  accreditationUrl?: string;
  thumbnails?: { small?: string; medium?: string; large?: string };
  /** An article without one counts as locked. */
  lockStatus?: { isLocked?: boolean };
  isBreakingNews?: boolean;
  isExclusiveNews?: boolean;
  association?: Association;
  /** Mixed-case keys on the wire, lower case in the app: `live` ("Updates"), `raceid`, `st`, `mid`, `shorthandurl`, `audioarticle`. */
  extendedProperties?: Record<string, string>;
  /** Set by the app on a summary that was opened from a link. */
  originalDeeplinkUrl?: string;
}

/** What a meta article or an aggregation points to. */
export interface Association {
  associatedType?: 'ArticleId' | 'Gallery' | 'Url' | 'Category' | 'GalleryImageVideoItem' | 'Aggregation';
  associatedId?: string;
  associatedUrl?: string;
  articleType?: ArticleTypeName;
}

export interface ArticleImage {
  url?: string;
  smallUrl?: string;
  width?: number;
  height?: number;
  rank?: number;
  /** 1 is the picture at the head of the article. */
  position?: number;
  caption?: string;
  photographer?: string;
}

export interface RelatedArticle {
  articleId: string;
  id?: string;
  title?: string;
  articleUrl?: string;
  thumbnailUrl?: string;
  permatitle?: string;
  categoryBreadcrumb?: string;
  lockStatus?: { isLocked?: boolean };
  isBreakingNews?: boolean;
  isExclusiveNews?: boolean;
}

export interface ArticleModel extends ArticleSummary {
  siteId?: number;
  strapHead?: string;
  /** HTML; the redacted form holds its beginning alone. */
  body?: string;
  author?: string;
  /** "Open", "Closed" or "Disabled" */
  commentStatus?: string;
  liveUpdateLastUpdated?: string;
  accreditationExternalUrl?: string;
  category?: { siteName?: string; adSettings?: { dfpZone?: string } };
  articleSponsor?: { sponsorText?: string; sponsorUrl?: string; imageUrl?: string };
  images?: ArticleImage[];
  /** Group ("Topics", "Places", "People") to keywords. */
  keywords?: Record<string, string[]>;
  relatedArticles?: RelatedArticle[];
  recipe?: { servings?: number; ingredients?: { quantity?: string; unit?: string; ingredient?: string }[] };
  hasYoutubeEmbed?: boolean;
}

/** One post of a live article. */
export interface PostModel {
  id?: number;
  /** ISO 8601 */
  postDate?: string;
  /** HTML or plain text */
  text?: string;
  embedType?: string;
  embedHtml?: string;
  largeImageUrl?: string;
  smallImageUrl?: string;
  relatedUrl?: string;
  relatedText?: string;
  sportEventType?: string;
}

/** Newest post first. */
export interface LiveArticleModel {
  items?: PostModel[];
}

export interface SearchRequest {
  pageSize: number;
  pageNumber: number;
  searchTerm?: string;
  keywordGroup?: string;
  keywords?: string[];
  options: { includeMetaArticles: boolean; searchDomain: string };
}

/** A gift that has run out names the article without giving it. */
export interface GiftedArticle {
  article?: ArticleModel;
  giftedArticleData?: { permatitle?: string };
}

export const ArticlesApi = apiClass({
  v2ArticlesCategoryBreadcrumbGet: get(
    '/v2/articles/category/{breadcrumb}?{site?}&{pageNumber:number?}&{pageSize:number?}',
  ).gives<ArticleSummary[]>(),
  v2ArticlesArticleIdGet: get('/v2/articles/{articleId}').gives<ArticleModel>(),
  /** An unknown address gives nothing, or an id that begins with 00000000-0000-0000-0000-000000000000. */
  v2ArticlesUrlGet: get('/v2/articles/url?{url}').gives<ArticleModel | undefined>(),
  v2ArticlesPermatitleGet: get('/v2/articles/permatitle/{permatitle}').gives<ArticleModel>(),
  v2ArticlesGiftedarticleHashGet: get('/v2/articles/giftedarticle/{hash}?{paywallId:number}').gives<GiftedArticle>(),
  v2ArticlesRelatedArticleIdGet: get('/v2/articles/related/{articleId}').gives<RelatedArticle[]>(),
});

export const RedactedArticlesApi = apiClass({
  v2RedactedArticlesArticleIdGet: get('/v2/redacted/articles/{articleId}').gives<ArticleModel>(),
  v2RedactedArticlesUrlGet: get('/v2/redacted/articles/url?{url}').gives<ArticleModel | undefined>(),
  v2RedactedArticlesPermatitleGet: get('/v2/redacted/articles/permatitle/{permatitle}').gives<ArticleModel>(),
});

export const SearchApi = apiClass({
  v2SearchPost: post('/v2/search').which('reads').takes<SearchRequest>().gives<{ items?: ArticleSummary[] }>(),
});

export const LiveArticleApi = apiClass({
  v2LiveArticleArticleIdGet: get(
    '/v2/livearticle/{articleId}?{lastUpdated?}&{pageSize:number?}',
  ).gives<LiveArticleModel>(),
  v2LiveArticleMoreArticleIdGet: get(
    '/v2/livearticle/more/{articleId}?{pageNumber:number?}&{pageSize:number?}',
  ).gives<LiveArticleModel>(),
});
