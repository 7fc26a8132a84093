/*
 * Completes a card's button row with a clock, the article's publishing time and, on a card without
 * a picture, the unlocked icon. The row itself comes from the shared action bar, which places
 * these as its children. The time is a small component of its own, so a change of app state
 * redraws that text and not the buttons.
 */
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { getAppState, useSelector, ZQUtils } from '../../core';
import type { ArticleSummary } from '../../framework';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';
import { StreamIsActiveContext } from '../list/visibility';
import { ArticleListCardActionBar } from './ActionBar';
import { UnlockedIcon } from './badges';
import { CardTextStyleOverrides } from './overrides';

const STYLE = ThemeManager.defineComponent('ArticleActionBar', {
  published: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 24, paddingTop: 12, paddingBottom: 6 },
  text: {
    ...Themed.FontStyles.bold,
    flexShrink: 1,
    marginLeft: 6,
    fontSize: Themed.FontSizes.small,
    lineHeight: 18,
    letterSpacing: 0.22,
  },
  unlocked: { position: 'absolute', right: 4, bottom: 6 },
});

/** Worked out again when the app comes back and when the list is opened, and not by a timer in every card. */
const Published = ({ date, color }: { date: string; color: string }) => {
  const styles = useStyle(STYLE);
  // The values of this and the next call aren't used. They subscribe the component, so that a
  // change draws it again and getTimeStamp runs anew; without them the text would stay as first
  // worked out.
  useSelector(getAppState);
  useContext(StreamIsActiveContext);
  return (
    <Text style={[styles.text, { color }, CardTextStyleOverrides.articlePublishedText]}>
      {ZQUtils.getTimeStamp(date)}
    </Text>
  );
};

interface ArticleActionBarProps {
  article?: ArticleSummary;
  image: string;
  published: string;
  plenvo: boolean;
  isLive: boolean;
}

/** A card's footer: its buttons and when the article was published. */
export const ArticleActionBar = ({ article, image, published, plenvo, isLive }: ArticleActionBarProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  // Cards that stand in during loading have no article and get no footer from here. The check
  // comes after the hooks, which React needs to run in the same order on each draw.
  if (!article) return null;
  // The clock and the time share one colour, which marks a live article.
  const color = isLive ? colors.animatedBall : colors.primaryDark;
  return (
    <ArticleListCardActionBar article={article}>
      <View style={styles.published}>
        <Icon color={color} name={Icons.clock} size={18} />
        <Published color={color} date={published} />
        {image ? null : <UnlockedIcon isPlenvo={plenvo} style={styles.unlocked} />}
      </View>
    </ArticleListCardActionBar>
  );
};
