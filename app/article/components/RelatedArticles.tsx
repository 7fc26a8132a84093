/*
 * Shows links to other articles as a row of cards that scrolls sideways under a heading.
 * RelatedArticles decides whether there is anything to show and makes one Card per article; the
 * card reports the press for the statistics and opens the article's address through deepLink. Both
 * read the same style sheet, whose measures depend on each other.
 */
import { ScrollView, Text } from 'react-native';
import { AnalyticsEvents, generateArticleAnalyticsParams } from '../../analytics';
import { useIsFeatureGated } from '../../core/config';
import type { RelatedArticle } from '../../framework';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ImageComponent, TrackedTouchable } from '../../ui/ui';

const { Colors, FontStyles } = Themed;
const THUMBNAIL = 50;

/**
 * Border, padding and margins come off the card's 200: with a thumbnail the title keeps 200 - 4 -
 * 10 - 50 - 10 - 8 = 118, without one 178. Three title lines of 16 make 48, which fits the minimum
 * height of 80 as the thumbnail does.
 */
const STYLE = ThemeManager.defineComponent('ArticleComponents.RelatedArticles', {
  heading: { ...FontStyles.bold, fontSize: 12, lineHeight: 16, color: Colors.textDark, paddingTop: 8 },
  // The shadows of the cards need room inside the list, and the first card keeps the edge of the text.
  list: { marginHorizontal: -16, marginBottom: 12 },
  content: { paddingHorizontal: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 200,
    minHeight: 80,
    marginRight: 20,
    marginVertical: 10,
    paddingLeft: 10,
    borderLeftWidth: 4,
    borderLeftColor: Colors.relatedLinksBorder,
    borderRadius: 2,
    backgroundColor: Colors.backgroundLight,
    elevation: 4,
    shadowColor: Colors.backgroundDark,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.18,
    shadowRadius: 4,
  },
  thumbnail: { borderRadius: 2, marginRight: 10 },
  title: { ...FontStyles.bold, flex: 1, fontSize: 12, lineHeight: 16, marginRight: 8, color: Colors.textDark },
});

const Card = ({ article }: { article: RelatedArticle }) => {
  const styles = useStyle(STYLE);
  const open = () => {
    // An article without an address still gets its card, but pressing it leads nowhere. Nothing
    // waits for the promise of deepLink.
    if (article.articleUrl) void deepLink(article.articleUrl);
  };
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.ARTICLE_LINK}
      analyticsParams={generateArticleAnalyticsParams(article)}
      onPress={open}
      style={styles.card}
    >
      {article.thumbnailUrl ? (
        <ImageComponent
          height={THUMBNAIL}
          resizeMode="cover"
          source={article.thumbnailUrl}
          style={styles.thumbnail}
          width={THUMBNAIL}
        />
      ) : null}
      <Text numberOfLines={3} style={styles.title}>
        {article.title}
      </Text>
    </TrackedTouchable>
  );
};

export const RelatedArticles = ({ relatedArticles }: { relatedArticles?: RelatedArticle[] }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const isOn = useIsFeatureGated('hasRelatedArticles');
  // This return stands after the hooks, because React needs the same hooks in the same order on
  // every draw, also when the feature is switched on later. A missing list and an empty one both
  // leave out the heading too.
  if (!isOn || !relatedArticles?.length) return null;
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('RELATED ARTICLES')}
      </Text>
      <ScrollView
        contentContainerStyle={styles.content}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
      >
        {relatedArticles.map((article, index) => (
          <Card article={article} key={article.articleId || String(index)} />
        ))}
      </ScrollView>
    </>
  );
};
