import { type Ref, useState } from 'react';
import { type ColorValue, Text, type TextInput } from 'react-native';
import { device } from '../../../platform/device';
import { AnalyticsEvents, useFirstEdit } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { AnimatedTextField, TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('kvPasswordField', {
  toggle: { height: 44, minWidth: 44, marginRight: -8, paddingHorizontal: 8, justifyContent: 'center' },
  toggleText: { ...FontStyles.bold, fontSize: FontSizes.small, color: Colors.textDark, textAlign: 'right' },
  toggleError: { color: Colors.error },
});

interface KvPasswordFieldProps {
  value?: string;
  onChangeText: (text: string) => void;
  onSubmitEditing?: () => void;
  error?: unknown;
  editable?: boolean;
  /** The label, which rises once the field has the focus or a text. */
  placeholder?: string;
  placeholderTextColor?: ColorValue;
  /** Logged on every press of SHOW and HIDE. */
  analyticsName?: string;
  /** Logged once, on the first change. */
  firstInteractionLoggedEvent?: string;
  /** A password manager offers to make a new one. */
  isNew?: boolean;
  testID?: string;
  ref?: Ref<TextInput>;
}

export const KvPasswordField = (props: KvPasswordFieldProps) => {
  const { analyticsName = AnalyticsEvents.TOGGLE_PASSWORD_SHOW_HIDE, editable = true, error, isNew } = props;
  const { t } = useTranslation('common');
  const { colors } = useTheme();
  const styles = useStyle(STYLE);
  const [isMasked, setIsMasked] = useState(true);
  const [wasFlipped, setWasFlipped] = useState(false);
  const noteEdit = useFirstEdit(props.firstInteractionLoggedEvent);

  const onChangeText = (text: string) => {
    noteEdit();
    props.onChangeText(text);
  };

  const flip = () => {
    setIsMasked(!isMasked);
    setWasFlipped(true);
  };

  // A flip makes the field anew, and the typing goes on there.
  return (
    <AnimatedTextField
      autoCapitalize="none"
      autoComplete={isNew ? 'new-password' : 'current-password'}
      autoCorrect={false}
      autoFocus={wasFlipped}
      editable={editable}
      error={Boolean(error)}
      key={isMasked ? 'hide' : 'show'}
      keyboardType={isMasked || device.os === 'ios' ? 'default' : 'visible-password'}
      onChangeText={onChangeText}
      onSubmitEditing={props.onSubmitEditing}
      placeholder={props.placeholder ?? t('Enter your password')}
      placeholderTextColor={props.placeholderTextColor ?? colors.emptyStateText}
      ref={props.ref}
      returnKeyType="done"
      rightIcon={
        <TrackedTouchable analyticsName={analyticsName} onPress={flip} style={styles.toggle}>
          <Text allowFontScaling={false} style={[styles.toggleText, Boolean(error) && styles.toggleError]}>
            {t(isMasked ? 'SHOW' : 'HIDE')}
          </Text>
        </TrackedTouchable>
      }
      secureTextEntry={isMasked}
      testID={props.testID}
      textContentType={isNew ? 'newPassword' : 'password'}
      value={props.value}
    />
  );
};
