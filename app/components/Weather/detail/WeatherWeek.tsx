/*
 * Lists the forecast days as rows that unfold to show rain, wind and sun times. WeatherWeek keeps
 * the index of the open row, so opening one closes the other. Unfolding animates the height: it
 * measures its content and multiplies that height by a progress between 0 and 1. As in the
 * single-day view, `halfOf` chooses the day or night values for every row.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { useReducedMotion } from '../../../../platform/reducedMotion';
import { useTranslation } from '../../../i18n';
import { Themed, ThemeManager, useStyle } from '../../../ui';
import { Touchable } from '../../../ui/ui';
import { Picture } from '../Picture';
import { dateText, halfOf, rounded, timeText } from '../readings';
import { column, light, lightBold } from '../style';
import type { DailyForecast } from '../types';
import { WeatherIcons } from '../WeatherIcons';

const UNFOLD_MS = 400;

const STYLE = ThemeManager.defineComponent('weatherWeek', {
  container: { ...column, paddingHorizontal: 16 },
  section: { borderBottomWidth: 1, borderBottomColor: Themed.Colors.listDivider },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 24 },
  words: { flex: 1 },
  weekday: { ...lightBold, fontSize: 20, lineHeight: 28 },
  phrase: { ...light, fontSize: 15, lineHeight: 20 },
  icon: { width: 44, height: 44 },
  temperatures: { minWidth: 30, alignItems: 'flex-end' },
  low: { ...light, fontSize: 18, lineHeight: 24, fontVariant: ['tabular-nums'] },
  high: { ...lightBold, fontSize: 18, lineHeight: 24, fontVariant: ['tabular-nums'] },
  content: { position: 'absolute', left: 0, right: 0, gap: 10, paddingTop: 4, paddingBottom: 20 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { ...light, flexShrink: 1, fontSize: 15, lineHeight: 20 },
  value: { ...lightBold, flexShrink: 1, fontSize: 15, lineHeight: 20, textAlign: 'right' },
});

/**
 * The content is positioned absolutely, so it is laid out at its natural height even while the
 * clipping parent has a height of 0. In the normal flow it would add to the parent's layout, and
 * the measuring would depend on the very height it has to supply. Closed rows stay mounted and are
 * hidden from screen readers.
 */
const Unfolding = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => {
  const toValue = isOpen ? 1 : 0;
  // The initialiser runs once, so the animated value survives re-renders. A row that is open from
  // the start begins at 1 and doesn't unfold on arrival.
  const [progress] = useState(() => new Animated.Value(toValue));
  // The measured height, 0 until the first layout. With 120 measured and a progress of 0.5, the
  // visible height is 60. A later layout with longer text updates it, and an open row grows along.
  const [whole, setWhole] = useState(0);
  // With reduced motion the same animation runs in no time, so the row jumps to its end state.
  const duration = useReducedMotion() ? 0 : UNFOLD_MS;

  useEffect(() => {
    // The native driver can't animate layout properties such as height, so this has to run in
    // JavaScript.
    const unfold = Animated.timing(progress, { toValue, duration, useNativeDriver: false });
    unfold.start();
    // Stops a running animation before the next one starts. A row pressed again halfway then turns
    // back from the height it has reached.
    return () => unfold.stop();
  }, [progress, toValue, duration]);

  return (
    <Animated.View aria-hidden={!isOpen} style={{ height: Animated.multiply(progress, whole), overflow: 'hidden' }}>
      <View onLayout={({ nativeEvent }) => setWhole(nativeEvent.layout.height)} style={useStyle(STYLE).content}>
        {children}
      </View>
    </Animated.View>
  );
};

/** The days under each other. One of them is open, or none. */
export const WeatherWeek = ({ weather, isNight }: { weather: DailyForecast[]; isNight: boolean }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('weather');
  // The first day is open at the start. With row 2 open, pressing row 2 sets undefined and closes
  // it, while pressing row 0 opens that one and closes row 2.
  const [open, setOpen] = useState<number | undefined>(0);
  const line = (label: string, value: string) => (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
  return (
    <View style={styles.container}>
      {weather.map((day, at) => {
        // The header's phrase and icon and the unfolded rain and wind all come from this half, so
        // they describe the same part of the day.
        const half = halfOf(day, isNight);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place in the forecast.
          <View key={at} style={styles.section}>
            <Touchable
              accessibilityRole="button"
              accessibilityState={{ expanded: at === open }}
              onPress={() => setOpen(at === open ? undefined : at)}
              style={styles.header}
            >
              <View style={styles.words}>
                <Text style={styles.weekday}>{dateText(day.date, 'dddd')}</Text>
                <Text style={styles.phrase}>{half.phrase}</Text>
              </View>
              <Picture source={WeatherIcons.getFlatImage(half.iconNumber)} style={styles.icon} />
              <View style={styles.temperatures}>
                <Text style={styles.low}>{rounded(day.minTemp)}</Text>
                <Text style={styles.high}>{rounded(day.maxTemp)}</Text>
              </View>
            </Touchable>
            <Unfolding isOpen={at === open}>
              {line(t('Rain'), `${half.rainProbability} %`)}
              {line(t('Wind'), `${half.windSpeed}${half.windUnit}(${half.windDirection})`)}
              {line(t('Sunrise / Sunset'), `${timeText(day.sunRise)}/ ${timeText(day.sunSet)}`)}
            </Unfolding>
          </View>
        );
      })}
    </View>
  );
};
