/*
 * Shows how long remains until a session starts, as days, hours, minutes and seconds. A timer
 * stores the current time once a second, which renders the component again, and each render works
 * the figures out afresh from the start date. The timer runs only while the start lies ahead.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { ZQUtils } from '../../core';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { inPlace } from '../inPlace';
import { bold, faint, figures, regular, row } from '../style';
import { timeOf } from '../values';

const STYLE = ThemeManager.defineComponent('FormulaOne.Countdown', {
  countdown: { ...row, width: '85%', minWidth: 288, minHeight: 55, marginTop: 10 },
  label: { ...regular, flex: 1, fontSize: 14, lineHeight: 20, paddingRight: 2 },
  fields: { flexDirection: 'row' },
  field: { alignItems: 'center', minWidth: 38 },
  value: { ...bold, ...figures, fontSize: 24, lineHeight: 30 },
  unit: { ...faint, fontSize: 12, lineHeight: 16 },
});

/**
 * Each unit doubles as the translation key of its caption, and the order here is the order on
 * screen.
 */
const fields = [
  ['days', ZQUtils.daysTo],
  ['hours', ZQUtils.hoursTo],
  ['mins', ZQUtils.minsTo],
  ['secs', ZQUtils.secsTo],
] as const;

/** Label and figures share one line, which larger text would burst. */
const capped = { maxFontSizeMultiplier: 1.1 };

/**
 * Drops the fraction and pads to two places: 7.9 gives '07', while 120 stays '120'.
 */
const timeForDisplay = (value: number) => String(Math.trunc(value)).padStart(2, '0');

/** Until a session starts. Without a date that can be read every field is 0. */
export const Countdown = ({ date }: { date: string }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const start = timeOf(date);
  // Date.now is handed over uncalled, so React calls it for the first render only.
  const [now, setNow] = useState(Date.now);
  // At the exact start this still holds, so one more tick follows before the timer stops.
  const isTicking = start !== undefined && now <= start;
  // Depends on the flag and not on now, or the interval would be torn down and set up again every
  // second. When the flag turns false, or the component goes away, the cleanup clears the timer.
  useEffect(() => {
    if (!isTicking) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isTicking]);

  return (
    <View role="timer" style={styles.countdown} testID="countdown">
      <Text {...capped} numberOfLines={2} style={styles.label}>{`${t('Session Starts In')}:`}</Text>
      <View style={styles.fields}>
        {inPlace(fields, ([unit, left], index) => (
          <>
            {index > 0 ? (
              <Text {...capped} style={styles.value}>
                {' : '}
              </Text>
            ) : null}
            <View style={styles.field}>
              <Text {...capped} style={styles.value}>
                {start === undefined ? '0' : timeForDisplay(left(new Date(start)))}
              </Text>
              <Text {...capped} style={styles.unit}>
                {t(unit)}
              </Text>
            </View>
          </>
        ))}
      </View>
    </View>
  );
};
