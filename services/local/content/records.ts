/*
 * Turns the stories of one day into the content service's summaries, articles, related articles
 * and posts. recordsOf binds the day and the site's address; summaryOf is the base that articleOf
 * and relatedOf extend, and redactedOf shortens what articleOf gives. Names of articles and
 * pictures inside texts become full addresses on the way. Dates and the live mark come from the
 * feeds, so the same story can give a different record a few minutes later.
 */
import type { Addresses } from '../../../deployments/types';
import type { ArticleModel, ArticleSummary, PostModel, RelatedArticle } from '../../content';
import { TIME_ZONE } from '../southAfrica';
import { findStory, isLiveNow, type LivePost, type NewsDay, type Published, postsOf } from './newsDay';
import type { PictureSize } from './pictures';

/**
 * Day and month alone, in the story's own language and in the time zone of the news day, whatever
 * zone the machine is set to.
 */
const editionOf = ({ lang, publishedAt }: Published) =>
  new Date(publishedAt).toLocaleDateString(lang === 'af' ? 'af-ZA' : 'en-ZA', {
    timeZone: TIME_ZONE,
    day: 'numeric',
    month: 'long',
  });

/** The day's stories in the content service's own form. */
export function recordsOf(day: NewsDay, { site }: Pick<Addresses, 'site'>) {
  // A story writes a crop after a space, while the file name has a hyphen: "rugby-1 left" becomes
  // "rugby-1-left.jpg".
  const pictureUrl = (size: PictureSize, picture = '') => `${site}/pictures/${size}/${picture.replace(' ', '-')}.jpg`;
  const addressOf = ({ section, permatitle }: Published) => `${site}/${section}/${permatitle}`;

  /** Bodies name their neighbours: "article:SLUG", "picture:NAME", and "site:/PATH" for the product's own web site. */
  const withAddresses = (html: string) =>
    html
      .replace(/article:([\w-]+)/g, (_, slug) => {
        const story = findStory(day, slug);
        // A slug that no story of the day has leads to the front page, so the link still goes
        // somewhere.
        return story ? addressOf(story) : site;
      })
      .replace(/picture:([\w-]+)/g, (_, name) => pictureUrl('large', name))
      .replaceAll('site:/', `${site}/`);

  /** A live article is as new as its last post. */
  const updatedAt = ({ id, publishedAt }: Published) => postsOf(day, id)[0]?.postedAt ?? publishedAt;

  const logoUrl = (logo: string) => `${site}/logos/${logo}.png`;

  function summaryOf(story: Published): ArticleSummary {
    const { id, title, byline, synopsis, picture, badge, isLocked, section, type, to, source } = story;
    // The field holds a slug or an address. When findStory knows it, the association names the
    // article by id; otherwise it goes out as an address.
    const target = to ? findStory(day, to) : undefined;
    const properties = Object.entries(story.properties).map(([key, value]) => [key, withAddresses(value)]);
    // The order of these fields matters: displayDate calls postsOf, which moves the posts now due
    // out of later, and only then does isLiveNow look at what is left. The other way round, an
    // article whose last post has just come due would still be marked live.
    return {
      id,
      title,
      byline,
      synopsis,
      articleType: articleTypes[type],
      permatitle: story.permatitle,
      articleUrl: addressOf(story),
      displayDate: new Date(updatedAt(story)).toISOString(),
      categoryBreadcrumb: `zentora/${section}`,
      categoryDisplayName: sectionNames[section] ?? section,
      ...(picture && {
        thumbnails: {
          small: pictureUrl('small', picture),
          medium: pictureUrl('medium', picture),
          large: pictureUrl('large', picture),
        },
      }),
      ...(source && { accreditationName: source.name, accreditationUrl: logoUrl(source.logo) }),
      lockStatus: { isLocked },
      isBreakingNews: badge === 'breaking',
      isExclusiveNews: badge === 'exclusive',
      ...(to && {
        association: target
          ? { associatedType: 'ArticleId', associatedId: target.id, articleType: articleTypes[target.type] }
          : { associatedType: 'Url', associatedUrl: withAddresses(to) },
      }),
      extendedProperties: { ...Object.fromEntries(properties), ...(isLiveNow(day, story) && { Live: 'Updates' }) },
    };
  }

  // Built on summaryOf and not on articleOf: two stories that name each other would otherwise call
  // one another without end.
  const relatedOf = (story: Published): RelatedArticle[] =>
    neighboursOf(day, story).map((neighbour) => {
      const { thumbnails, ...summary } = summaryOf(neighbour);
      return { ...summary, articleId: neighbour.id, thumbnailUrl: thumbnails?.small };
    });

  function articleOf(story: Published): ArticleModel {
    const {
      badge,
      section,
      byline,
      comments,
      picture,
      caption,
      credit,
      keywords,
      servings,
      ingredients,
      source,
      sponsor,
    } = story;
    // Resolved once, as both the body field and the search for a YouTube embed need it.
    const body = withAddresses(story.body);
    return {
      ...summaryOf(story),
      siteId: 1,
      // The printed paper that carried the story.
      ...(badge === 'exclusive' && { strapHead: editionOf(story) }),
      body,
      author: byline,
      commentStatus: comments ? 'Open' : 'Closed',
      ...(story.type === 'live' && { liveUpdateLastUpdated: new Date(updatedAt(story)).toISOString() }),
      category: { siteName: 'Zentora', adSettings: { dfpZone: zoneOf(section) } },
      ...(source && { accreditationExternalUrl: withAddresses(source.address) }),
      ...(sponsor && {
        articleSponsor: {
          sponsorText: sponsor.name,
          sponsorUrl: withAddresses(sponsor.address),
          imageUrl: logoUrl(sponsor.logo),
        },
      }),
      images: picture
        ? [
            {
              url: pictureUrl('large', picture),
              smallUrl: pictureUrl('small', picture),
              width: 780,
              height: 520,
              rank: 1,
              position: 1,
              caption,
              photographer: credit,
            },
          ]
        : [],
      keywords,
      relatedArticles: relatedOf(story),
      ...(servings && { recipe: { servings, ingredients } }),
      hasYoutubeEmbed: /youtube/i.test(body),
    };
  }

  return {
    withAddresses,
    summaryOf,
    relatedOf,
    articleOf,
    /** What a reader without a subscription gets: of a locked article its beginning alone. */
    redactedOf(story: Published): ArticleModel {
      const article = articleOf(story);
      // Only the body is cut. Title, pictures and related articles stay as they are in the full
      // article.
      return story.isLocked ? { ...article, body: beginningOf(article.body ?? '') } : article;
    },
    postOf({ id, postedAt, text }: LivePost): PostModel {
      // A post may open with its kind in brackets, then its text and further parts between bars:
      // "[Goal] One all | picture:soccer-2 | article:some-slug". Without brackets the kind is
      // empty and the whole text is kept.
      const [, kind = '', rest = text] = text.match(/^\[(\w+)\] ([\s\S]*)$/) ?? [];
      // A kind outside the list counts as a sport event, so "[Goal]" gives Sport with
      // sportEventType "Goal". Capitals matter: "[youtube]" would be taken for sport too.
      const embedType = embedTypes.includes(kind) ? kind : kind ? 'Sport' : 'None';
      // The bar needs a space on both sides to divide. The parts after the text may come in any
      // order, as their beginnings tell them apart.
      const [told = '', ...parts] = rest.split(' | ');
      const partAfter = (mark: string) => parts.find((part) => part.startsWith(mark))?.slice(mark.length);
      const embed = parts.find((part) => part.startsWith('<'));
      const picture = partAfter('picture:');
      const related = findStory(day, partAfter('article:') ?? '');
      return {
        id,
        postDate: new Date(postedAt).toISOString(),
        text: withAddresses(told),
        embedType,
        ...(embedType === 'Sport' && { sportEventType: kind }),
        ...(embed && { embedHtml: withAddresses(embed) }),
        ...(picture && { largeImageUrl: pictureUrl('large', picture), smallImageUrl: pictureUrl('small', picture) }),
        ...(related && { relatedUrl: addressOf(related), relatedText: related.title }),
      };
    },
  };
}

