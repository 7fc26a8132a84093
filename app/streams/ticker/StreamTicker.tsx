/*
 * Draws a pressable strip with a title, the days, hours and minutes left until a date, and a
 * subtitle. Each mount dispatches streamTickerFetch, while the selector supplies whatever
 * countdown the store already holds, so an earlier one can show during loading. Without data or a
 * readable date nothing is drawn.
 */
import { Fragment, useEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { Icons, type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { getStreamTickerData, streamTickerFetch } from './slice';

const { Colors, FontStyles } = Themed;
/**
 * Spread first in the styles below, so that each can override single values such as the colour or
 * size.
 */
const words: SheetEntry = { ...FontStyles.bold, fontSize: 14, lineHeight: 17, color: Colors.textLight };

/**
 * The side parts share the width that the figures leave at 1 to 1.5: of 300 points the title's
 * side gets 120 and the subtitle's 180. The height is only a minimum, so two lines of enlarged
 * text can stretch the strip. iOS draws the shadow properties, Android the elevation.
 */
const STYLE = ThemeManager.defineComponent('streamTicker', {
  container: {
    flexDirection: 'row',
    minHeight: 48,
    marginVertical: 4,
    backgroundColor: Colors.accentSecondary,
    shadowColor: Colors.backgroundDark,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.2,
    shadowRadius: 2,
    elevation: 2,
  },
  lhsContainer: { flex: 1, justifyContent: 'center' },
  middleContainer: { flexDirection: 'row', alignItems: 'center', paddingRight: 6 },
  timeContainer: { minWidth: 38, paddingHorizontal: 4, alignItems: 'center' },
  pipe: { width: 2, height: 24, backgroundColor: Colors.primaryLight },
  rhsContainer: { flex: 1.5, flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.primaryLight },
  textContainer: { flex: 1, marginLeft: 12 },
  title: { ...words, marginLeft: 16 },
  subtitle: { ...words, color: Colors.accentSecondary },
  timeText: { ...words, fontVariant: ['tabular-nums'] },
  timeSuffix: { ...words, fontSize: 10, lineHeight: 12 },
  buttonContainer: {
    width: 28,
    height: 28,
    marginLeft: 4,
    marginRight: 12,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.accentSecondary,
  },
});

/** Five texts share the strip's width, so they grow only a little with the reader's setting. */
const growth = { maxFontSizeMultiplier: 1.2 };

/**
 * Counts whole minutes, rounded down, and stops at zero once the target has passed. With 1 day, 2
 * hours, 3 minutes and 4 seconds left, minutes is 1563: 1563 / 1440 gives 1 day, 26 % 24 gives 2
 * hours and 1563 % 60 gives 3 minutes. Days have no upper limit.
 */
const timeLeft = (target: number) => {
  const minutes = Math.max(0, Math.floor((target - Date.now()) / 60_000));
  // The units double as translation keys and as React keys, so they have to stay distinct.
  return [
    ['DAYS', Math.floor(minutes / 1440)],
    ['HRS', Math.floor(minutes / 60) % 24],
    ['MINS', minutes % 60],
  ] as const;
};

/** The countdown between the cards. It has no clock: its figures are those of the moment it is drawn. */
export const StreamTicker = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  const dispatch = useDispatch();
  const data = useSelector(getStreamTickerData);

  useEffect(() => {
    dispatch(streamTickerFetch());
  }, [dispatch]);

  // The date can be a Date, a text or null. The fallback matters for null, which new Date would
  // read as the start of 1970: a valid time that would pass the check below and show zeros.
  const target = new Date(data?.date ?? '').getTime();
  // Stands after all hooks, because React needs them to run in the same order on every render.
  if (!data || Number.isNaN(target)) return null;
  // Nothing is put between name and url when the address is joined, so the slash has to come with
  // the url: "/x" gives the name followed by "/x".
  const { siteBaseUrl, name } = PlatformConstants.instance;
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.CATEGORY_LINK}
      onPress={() => void deepLink(`${siteBaseUrl}/${name}${data.url ?? ''}`)}
      style={styles.container}
    >
      <View style={styles.lhsContainer}>
        <Text {...growth} numberOfLines={2} style={styles.title}>
          {data.title}
        </Text>
      </View>
      <View style={styles.middleContainer}>
        {timeLeft(target).map(([unit, figure], index) => (
          <Fragment key={unit}>
            {index > 0 ? <View style={styles.pipe} /> : null}
            <View style={styles.timeContainer}>
              <Text {...growth} style={styles.timeText}>
                {figure}
              </Text>
              <Text {...growth} style={styles.timeSuffix}>
                {t(unit)}
              </Text>
            </View>
          </Fragment>
        ))}
      </View>
      <View style={styles.rhsContainer}>
        <View style={styles.textContainer}>
          <Text {...growth} numberOfLines={2} style={styles.subtitle}>
            {data.subtitle}
          </Text>
        </View>
        <View style={styles.buttonContainer}>
          <Icon color={colors.primaryLight} name={Icons.icon_arrow_next} size={12} />
        </View>
      </View>
    </TrackedTouchable>
  );
};
