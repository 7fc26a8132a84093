/*
 * Checks the choice of how an article is shown through a table of cases. Each row gives a
 * sentence, the expected presentation, and then the card's fields, the loaded article's fields and
 * the facts that differ from the defaults. As the first fitting rule counts, some rows meet two
 * conditions at once to pin down their order, like the article that has failed and is locked too.
 */
import type { ArticleModel, ArticleSummary } from '../../framework';
import { presentationOf } from './presentation';

/**
 * Taken from the function's own parameter, because its module keeps the type to itself.
 */
type Facts = Parameters<typeof presentationOf>[0];
/**
 * Hides TypeScript's built-in Record in this file: here it means any part of an article's fields.
 */
type Record = Partial<ArticleModel>;

const free = { lockStatus: { isLocked: false } };
const locked = { lockStatus: { isLocked: true } };
const news = { ...free, articleType: 'NewsArticle' } as const;
const live = { ...free, articleType: 'LiveUpdateArticle' } as const;

/**
 * The defaults describe a reader without a subscription, on the active page, with nothing loading
 * or failed. Leaving out the article stands for one that hasn't loaded. The web view site is the
 * text '7' while the rows use the number 7, so the comparison has to work across both types.
 */
const show = (summary: Record, article?: Record, facts: Partial<Facts> = {}) =>
  presentationOf({
    articleSummary: { id: 'a', title: '', ...summary } as ArticleSummary,
    article: article && ({ id: 'a', title: '', ...article } as ArticleModel),
    hasFailed: false,
    isLoading: false,
    active: true,
    isSubscribed: false,
    webViewSites: ['7'],
    forceWebViews: false,
    sportLiveArticles: false,
    disableNativeLiveArticles: false,
    ...facts,
  });

test.each<[string, ReturnType<typeof presentationOf>, Record, Record?, Partial<Facts>?]>([
  ['a failure hides everything, a lock too', 'error', locked, undefined, { hasFailed: true }],
  ['a lock shows before the article is there', 'locked', { ...news, ...locked }],
  ['the card’s word on the lock counts first', 'native', news, { ...news, ...locked }],
  ['who says nothing about a lock is locked', 'locked', {}],
  ['a subscriber reads on', 'native', { ...news, ...locked }, news, { isSubscribed: true }],
  ['a gift is open', 'native', { ...news, ...locked }, news, { isGiftedArticle: true }],
  ['a locked article of a web site is locked', 'locked', locked, { siteId: 7 }],
  ['a web site counts once the article is there', 'webSite', news, { ...news, siteId: 7 }],
  ['before that it waits like any other', 'placeholder', news],
  ['a page of its own', 'shorthand', { ...news, extendedProperties: { shorthandurl: 'https://s' } }],
  ['news waits for its article', 'placeholder', news, news, { isLoading: true }],
  ['news beside the page that is read waits', 'placeholder', news, news, { active: false }],
  ['a recipe is drawn', 'native', free, { ...free, articleType: 'RecipeArticle' }],
  [
    'a card that stands for news is news',
    'placeholder',
    { ...free, articleType: 'MetaArticle', association: { associatedType: 'ArticleId', articleType: 'NewsArticle' } },
  ],
  ['a match is a web page', 'web', { ...live, extendedProperties: { st: 'rugby' } }, live],
  ['until the gate opens', 'live', { ...live, extendedProperties: { st: 'rugby' } }, live, { sportLiveArticles: true }],
  ['a race needs no gate', 'live', { ...live, extendedProperties: { st: 'formulaone' } }, live],
  ['a live article that has not loaded is a web page', 'web', live],
  ['live articles can be switched off', 'web', live, live, { disableNativeLiveArticles: true }],
  ['anything else is a web page', 'web', { ...free, articleType: 'VoteArticle' }],
])('%s: %s', (_, expected, ...facts) => {
  // The rest holds whatever a row has after the expected value, one to three entries in the order
  // of show's parameters.
  expect(show(...facts)).toBe(expected);
});
