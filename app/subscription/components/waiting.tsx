/*
 * Supplies what a screen, or a part of one, shows while something loads and after it has failed.
 * One spinner with a text serves both sizes. The failure views for a part list their lines and can
 * offer another try, while the view for a whole screen turns into an error by itself when its time
 * is up. Nothing is loaded here: the caller chooses the view and does the work behind `onRetry`.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { ErrorView, Spinner, Touchable } from '../../ui/ui';
import { useFlowStyle } from './style';

const STYLE = ThemeManager.defineComponent('credit_card', {
  retry: { ...Themed.FontStyles.bold, color: Themed.Colors.accentSecondary, textDecorationLine: 'underline' },
});

const Waiting = ({ text, size }: { text: string; size: 'small' | 'large' }) => {
  const styles = useFlowStyle();
  return (
    <View style={styles.waiting}>
      <Spinner color={useTheme().colors.accent} size={size} />
      <Text style={styles.waitingText}>{text}</Text>
    </View>
  );
};

/** In the place of a part of a payment form. */
export const LoadingDisplay = () => (
  <Waiting size="small" text={useTranslation('subs').t('Please hang on a second while we get everything ready')} />
);

interface FailureProps {
  /**
   * Each line is also its React key, so the lines of one list must differ.
   */
  lines: string[];
  /** Without it there is no other try. */
  onRetry?: () => void;
}

/** In the place of `LoadingDisplay`. */
export const Failure = ({ lines, onRetry }: FailureProps) => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  // The flow's sheet gives layout and text; the local one is laid over it for the retry link.
  const flow = useFlowStyle();
  return (
    <View style={flow.waiting}>
      {lines.map((line) => (
        <Text key={line} style={flow.waitingText}>
          {line}
        </Text>
      ))}
      {onRetry ? (
        <Touchable accessibilityRole="button" hitSlop={13} onPress={onRetry}>
          <Text style={[flow.waitingText, styles.retry]}>{t('Please Try Again')}</Text>
        </Touchable>
      ) : null}
    </View>
  );
};

/** When nothing came. */
export const ErrorDisplay = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('subs');
  const lines = [t("We're sorry."), t("It seems we're unable to load this information right now.")];
  return <Failure lines={lines} onRetry={onRetry} />;
};

interface LoadingViewProps {
  feature?: string;
  /** Until the error view takes its place; 0 waits for ever. */
  timeoutMS?: number;
  /**
   * Brings the error view at once, whatever is left of the time limit.
   */
  hasFailed?: boolean;
}

/** In the place of a whole screen. */
export const LoadingView = ({ feature, timeoutMS = 5000, hasFailed }: LoadingViewProps) => {
  const { t } = useTranslation('components');
  // Nothing sets this back to false, so after a timeout the error stays until the view is mounted
  // anew.
  const [hasTimedOut, setHasTimedOut] = useState(false);
  useEffect(() => {
    // With 0 no timer starts, and `hasFailed` is then the one way to the error view. Left out, the
    // limit is 5000, so the error comes after five seconds.
    if (!timeoutMS) return;
    const timer = setTimeout(() => setHasTimedOut(true), timeoutMS);
    // Stops the timer when the view goes away, and keeps an old limit from firing after
    // `timeoutMS` has changed.
    return () => clearTimeout(timer);
  }, [timeoutMS]);
  if (hasTimedOut || hasFailed) return <ErrorView emailMessage={feature ? `${feature} ${t('error')}` : t('error')} />;
  return <Waiting size="large" text={feature ? t('Loading {{ feature }}…', { feature }) : t('Loading…')} />;
};
