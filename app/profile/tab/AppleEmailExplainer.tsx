/*
 * Renders a small link that explains why the reader has an address they may not recognise, or
 * renders nothing at all. The pattern that recognises such an address and the article to open both
 * come from the configuration.
 */
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { device } from '../../../platform/device';
import { AnalyticsEvents, type AnalyticsParameters } from '../../analytics';
import { fitsPattern, useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { TrackedTouchable } from '../../ui/ui';

interface AppleEmailExplainerProps {
  email?: string;
  style?: StyleProp<TextStyle>;
  /**
   * Replaces the default link event; only a missing name falls back to it.
   */
  analyticsName?: string;
  analyticsParams?: AnalyticsParameters;
}

/** On iOS, under one of the relay addresses that Apple makes up for its users. */
export const AppleEmailExplainer = ({
  email = '',
  style,
  analyticsName,
  analyticsParams,
}: AppleEmailExplainerProps) => {
  const { t } = useTranslation('auth');
  const { applePrivateEmail } = useConfig();
  // This test also guards `applePrivateEmail.articleUrl`, which is read below without `?.`: it has
  // to return null whenever the configuration lacks that object.
  if (device.os !== 'ios' || !fitsPattern(email, applePrivateEmail?.emailMatchRegex)) return null;
  return (
    <TrackedTouchable
      accessibilityRole="link"
      analyticsName={analyticsName ?? AnalyticsEvents.APPLE_EMAIL_EXPLAINER_LINK}
      analyticsParams={analyticsParams}
      hitSlop={12}
      onPress={() => deepLink(applePrivateEmail.articleUrl)}
    >
      <Text style={style}>{t('Why this email address?')}</Text>
    </TrackedTouchable>
  );
};
