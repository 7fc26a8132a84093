/*
 * Switches between a countdown and a link by comparing the retry date with a clock kept in state.
 * A timer moves that clock each second until the date has passed, and a press sets a new date,
 * which brings the countdown back and starts the timer again.
 */
import { useEffect, useRef, useState } from 'react';
import { Text } from 'react-native';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, featureDialogsTestIds as ids } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { durationToNextRetry, getNextRetryDate } from './retryDates';
import { useFeatureDialogStyle } from './style';

const TICK = 1000;

/** "Resend", after a minute's countdown from when it is shown and from each press. Stands in a row, not in a text. */
export const ResendDurationText = ({ retry }: { retry: () => void }) => {
  const { t } = useTranslation('featureDialogs');
  const styles = useFeatureDialogStyle();
  const [now, setNow] = useState(Date.now);
  const [nextRetry, setNextRetry] = useState(getNextRetryDate);
  const used = useRef<Date>(null);
  // Strictly less, so at exactly 60 seconds the text still reads "00:00" and the link comes with
  // the next tick.
  const isOffered = nextRetry.getTime() < now;

  useEffect(() => {
    if (isOffered) return;
    const timer = setInterval(() => setNow(Date.now()), TICK);
    return () => clearInterval(timer);
  }, [isOffered]);

  const resend = () => {
    // Two presses before a redraw see the same Date object, so the second stops here. The redraw
    // brings a new object.
    if (used.current === nextRetry) return;
    used.current = nextRetry;
    setNextRetry(getNextRetryDate());
    retry();
  };

  const look = [styles.resend, styles.bold, styles.underline];
  return isOffered ? (
    <TrackedTouchable hitSlop={12} onPress={resend} testID={createIdFromPrefix(ids.VERIFY_EMAIL_RESEND_LINK)}>
      <Text style={look}>{t('Resend')}</Text>
    </TrackedTouchable>
  ) : (
    <Text style={[look, styles.resendTimer]} testID={createIdFromPrefix(ids.VERIFY_EMAIL_TIMER)}>
      {t('Resend in {{duration}}', { duration: durationToNextRetry(nextRetry) })}
    </Text>
  );
};
