/*
 * Names the kinds of articles, associations, embeds and sport events as objects whose keys equal
 * their values, and answers questions about an article. The article names are taken from the
 * numbered enum, so that is the place to add one. The functions treat a meta article as a pointer:
 * for one that stands for another article, the id and the type come from its association.
 */
import type { ArticleTypeName, Association } from '../../services/content';

/**
 * `named('ArticleId', 'Url')` gives an object with ArticleId: 'ArticleId' and Url: 'Url'. The cast
 * keeps each literal type, which `Object.fromEntries` would lose.
 */
const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key };

/** The content system's article types by number and by name; 17 and 18 were never used. */
export enum CmsArticleTypeId {
  /**
   * The members below count on from 1, which makes `Gallery` 16. A name put in between would shift
   * all numbers up to there.
   */
  Article = 1,
  NewsArticle,
  MetaArticle,
  VehicleArticle,
  ParentingArticle,
  VoteArticle,
  CompetitionArticle,
  ProductReviewArticle,
  ExpertArticle,
  QuestionArticle,
  MovieReviewArticle,
  MusicReviewArticle,
  GenericListingArticle,
  RestaurantListingArticle,
  WineFarmListingArticle,
  Gallery,
  /**
   * Counting starts again here, so `LiveUpdateArticle` is 22.
   */
  RecipeArticle = 19,
  ImageGalleryArticle,
  VideoGalleryArticle,
  LiveUpdateArticle,
}

/**
 * A numeric enum also holds its reverse entries, such as '1' for 'Article'. `Number('1')` is
 * truthy and goes, `Number('Article')` is NaN and stays. A member numbered 0 would slip through as
 * the key '0'.
 */
export const ArticleType = named(...(Object.keys(CmsArticleTypeId).filter((key) => !Number(key)) as ArticleTypeName[]));

/**
 * Takes out `CompetitionArticle` by destructuring; `ArticleType` itself keeps it.
 */
const { CompetitionArticle: _, ...cmsArticleTypes } = ArticleType;
export const CmsArticleType = cmsArticleTypes;

/** What a meta article points to. */
export const AssociationType = named('ArticleId', 'Url');
export const AssociatedType = named('ArticleId', 'Gallery', 'Url', 'Category', 'GalleryImageVideoItem', 'Aggregation');

// biome-ignore format: a table
export const PostModelEmbedType = named(
  'Facebook', 'Twitter', 'Instagram', 'Youtube', 'Vimeo', 'Vine', 'Soundcloud', 'Sport', 'F1', 'Oovvuu', 'None',
);

// biome-ignore format: a table
export const PostModelSportEventType = named(
  '_4', '_6', '_50', '_100', 'AllOut', 'ConversionRugby', 'Cloudy', 'CornerKick', 'Declared', 'Duck', 'ExtraTime',
  'ExtraTimeFirstHalfStart', 'ExtraTimeSecondHalfStart', 'FirstHalfStart', 'FinalResult', 'FinalScore', 'FreeKick',
  'FullTime', 'Goal', 'GoalScorer', 'HalfTime', 'LunchBreak', 'NewBatman', 'OffSideSoccer', 'OffSideRugby',
  'PenaltyMissed', 'PenaltyScored', 'PenaltyShootout', 'PenaltySoccer', 'PenaltyRugby', 'RainInterruption', 'RedCard',
  'SecondHalfStart', 'StoppageTime', 'Stumps', 'Substitution', 'Sun', 'TeaBreak', 'Toss', 'Try', 'TryScorer',
  'WaterBreak', 'Wicket', 'YellowCard', 'PenaltyTry', 'DropGoal', 'Accident', 'Crashes', 'EngineFailure', 'FinalLap',
  'OverTaking', 'PitStop', 'PodiumAnnouncement', 'RaceStart', 'Retirement', 'SafetyCar', 'TeamCommunication',
  'FlagChequered', 'FlagDoubleChequered', 'FlagBlackWhite', 'FlagBlue', 'FlagBlack', 'FlagBlackOrangeCircle',
  'FlagYellow', 'FlagDoubleYellow', 'FlagWhite', 'FlagGreen', 'FlagRedYellowStripe',
);

interface TypedArticle {
  id?: string;
  articleType?: string;
  association?: Association;
}

/**
 * An article without an association points to nothing, even when its type is 'MetaArticle'.
 */
const pointsTo = ({ articleType, association }: TypedArticle, kind: string) =>
  articleType === 'MetaArticle' && association?.associatedType === kind;

/** A card that stands for another article. */
export const isMetaArticle = (article: TypedArticle) => pointsTo(article, 'ArticleId');
/** A card that stands for a web address. */
export const isMetaUrl = (article: TypedArticle) => pointsTo(article, 'Url');

/** The id under which an article is loaded and stored. */
export const createArticleId = (article: TypedArticle) =>
  (isMetaArticle(article) && article.association?.associatedId) || article.id;

export const isNewsArticleVariant = (article: TypedArticle) => {
  // A card for another article counts by the type of its target, so one that points to a
  // 'RecipeArticle' is a variant. A card for a web address keeps its own type, 'MetaArticle', and
  // is not.
  const type = isMetaArticle(article) ? article.association?.articleType : article.articleType;
  return type === 'NewsArticle' || type === 'RecipeArticle';
};