/** The ones that the story names, then those that are most like it. */
function neighboursOf(day: NewsDay, story: Published): Published[] {
  // The empty list makes flatMap drop a slug that the day doesn't have.
  const named = story.related.flatMap((slug) => findStory(day, slug) ?? []);
  const subjects = subjectsOf(story);
  // The number of subjects in common: the same section and one shared topic make 2. Stories with 0
  // are left out below.
  const likeness = (other: Published) => subjectsOf(other).filter((subject) => subjects.includes(subject)).length;
  // The sort is stable and the day's stories come newest first, so among equally like ones the
  // newer stays ahead.
  const alike = day.stories
    .filter((other) => other !== story && !named.includes(other) && other.lang === story.lang && likeness(other))
    .sort((one, other) => likeness(other) - likeness(one));
  // Named stories take the places first: with three named, one place is left for a like one.
  return [...named, ...alike].slice(0, RELATED);
}

/**
 * The section counts as one more subject. The capital in Topics comes from readStory, which raises
 * the first letter of keyword groups.
 */
const subjectsOf = ({ section, keywords }: Published) => [section, ...(keywords.Topics ?? [])];

const RELATED = 4;

/**
 * The first two paragraphs with a bare p tag. Headings, pictures between them and paragraphs with
 * attributes are left out, and a body without such paragraphs gives an empty text.
 */
const beginningOf = (body: string) => (body.match(/<p>[\s\S]*?<\/p>/g) ?? []).slice(0, 2).join('\n');

/**
 * Raises the first letter of each step: "sport/rugby" gives "/Zentora/Sport/Rugby".
 */
const zoneOf = (section: string) =>
  `/Zentora/${section
    .split('/')
    .map((word) => word[0]?.toUpperCase() + word.slice(1))
    .join('/')}`;

const embedTypes = ['Facebook', 'Twitter', 'Instagram', 'Youtube', 'Soundcloud', 'Oovvuu'];

const articleTypes = {
  news: 'NewsArticle',
  recipe: 'RecipeArticle',
  live: 'LiveUpdateArticle',
  link: 'MetaArticle',
} as const;

/**
 * The keys are the section paths as stories write them. summaryOf shows the bare path for one that
 * isn't here, and the test of the articles reports it.
 */
export const sectionNames: Record<string, string> = {
  news: 'SA News',
  politics: 'Politics',
  investigations: 'Investigations',
  business: 'Business',
  explainers: 'Explainers',
  opinion: 'Opinion',
  life: 'Life',
  'life/food': 'Food',
  'life/travel': 'Travel',
  'life/health': 'Health',
  goodnews: 'Good News',
  climatefuture: 'Climate Future',
  documentaries: 'Documentaries',
  podcasts: 'Podcasts',
  africa: 'Africa',
  world: 'World',
  lotto: 'Lotto',
  sport: 'Sport',
  'sport/rugby': 'Rugby',
  'sport/cricket': 'Cricket',
  'sport/soccer': 'Soccer',
  'sport/tennis': 'Tennis',
  'sport/swimming': 'Swimming',
  'sport/formulaone': 'Formula One',
};
