/*
 * Answers a request for further reading beside an article with a numbered page of the day's
 * stories, one paid item among them. The route checks the installation key, finds the article by
 * its address, and has the remaining stories ranked and freed of repeated pictures. It then cuts
 * out the page asked for and turns each story into a recommendation. The ranking ignores the page
 * number, so consecutive pages continue one list.
 */
import Type, { type Static } from 'typebox';
import { localDeployment } from '../../../deployments/local';
import type { Recommendation, RecommendationsPage } from '../../../platform/recommendations/types';
import { refuse } from '../answer';
import { findStory, newsDayOf, type Published } from '../content/newsDay';
import { recordsOf } from '../content/records';
import type { Twin } from '../twin';
import { addressOf, type House, houses } from './houses';

const STORIES_ON_A_PAGE = 5;
const ADVERT_AFTER = 3;

const Asked = Type.Object({
  url: Type.String({ minLength: 1 }),
  widgetId: Type.String({ minLength: 1 }),
  key: Type.String({ minLength: 1 }),
  user: Type.Optional(Type.String()),
  page: Type.String({ pattern: '^[1-9]\\d*$' }),
});

/** Those of the article's section first, and no picture twice in a row of pages: its crops count as one. */
const storiesBeside = (stories: Published[], read?: Published) => {
  // Without a known article, `read` is undefined: nothing is excluded by identity and the language
  // falls back to English.
  const others = stories.filter(
    (story) => story !== read && story.picture && story.type !== 'link' && story.lang === (read?.lang ?? 'en'),
  );
  // At most two stories of the same section lead. They stand in `others` too, and the picture
  // filter below drops that second appearance.
  const near = others.filter(({ section }) => section === read?.section).slice(0, 2);
  const pictureOf = (story?: Published) => story?.picture?.split(' ')[0];
  const shown = new Set([pictureOf(read)]);
  return [...near, ...others].filter((story) => !shown.has(pictureOf(story)) && shown.add(pictureOf(story)));
};

/** GET /recommendations?url=…&widgetId=…&key=…&page=1: the day's other stories, with an advert on each page. */
export const recommendations: Twin = {
  name: 'recommendations',
  at: ['recommendations'],
  routes(app, world) {
    const day = newsDayOf(world);
    app.get<{ Querystring: Static<typeof Asked> }>(
      '/recommendations',
      { schema: { querystring: Asked } },
      ({ query }): RecommendationsPage => {
        const { addresses } = world;
        if (!Object.values(localDeployment(addresses).recommendations.appKey).includes(query.key))
          refuse(401, 'Unknown installation key');
        const { summaryOf } = recordsOf(day(), addresses);
        const stories = storiesBeside(day().stories, findStory(day(), query.url));
        const page = Number(query.page);
        // Page 2 takes stories 5 to 9, counted from 0. A page past the end is empty.
        const end = page * STORIES_ON_A_PAGE;
        const items = stories.slice(end - STORIES_ON_A_PAGE, end).map((story): Recommendation => {
          const { title = '', articleUrl = '', thumbnails, categoryDisplayName = '' } = summaryOf(story);
          return {
            title,
            url: articleUrl,
            picture: thumbnails?.small ?? '',
            source: categoryDisplayName,
            isPaid: false,
          };
        });
        // Houses take turns by page and start over after the last.
        const house = houses[(page - 1) % houses.length] as House;
        // The advert goes in fourth, and only where at least four stories stand, so a full page
        // has six items.
        if (items.length > ADVERT_AFTER)
          items.splice(ADVERT_AFTER, 0, {
            title: house.line,
            url: addresses.ads + addressOf(house),
            picture: `${addresses.ads}/pictures/${house.picture}.jpg`,
            source: house.maker,
            isPaid: true,
          });
        return { items, hasMore: end < stories.length };
      },
    );
  },
};
