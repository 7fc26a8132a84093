/*
 * Provides the small parts that the live feed is built from: its start and end, the read-more
 * link, the card and the pieces of the timeline. They keep no state and draw from one shared style
 * sheet. Those that can be pressed take the handler and its analytics as one group and hand it on
 * to the tracked touchable.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { LiveIndicator } from '../../streams/ui';
import { type GlyphName, useStyle } from '../../ui';
import { Icon, TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { COMPONENTS_STYLE as STYLE } from './style';

type Press = Pick<TrackedTouchableProps, 'onPress' | 'analyticsName' | 'analyticsParams'>;

/**
 * An activeOpacity of 1 stops the dimming on touch. As it stands before the spread, a caller can
 * still set another.
 */
const TrackedTouchableWithoutFeedback = (props: TrackedTouchableProps) => (
  <TrackedTouchable activeOpacity={1} {...props} />
);

export const ArticleBookStart = ({ title }: { title: string }) => (
  <View style={useStyle(STYLE).bookStart}>
    <LiveIndicator title={title} />
  </View>
);

export const ArticleBookEnd = (props: Press & { buttonTitle: string; buttonIconName: GlyphName }) => {
  const { buttonTitle, buttonIconName, ...press } = props;
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchableWithoutFeedback {...press} style={styles.bookEnd}>
      <Text style={styles.bookEndTitle}>{buttonTitle}</Text>
      <Icon color={styles.bookEndTitle.color} name={buttonIconName} size={20} />
    </TrackedTouchableWithoutFeedback>
  );
};

/**
 * hitSlop widens the touch area by 8 on each side without moving the layout. The capitals are for
 * the screen; analyticsParams stay as the caller gave them.
 */
export const ReadMoreLink = ({ title, ...press }: Press & { title: string }) => {
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchableWithoutFeedback {...press} accessibilityRole="link" hitSlop={8} style={styles.readMore}>
      <Text style={styles.readMoreTitle}>{title.toUpperCase()}</Text>
    </TrackedTouchableWithoutFeedback>
  );
};

interface CardProps {
  headerTop?: number;
  padding?: number;
  children: ReactNode;
}

/**
 * Margin and padding come last in the style list, so they win over the card's own. SportLiveItem,
 * for one, passes 8 in place of 46.
 */
export const Card = ({ headerTop = 46, padding = 0, children }: CardProps) => (
  <View style={[useStyle(STYLE).card, { marginTop: headerTop, padding }]}>{children}</View>
);

/** The timeline's rule, as long as the box that it stands in. */
export const Line = ({ top = 0, bottom = 0 }: { top?: number; bottom?: number }) => (
  <View style={[useStyle(STYLE).line, { top, bottom }]} />
);

/** The name of a part of the feed, on the timeline. The feed has no such parts yet. */
export const GroupHeader = ({ title }: { title: string }) => {
  const styles = useStyle(STYLE);
  // The line is drawn before the group, so the dot lies on top of it and not beneath.
  return (
    <View>
      <Line />
      <View style={styles.group}>
        <View style={styles.groupDot} />
        <Text accessibilityRole="header" style={styles.groupTitle}>
          {title.toUpperCase()}
        </Text>
      </View>
    </View>
  );
};

/** The browser's list draws all its cells again at each step of a scroll. */
export const Divider = memo(() => <View style={useStyle(STYLE).divider} />);
