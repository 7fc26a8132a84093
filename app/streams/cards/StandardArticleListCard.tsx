/*
 * Lays out an article card: label, badges and title at the left, the picture at the right and the
 * action bar below. The same content serves three cases: a pressable card when a click handler is
 * given, a still one for an article without a handler, and a pulsing grey one when there is
 * neither handler nor article. The placeholder flags swap single parts for grey shapes, and the
 * styles of the placeholder buttons repeat the real bar's spacing.
 */
import { Text, View } from 'react-native';
import type { ArticleSummary } from '../../framework';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { articleTestIds, createIdFromPrefix } from '../../ui/testIds';
import { Icon, Touchable } from '../../ui/ui';
import { ArticleActionBar } from './ArticleActionBar';
import { CardBadges, UnlockedIcon } from './badges';
import { CardSourceLabel } from './CardSourceLabel';
import { type ArticleCardProps, isLive } from './cardProps';
import { CardTextStyleOverrides } from './overrides';
import { Pulse } from './Pulse';
import { Thumbnail } from './Thumbnail';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * In the content row, the unlocked icon is placed from the top because the row can outgrow the
 * picture: four title lines of 24 make 96 against the picture's 95, and an offset from the bottom
 * would then slide off the corner.
 */
const STYLE = ThemeManager.defineComponent('StandardArticleListCard', {
  card: {
    minHeight: 156,
    justifyContent: 'space-between',
    marginHorizontal: 8,
    marginVertical: 4,
    paddingHorizontal: 8,
    paddingTop: 8,
    paddingBottom: 4,
    borderRadius: 4,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0px 1px 2px #21212114',
  },
  content: { flexDirection: 'row' },
  textColumn: { flex: 1, marginRight: 16 },
  title: { ...FontStyles.regular, fontSize: FontSizes.regular, lineHeight: 24, color: Colors.textDark },
  // 4 in from the picture's lower right corner.
  unlocked: { position: 'absolute', right: 4, top: 72 },
  waiting: { flexGrow: 1, justifyContent: 'space-between' },
  placeholderTitle: { height: 20, marginTop: 4, backgroundColor: Colors.emptyStateText },
  placeholderImage: { width: 80, height: 80, borderRadius: 2, backgroundColor: Colors.emptyStateText },
  placeholderButtons: { flexDirection: 'row', gap: 24, marginLeft: -3, paddingTop: 12, paddingBottom: 6 },
});

interface StandardArticleListCardProps {
  /** Absent on the grey cards that stand in while a stream loads. */
  article?: ArticleSummary;
  item: Partial<ArticleCardProps>;
  handleButtonClick?: () => void;
  /**
   * Colours the title's text or, when the title is a placeholder, its grey block.
   */
  titleColor?: string;
  placeholderTitle?: boolean;
  /**
   * Wins over a real picture: when set, the thumbnail isn't drawn even if the item has an image.
   */
  placeholderImage?: boolean;
  /**
   * Adds grey icons below and doesn't replace the real bar, so it belongs on a card without an
   * article, where the real bar draws nothing.
   */
  placeholderButtons?: boolean;
}

/**
 * Returns a fragment, so the content row and the footer become direct children of the card, whose
 * space-between pushes the footer to the bottom of a short card. Inside Pulse they are children of
 * another view, which is why the waiting style grows to fill the card and repeats space-between.
 */
const Content = (props: StandardArticleListCardProps) => {
  const { article, titleColor, placeholderTitle, placeholderImage, placeholderButtons } = props;
  // An empty image leaves out the thumbnail and its unlocked icon; the action bar gets the same
  // empty string and shows that icon in the footer instead.
  const { title = '', image = '', published = '', plenvo = false } = props.item;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  // Worked out once and passed to both the badges and the footer, so that the two agree.
  const live = article ? isLive(article) : false;
  return (
    <>
      <View style={styles.content}>
        <View style={styles.textColumn}>
          <CardSourceLabel accreditationName={article?.accreditationName} categoryName={article?.categoryDisplayName} />
          <CardBadges
            isBreaking={article?.isBreakingNews === true}
            isExclusive={article?.isExclusiveNews === true}
            isLive={live}
            isPlenvo={plenvo}
          />
          {placeholderTitle ? (
            <View style={[styles.placeholderTitle, titleColor ? { backgroundColor: titleColor } : null]} />
          ) : (
            <Text
              accessibilityLabel={title}
              accessible
              numberOfLines={4}
              style={[styles.title, titleColor ? { color: titleColor } : null, CardTextStyleOverrides.articleTitle]}
              testID={createIdFromPrefix(articleTestIds.ARTICLE_STREAM_ARTICLE_HEADER)}
            >
              {title}
            </Text>
          )}
        </View>
        {placeholderImage ? <View style={styles.placeholderImage} /> : null}
        {image && !placeholderImage ? (
          <>
            <Thumbnail size={95} uri={image} />
            <UnlockedIcon isPlenvo={plenvo} style={styles.unlocked} />
          </>
        ) : null}
      </View>
      <ArticleActionBar article={article} image={image} isLive={live} plenvo={plenvo} published={published} />
      {placeholderButtons ? (
        <View style={styles.placeholderButtons}>
          <Icon color={colors.emptyStateText} name={Icons.bookmark} size={18} />
          <Icon color={colors.emptyStateText} name={Icons.share} size={18} />
        </View>
      ) : null}
    </>
  );
};

/** One article in a list. */
export const StandardArticleListCard = (props: StandardArticleListCardProps) => {
  const { handleButtonClick, item } = props;
  const styles = useStyle(STYLE);
  // Without a handler the card is a plain view and takes no presses itself. The pulse is for a
  // missing article; where the reader asked for less motion it holds the higher of its two values,
  // 0.5.
  if (!handleButtonClick) {
    return (
      <View style={styles.card} testID={createIdFromPrefix(articleTestIds.NOT_CLICKABLE_ARTICLE_LIST_ITEM)}>
        {props.article ? (
          <Content {...props} />
        ) : (
          <Pulse from={0.5} style={styles.waiting} to={0.3}>
            <Content {...props} />
          </Pulse>
        )}
      </View>
    );
  }
  return (
    // Not one element for screen readers: they reach the title and each button by itself.
    <Touchable
      accessibilityLabel={item.title}
      accessibilityRole="link"
      accessible={false}
      onPress={handleButtonClick}
      style={styles.card}
      testID={createIdFromPrefix(articleTestIds.CLICKABLE_ARTICLE_LIST_ITEM)}
    >
      <Content {...props} />
    </Touchable>
  );
};
