/*
 * Draws the card above a race's pages, with the race's name, its venue and its latest session, and
 * lets the reader unfold it. Race, session, loading state and error come from the store, and are
 * held back while the store follows another race. One animated progress value, 0 for closed and 1
 * for open, drives the card's height and the cross-fade between the short and the long form of the
 * session.
 */
import { Animated, Text, useWindowDimensions, View } from 'react-native';
import { device } from '../../../platform/device';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { RouteActions } from '../../navigation';
import { Icons, rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, Loader, TrackedTouchable } from '../../ui/ui';
import type { FormulaOneRaceModel } from '../formulaOne/records';
import * as Selectors from '../formulaOne/selectors';
import { FormulaOneSessionStatusHelper } from '../formulaOne/sessions';
import { bold, faint, raised, regular, row } from '../style';
import { useUnfolding } from '../useUnfolding';
import { FormulaOneSessionInfo } from './FormulaOneSessionInfo';
import type { Tracked } from './tabs';

const { Colors } = Themed;

/**
 * Heights are fixed numbers because the animation needs both ends beforehand, and the session
 * blocks, being absolutely placed, add no height of their own. Content taller than this is clipped
 * by the box.
 */
const COLLAPSED_HEIGHT = 160;
const EXPANDED_HEIGHT = device.os === 'android' ? 340 : 320;
/**
 * Has to clear the name and venue above the block: 8 of padding plus line heights of 26 and 20
 * make 54.
 */
const BLOCK_TOP = 55;
const ANIMATION_MS = 500;

const STYLE = ThemeManager.defineComponent('FormulaOne.Summary', {
  frame: { ...rowColumn, padding: 8 },
  card: { ...raised, boxShadow: '0 1px 2px #21212114' },
  box: { paddingTop: 8, paddingHorizontal: 8, overflow: 'hidden' },
  name: { ...bold, fontSize: 20, lineHeight: 26 },
  venue: { ...regular, fontSize: 14, lineHeight: 20 },
  failure: { ...faint, fontSize: 15, lineHeight: 20, marginTop: 8 },
  link: { color: Colors.accent, textDecorationLine: 'underline' },
  linkArea: { alignSelf: 'flex-start', maxWidth: '100%' },
  block: { position: 'absolute', left: 8, right: 8 },
  loader: { padding: 15, alignItems: 'center' },
  toggle: {
    ...row,
    justifyContent: 'center',
    gap: 6,
    minHeight: 36,
    borderTopWidth: 1,
    borderTopColor: Colors.listDivider,
  },
  toggleText: { ...bold, fontSize: 12 },
  strip: { height: 12 },
});

/**
 * Shows the venue as plain text, or as a link to the track's details when there are any to show.
 */
const TrackLink = ({ race, analyticsParams }: Tracked & { race: FormulaOneRaceModel }) => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  // Needs a track object first; then one truthy value in it, or a lap total, is enough. A track
  // with only empty values and no lap total stays plain text.
  const isLive = Boolean(race.track && [...Object.values(race.track), race.totalLaps].some(Boolean));
  const venue = (
    <Text numberOfLines={1} style={[styles.venue, isLive && styles.link]}>
      {`${race.venue ?? ''}, ${race.year ?? ''}`}
    </Text>
  );
  if (!isLive) return venue;
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.FORMULA_ONE_TRACK_LINK}
      analyticsParams={analyticsParams}
      hitSlop={12}
      onPress={() => dispatch(RouteActions.FormulaOneTrackModal(analyticsParams))}
      style={styles.linkArea}
    >
      {venue}
    </TrackedTouchable>
  );
};

/**
 * One shared object, because a new {} from the selector on each call would be a new reference,
 * which a comparison by reference takes for a change.
 */
const noRace: FormulaOneRaceModel = {};

/** The card over a race's pages: how its latest session stands. It waits while the store follows another race. */
export const FormulaOneSummary = ({ analyticsParams, isFollowed }: Tracked & { isFollowed: boolean }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  // Lets the card grow with the reader's text size but never shrink: at 1.5 the closed height is
  // 240 and the block starts at 82.5, while at 0.85 the factor stays 1.
  const scale = Math.max(1, useWindowDimensions().fontScale);
  const race = useSelector((state) => (isFollowed ? Selectors.race(state) : noRace));
  const latestSession = useSelector((state) => (isFollowed ? Selectors.getLatestRaceSession(state) : undefined));
  // The hook has to come first in this expression. With isFollowed tested before it, the hook
  // would be skipped on some renders, which React forbids.
  const isLoading = useSelector(Selectors.isLoading) || !isFollowed;
  // When the race couldn't be loaded, nothing is known of it, not even whether it has started.
  const failure = useSelector((state) =>
    !isLoading && Selectors.lastUpdated(state) === null ? Selectors.raceError(state).message : undefined,
  );
  // Can come out undefined; a closed card then offers no toggle.
  const sessionStatus = FormulaOneSessionStatusHelper.getSessionEnum({
    from: latestSession ? latestSession.status : 0,
  });
  const { isOpen, isMoving, progress, toggle } = useUnfolding(ANIMATION_MS);
  // An open card whose next session hasn't begun must still close.
  const canToggle = isOpen || (sessionStatus !== undefined && sessionStatus !== 'NOT_STARTED');

  // Maps progress onto a pair of values: halfway between heights of 160 and 320 it gives 240.
  const between = (closed: number, open: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [closed, open] });
  // Called once for each form. At rest only the form that fits isOpen is mounted; while the card
  // moves both are, one on top of the other, with the long one's opacity following progress and
  // the short one's running against it.
  const block = (isExpanded: boolean) =>
    isMoving || isExpanded === isOpen ? (
      <Animated.View style={[styles.block, { top: BLOCK_TOP * scale, opacity: isExpanded ? progress : between(1, 0) }]}>
        {isLoading ? (
          <View style={styles.loader}>
            <Loader />
          </View>
        ) : (
          <FormulaOneSessionInfo isExpanded={isExpanded} latestSession={latestSession} sessionStatus={sessionStatus} />
        )}
      </Animated.View>
    ) : null;

  return (
    <View style={styles.frame}>
      <View style={styles.card}>
        <Animated.View style={[styles.box, { height: between(COLLAPSED_HEIGHT * scale, EXPANDED_HEIGHT * scale) }]}>
          <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
            {race.name || t('Grand Prix')}
          </Text>
          {failure ? (
            <Text style={styles.failure}>{failure}</Text>
          ) : (
            <>
              <TrackLink analyticsParams={analyticsParams} race={race} />
              {block(false)}
              {block(true)}
            </>
          )}
        </Animated.View>
        {canToggle ? (
          <TrackedTouchable
            accessibilityState={{ expanded: isOpen }}
            analyticsName={isOpen ? AnalyticsEvents.FORMULA_ONE_VIEW_LESS : AnalyticsEvents.FORMULA_ONE_VIEW_MORE}
            analyticsParams={analyticsParams}
            hitSlop={4}
            onPress={toggle}
            style={styles.toggle}
          >
            <Icon color={styles.toggleText.color} name={isOpen ? Icons.chevron_up : Icons.chevron_down} size={15} />
            <Text style={styles.toggleText}>{isOpen ? t('View less') : t('View more')}</Text>
          </TrackedTouchable>
        ) : (
          <View style={styles.strip} />
        )}
      </View>
    </View>
  );
};
