/*
 * Shows a pill over the live feed and hands its press to the caller. `isActive` alone decides
 * whether anything is drawn, and drawing mounts `FadeIn`, which starts the fade. A press goes
 * through `TrackedTouchable` with the article's names as event parameters and calls
 * `loadNewPosts`. The posts themselves are neither held nor compared here.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, Text, type ViewStyle } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { bold, centred } from '../style';

/**
 * The side gaps take 180 together: a parent 375 wide leaves 195 for the pill, and from 460 on it
 * stays at 280.
 */
const STYLE = ThemeManager.defineComponent('newPostsView', {
  container: { position: 'absolute', top: 20, left: 90, right: 90, zIndex: 99998, alignItems: 'center' },
  pill: {
    ...centred,
    width: '100%',
    maxWidth: 280,
    borderRadius: 25,
    borderWidth: 1,
    borderColor: Themed.Colors.primaryDark,
    backgroundColor: Themed.Colors.primaryLight,
    boxShadow: '0 2px 6px #21212126',
  },
  text: { ...bold, fontSize: 14, lineHeight: 20, letterSpacing: 0, paddingVertical: 6, textAlign: 'center' },
});

export const FadeIn = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => {
  // The initialiser runs once per mount, so a new render doesn't set the opacity back to 0.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The web has no native animation driver.
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(opacity, { toValue: 1, duration: 150, isInteraction: false, useNativeDriver }).start();
  }, [opacity]);
  return (
    <Animated.View aria-live="polite" style={[style, { opacity }]}>
      {children}
    </Animated.View>
  );
};

/** What names a live article in its events. */
export interface ArticleNames {
  articleId: string;
  breadcrumb: string;
  permatitle: string;
}

interface NewPostsViewProps extends ArticleNames {
  /**
   * An empty title falls back to 'New Posts'.
   */
  title: string;
  isActive: boolean;
  loadNewPosts: () => void;
}

/** Floats over the feed, and moves nothing. */
export const NewPostsView = ({
  title,
  isActive,
  articleId,
  breadcrumb,
  permatitle,
  loadNewPosts,
}: NewPostsViewProps) => {
  const styles = useStyle(STYLE);
  // Returning null unmounts `FadeIn`, so the next showing fades in from 0 again. The hook has to
  // stay above this return.
  if (!isActive) return null;
  return (
    <FadeIn style={styles.container}>
      <TrackedTouchable
        analyticsName={AnalyticsEvents.ARTICLE_LIVE_NEW_POSTS_LINK}
        analyticsParams={{
          [AnalyticsParams.ARTICLE_ID]: articleId,
          [AnalyticsParams.BREADCRUMB]: breadcrumb,
          [AnalyticsParams.PERMATITLE]: permatitle,
        }}
        hitSlop={6}
        onPress={loadNewPosts}
        style={styles.pill}
      >
        <Text style={styles.text}>{title || 'New Posts'}</Text>
      </TrackedTouchable>
    </FadeIn>
  );
};
