/*
 * Lists an article's keywords as a wrapping row of chips under a heading. `Keywords` flattens the
 * groups into one row, so the groups aren't visible, but each chip keeps its group and hands it
 * back with the keyword when pressed. What a press leads to is left to the caller's callback.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useTranslation } from '../../i18n';
import { articleTestIds, createIdFromPrefix, Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;
// The name has always been spelt so, and themes go by it.

const LIST_STYLE = ThemeManager.defineComponent('ArticleCompnents.Keywords', {
  header: {
    ...FontStyles.bold,
    fontSize: FontSizes.small,
    opacity: 0.5,
    minHeight: 24,
    color: Colors.textDark,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 16 },
});

/**
 * Themes can address the chip separately from the list, as it has its own style name.
 */
const CHIP_STYLE = ThemeManager.defineComponent('ArticleComponents.Keyword', {
  chip: {
    minHeight: 24,
    justifyContent: 'center',
    borderRadius: 12.5,
    backgroundColor: Colors.primaryDark,
    marginRight: 4,
    marginVertical: 4,
  },
  text: {
    ...FontStyles.bold,
    fontSize: 11,
    letterSpacing: 0.5,
    paddingHorizontal: 16,
    color: Colors.textLight,
  },
});

/**
 * Both arguments are strings, so a swapped order would go unnoticed by the compiler: the group
 * comes first.
 */
type OnKeywordPress = (group: string, keyword: string) => void;

interface KeywordProps {
  group: string;
  keyword: string;
  onKeywordPress?: OnKeywordPress;
}

/**
 * Capitals are for show and for the test id; analytics and the callback get the keyword as it was
 * given, so 'Climate' reads 'CLIMATE' but is passed on as 'Climate'. The hit slop makes a chip 24
 * high pressable over 24 + 4 + 4 = 32, and the vertical margins of 4 keep the areas of two rows
 * from overlapping.
 */
export const Keyword = ({ group, keyword, onKeywordPress }: KeywordProps) => {
  const styles = useStyle(CHIP_STYLE);
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.TAG_LINK}
      analyticsParams={{ [AnalyticsParams.TAG]: keyword }}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={() => onKeywordPress?.(group, keyword)}
      style={styles.chip}
      testID={createIdFromPrefix(articleTestIds.KEYWORD_, keyword.toUpperCase())}
    >
      <Text numberOfLines={1} style={styles.text}>
        {keyword.toUpperCase()}
      </Text>
    </TrackedTouchable>
  );
};

interface KeywordsProps {
  /** By group: topics, places, people. */
  keywords?: Record<string, string[]>;
  onKeywordPress?: OnKeywordPress;
}

/** What the article is about; each leads to the other articles about it. */
export const Keywords = ({ keywords, onKeywordPress }: KeywordsProps) => {
  const styles = useStyle(LIST_STYLE);
  const { t } = useTranslation('article');
  // Missing keywords become an empty list of groups, and then not even the heading is drawn.
  const groups = Object.entries(keywords ?? {});
  if (groups.length === 0) return null;
  // The set drops repeats within a group and keeps the first order: A, B, A gives A, B. The same
  // word in two groups stays twice, and the group in the key keeps those chips apart. A group
  // without a list adds no chips.
  return (
    <>
      <Text
        accessibilityRole="header"
        style={styles.header}
        testID={createIdFromPrefix(articleTestIds.READ_MORE_TAGS_HEADER)}
      >
        {t('READ MORE ON:')}
      </Text>
      <View style={styles.row}>
        {groups.flatMap(([group, words]) =>
          [...new Set(words ?? [])].map((keyword) => (
            <Keyword group={group} key={`${group}-${keyword}`} keyword={keyword} onKeywordPress={onKeywordPress} />
          )),
        )}
      </View>
    </>
  );
};
