/*
 * Plays the content service from the stories of the news day: article lists, whole and redacted
 * articles, search, gifts and live posts. A request takes the current day, finds its stories by
 * key or stream, and passes them through the records, which turn them into the service's own form.
 * The control routes list the live articles and add posts to the feeds that the live routes read.
 */
import Type from 'typebox';
import {
  type ArticleModel,
  type ArticleSummary,
  ArticlesApi,
  LiveArticleApi,
  RedactedArticlesApi,
  SearchApi,
} from '../../content';
import { answer, found, page, refuse } from '../answer';
import { expertRoutes } from '../experts/experts';
import { giftsOf } from '../gifts';
import { environmentsOf, type Twin, type World } from '../twin';
import { findStory, newsDayOf, type Published, postNow, postsOf } from './newsDay';
import { recordsOf } from './records';
import { search } from './search';
import { streamOf } from './streams';

/** The service's way to say that an address of the group's own sites holds no article. */
const NO_ARTICLE = { id: '00000000-0000-0000-0000-000000000000', title: '' };

/**
 * Pages count from 1 and hold at most 100 items. An empty searchTerm doesn't fit, so a search
 * without a term leaves the field out, and fields not listed here don't fit either.
 */
const SearchBody = Type.Object(
  {
    pageSize: Type.Integer({ minimum: 1, maximum: 100 }),
    pageNumber: Type.Integer({ minimum: 1 }),
    searchTerm: Type.Optional(Type.String({ minLength: 1 })),
    keywordGroup: Type.Optional(Type.String()),
    keywords: Type.Optional(Type.Array(Type.String())),
    options: Type.Object({ includeMetaArticles: Type.Boolean(), searchDomain: Type.String() }),
  },
  { additionalProperties: false },
);

export const content: Twin = {
  name: 'content',
  at: environmentsOf('content'),
  routes(app, world) {
    expertRoutes(app, world);
    const day = newsDayOf(world);
    const gifts = giftsOf(world);
    // Built anew at each use, because day() may have begun again since the last request and the
    // records are bound to one day.
    const records = () => recordsOf(day(), world.addresses);
    const storyOf = (key: string) => found(findStory(day(), key), `The article ${key}`);
    // Three outcomes: a known story in the form that give makes, NO_ARTICLE for an address of our
    // own sites without a story, and undefined for an address elsewhere.
    const byAddress = (url: string, give: (story: Published) => ArticleModel) => {
      const story = findStory(day(), url);
      if (story) return give(story);
      return isOurs(world, url) ? NO_ARTICLE : undefined;
    };

    answer(app, ArticlesApi, {
      v2ArticlesCategoryBreadcrumbGet: (breadcrumb, _site, pageNumber = 1, pageSize = 15) => {
        const cards = page(streamOf(day(), breadcrumb), pageNumber, pageSize).map(records().summaryOf);
        return isSpotlight.test(breadcrumb) ? cards.map(unsigned) : cards;
      },
      v2ArticlesArticleIdGet: (id) => records().articleOf(storyOf(id)),
      v2ArticlesUrlGet: (url) => byAddress(url, records().articleOf),
      v2ArticlesPermatitleGet: (permatitle) => records().articleOf(storyOf(permatitle)),
      v2ArticlesGiftedarticleHashGet: (hash) => {
        const { permatitle, expiresAt } = found(gifts().get(hash), `The gift ${hash}`);
        const story = storyOf(permatitle);
        const giftedArticleData = { permatitle: story.permatitle };
        // An expired gift still names its article, so the reply keeps the permatitle and leaves
        // out the article itself.
        return expiresAt > Date.now()
          ? { article: records().articleOf(story), giftedArticleData }
          : { giftedArticleData };
      },
      v2ArticlesRelatedArticleIdGet: (id) => records().relatedOf(storyOf(id)),
    });

    answer(app, RedactedArticlesApi, {
      v2RedactedArticlesArticleIdGet: (id) => records().redactedOf(storyOf(id)),
      v2RedactedArticlesUrlGet: (url) => byAddress(url, records().redactedOf),
      v2RedactedArticlesPermatitleGet: (permatitle) => records().redactedOf(storyOf(permatitle)),
    });

    answer(
      app,
      SearchApi,
      {
        v2SearchPost: (asked) => ({
          items: page(search(day(), asked), asked.pageNumber, asked.pageSize).map(records().summaryOf),
        }),
      },
      { v2SearchPost: SearchBody },
    );

    // Feeds are kept by story id, so storyOf first turns the key into one. An article that isn't
    // live has no feed and gives an empty list.
    const livePage = (id: string, pageNumber = 1, pageSize = 10) => ({
      items: page(postsOf(day(), storyOf(id).id), pageNumber, pageSize).map(records().postOf),
    });
    // The first route starts at page 1 whatever the request; the second takes its page from the
    // request.
    answer(app, LiveArticleApi, {
      v2LiveArticleArticleIdGet: (id, _lastUpdated, pageSize) => livePage(id, 1, pageSize),
      v2LiveArticleMoreArticleIdGet: livePage,
    });
  },

  control(app, world) {
    const day = newsDayOf(world);
    app.get('/live', () =>
      day()
        .stories.filter(({ type }) => type === 'live')
        .map((story) => {
          const { title, articleUrl } = recordsOf(day(), world.addresses).summaryOf(story);
          return { slug: story.slug, title, url: articleUrl };
        }),
    );
    // The next post of a live article now, or a text of one's own: {"article": "saldervlei-storm-live", "text": "…"}
    app.post('/live', async ({ body }) => {
      const { article = 'saldervlei-storm-live', text } = (body ?? {}) as { article?: string; text?: string };
      const { id } = found(findStory(day(), article), `The article ${article}`);
      // postNow gives undefined when the article has no feed, or when no text was sent and none is
      // waiting.
      return postNow(day(), id, text) ?? refuse(409, `${article} has nothing more to say: send a text`);
    });
  },
};

/** Over the story in the spotlight the app writes its byline or, without one, "Spotlight". */
const isSpotlight = /\/spotlight\/?$/i;
/**
 * Makes a copy without the byline, so the card it was given stays whole.
 */
const unsigned = ({ byline: _, ...card }: ArticleSummary): ArticleSummary => card;

const isOurs = ({ addresses }: World, url: string) =>
  [addresses.site, ...Object.values(addresses.sisterSites)].some((site) => url.startsWith(site));
