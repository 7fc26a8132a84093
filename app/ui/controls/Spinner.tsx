import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useTranslation } from '../../i18n';

/** The system's turning indicator, with a name for screen readers. Inside a button, which has its own, take the bare one. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessibilityLabel={useTranslation('components').t('Loading…')} {...props} />
);
