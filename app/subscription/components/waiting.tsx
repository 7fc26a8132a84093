import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { useTheme } from '../../ui';
import { ErrorView, Spinner } from '../../ui/ui';
import { useFlowStyle } from './style';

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

interface LoadingViewProps {
  feature?: string;
  /** Until the error view takes its place; 0 waits for ever. */
  timeoutMS?: number;
  hasFailed?: boolean;
}

/** In the place of a whole screen. */
export const LoadingView = ({ feature, timeoutMS = 5000, hasFailed }: LoadingViewProps) => {
  const { t } = useTranslation('components');
  const [hasTimedOut, setHasTimedOut] = useState(false);
  useEffect(() => {
    if (!timeoutMS) return;
    const timer = setTimeout(() => setHasTimedOut(true), timeoutMS);
    return () => clearTimeout(timer);
  }, [timeoutMS]);
  if (hasTimedOut || hasFailed) return <ErrorView emailMessage={feature ? `${feature} ${t('error')}` : t('error')} />;
  return <Waiting size="large" text={feature ? t('Loading {{ feature }}…', { feature }) : t('Loading…')} />;
};
