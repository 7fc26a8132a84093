/*
 * Draws the two running texts of a match page: the commentary entries and the article's live
 * posts. Neither scrolls by itself, so the surrounding view must do that and decide how many
 * entries to pass.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { keyOf, type LiveFeedItem } from '../feed/feed';
import { inPlace } from '../inPlace';
import { TextItem } from '../posts/frames';
import { LiveArticleFeedRenderItem } from '../posts/LiveArticleFeedRenderItem';
import { regular } from '../style';
import type { Match } from './match';

const STYLE = ThemeManager.defineComponent('commentaryTextItem', {
  text: { ...regular, fontSize: 18, lineHeight: 24 },
});

type Comments = { items: Match['commentary'] };

/**
 * Without minutes there is no date text, and the time icon is removed as well.
 */
const CommentaryTextItem = ({ item: { minutes, text } }: { item: Match['commentary'][number] }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  return (
    <TextItem date={minutes && minutes + t('m')} isFormattedDate removeTimeIcon={!minutes}>
      <Text style={styles.text}>{text}</Text>
    </TextItem>
  );
};

/** Entries are only ever appended. */
const commentsEqual = (before: Comments, now: Comments) => before.items.length === now.items.length;

/**
 * The caller may pass a freshly sliced array on each render, which the default comparison would
 * take for a change. Comparing lengths avoids drawing the rows again, but a text altered in place
 * of another, at equal length, isn't redrawn.
 */
export const Commentary = memo(
  ({ items }: Comments) => inPlace(items, (item) => <CommentaryTextItem item={item} />),
  commentsEqual,
);

interface LiveFeedProps {
  articleId: string;
  headerView?: ReactNode;
  footer?: ReactNode;
  items: LiveFeedItem[];
  scrollToTop: () => void;
}

/** The article's header and posts, for a view that scrolls by itself. */
export const LiveFeed = ({ headerView, footer, items, ...entry }: LiveFeedProps) => (
  <View>
    {headerView}
    {items.map((item) => (
      <LiveArticleFeedRenderItem {...entry} item={item} key={keyOf(item)} />
    ))}
    {footer}
  </View>
);
