/*
 * Draws the small marks on an article's card: live, breaking, exclusive, for subscribers, or an
 * open padlock on a free article. CardBadges decides from the article's flags, the has7030 gate
 * and the inverted setting which marks belong in the row, and leaves the drawing to ForSubscribers
 * and Decoration. Those two read the gate again themselves, as each is exported and can be drawn
 * without the row, so the rule stands in two places and has to change in both. The gate turns the
 * breaking and exclusive badges on and the subscriber badge off; live doesn't depend on it.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useIsFeatureGated } from '../../core/config';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { componentsTestIds, createIdFromPrefix } from '../../ui/testIds';
import { Icon } from '../../ui/ui';
import { Flag } from './Flag';
import { Pulse } from './Pulse';
import { useIsSubscribeInverted } from './subscribeInverted';

const { Colors, FontStyles } = Themed;

const FOR_SUBSCRIBERS_STYLE = ThemeManager.defineComponent('NewsletterItem.ForSubscribers', {
  subscriberTag: { marginRight: 5 },
});
/**
 * CardBadges hands the badge style down to be laid last, so its margins replace Decoration's
 * marginVertical of 5: in React Native the margin of one side wins over the vertical one. The 5
 * below also parts the lines when the row wraps.
 */
const SUB_TAG_STYLE = ThemeManager.defineComponent('StandardArticleListCard.SubTag', {
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start' },
  // The label above them already has a margin.
  badge: { marginTop: 0, marginBottom: 5 },
});
const UNLOCKED_STYLE = ThemeManager.defineComponent('StandardArticleListCard.UnlockedIcon', {
  padlock: {
    width: 19,
    height: 19,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: Colors.primaryBrandColor2,
  },
});
const DECORATION_STYLE = ThemeManager.defineComponent('StandardArticleListCard.Decoration', {
  decoration: { flexDirection: 'row', alignItems: 'flex-start', marginVertical: 5 },
});
/**
 * The fixed height of 18 holds because the title doesn't grow with the reader's font size. A
 * radius of 6 on a side of 12 makes the dot round.
 */
const LIVE_STYLE = ThemeManager.defineComponent('LiveIndicator', {
  row: { flexDirection: 'row', alignItems: 'center', height: 18 },
  dot: { width: 12, height: 12, marginRight: 4, borderRadius: 6, backgroundColor: Colors.animatedBall },
  title: { ...FontStyles.bold, fontSize: 10, letterSpacing: 0.6, color: Colors.animatedBall },
});

/**
 * Stays the same in whatever theme, while the background behind it is taken from the theme's
 * colors.
 */
const ON_SUBSCRIBER_BADGE = '#b3141b';

interface ForSubscribersProps {
  /** Pale for readers who may not use it. */
  hasAccess?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the flag alone. A discover tile hands over its own width here, 145 for a rectangle;
   * CardBadges leaves it out.
   */
  svgWidth?: number;
}

/** The "for subscribers" badge; gone where breaking and exclusive stories have badges. */
export const ForSubscribers = ({ hasAccess = true, containerStyle, svgWidth }: ForSubscribersProps) => {
  // The hooks, the gate's among them, run before the first return, so their order is the same in
  // each render whether or not the badge shows.
  const styles = useStyle(FOR_SUBSCRIBERS_STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  if (useIsFeatureGated('has7030')) return null;
  const label = t('for subscribers');
  return (
    <View
      accessible
      accessibilityLabel={label}
      style={[styles.subscriberTag, containerStyle]}
      testID={createIdFromPrefix(componentsTestIds.SUB_ICON)}
    >
      <Flag
        background={colors.negativeBackground}
        color={ON_SUBSCRIBER_BADGE}
        icon={<Icon color={ON_SUBSCRIBER_BADGE} name={Icons.icon_locked} size={11} />}
        opacity={hasAccess ? 1 : 0.6}
        width={svgWidth}
        word={label}
      />
    </View>
  );
};

/** Where most articles are for subscribers, the free ones are marked instead. */
export const UnlockedIcon = ({ isPlenvo, style }: { isPlenvo: boolean; style?: StyleProp<ViewStyle> }) => {
  const styles = useStyle(UNLOCKED_STYLE);
  const { colors } = useTheme();
  const isInverted = useIsSubscribeInverted();
  // A locked article gets no padlock, and neither does a free one where the locked ones are
  // marked. This mark needs isInverted true and the subscriber tag of CardBadges needs it false,
  // so a card can't have both.
  if (isPlenvo || !isInverted) return null;
  return (
    <View style={[styles.padlock, style]}>
      <Icon color={colors.textDark} name={Icons.padlock_unlocked} size={13} />
    </View>
  );
};

export const LiveIndicator = ({ title }: { title: string }) => {
  const styles = useStyle(LIVE_STYLE);
  return (
    <View style={styles.row}>
      <Pulse from={0.25} style={styles.dot} to={1} />
      <Text allowFontScaling={false} style={styles.title}>
        {title}
      </Text>
    </View>
  );
};

interface DecorationProps {
  isLive: boolean;
  isBreaking: boolean;
  isExclusive: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One badge at most: live before breaking before exclusive. */
export const Decoration = ({ isLive, isBreaking, isExclusive, style }: DecorationProps) => {
  const styles = useStyle(DECORATION_STYLE);
  const { colors } = useTheme();
  const hasNewsBadges = useIsFeatureGated('has7030');
  const { t } = useTranslation('article');
  // The first match wins. Live is tested before the gate, so it shows with has7030 on or off,
  // while the other two need it on. A story that is breaking and exclusive draws BREAKING, and
  // with the gate off it draws nothing.
  const badge = () => {
    if (isLive) return <LiveIndicator title={t('LIVE')} />;
    if (!hasNewsBadges) return null;
    if (isBreaking) return <Flag background={colors.accent} color={colors.onAccent} word="BREAKING" />;
    if (isExclusive) return <Flag background={colors.accentSecondary} color={colors.onAccent} word="EXCLUSIVE" />;
    return null;
  };
  // Without a badge the component returns null, since an empty View would still take up its margin
  // of 5 above and below.
  const shown = badge();
  return shown && <View style={[styles.decoration, style]}>{shown}</View>;
};

/** The badges of a card, in a row over its headline. Most cards have none. */
export const CardBadges = ({ isPlenvo, ...decoration }: { isPlenvo: boolean } & DecorationProps) => {
  const styles = useStyle(SUB_TAG_STYLE);
  const isInverted = useIsSubscribeInverted();
  const hasNewsBadges = useIsFeatureGated('has7030');
  // With the gate off, a locked story that is live and breaking gets the subscriber badge and LIVE
  // side by side. With the gate on, it gets LIVE alone.
  const isTagged = isPlenvo && !isInverted && !hasNewsBadges;
  // Has to be true exactly when Decoration finds a badge. Were it looser, a row would be drawn
  // with nothing in it; were it stricter, a badge would go missing.
  const isDecorated = decoration.isLive || (hasNewsBadges && (decoration.isBreaking || decoration.isExclusive));
  if (!isTagged && !isDecorated) return null;
  return (
    <View style={styles.row}>
      {isTagged ? <ForSubscribers containerStyle={styles.badge} /> : null}
      {isDecorated ? <Decoration {...decoration} style={styles.badge} /> : null}
    </View>
  );
};
