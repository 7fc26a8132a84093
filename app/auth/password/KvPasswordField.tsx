import { type ReactNode, type Ref, useState } from 'react';
import { type ColorValue, Text, type TextInput, View } from 'react-native';
import { device } from '../../../platform/device';
import { AnalyticsEvents, useFirstEdit } from '../../analytics';
import { useTranslation } from '../../i18n';
import { MOST_GROWTH, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { AnimatedTextField, TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('kvPasswordField', {
  toggle: { height: 44, minWidth: 44, marginRight: -8, paddingHorizontal: 8, justifyContent: 'center' },
  toggleText: { ...FontStyles.bold, fontSize: FontSizes.small, color: Colors.textDark, textAlign: 'right' },
  toggleError: { color: Colors.error },
  // The link is drawn above the field, but comes after it for the keyboard.
  linked: { flexDirection: 'column-reverse' },
  labelLine: {
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    marginHorizontal: 4,
    marginBottom: 4,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  labelRoom: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    marginLeft: 17,
    marginRight: 8,
    opacity: 0,
    pointerEvents: 'none',
  },
  link: { marginLeft: 'auto', maxWidth: '100%' },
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
  /** Stands at the right above the field: beside the risen label, or over it where the two don't fit on a line. */
  link?: ReactNode;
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

  const label = props.placeholder ?? t('Enter your password');
  // Showing or hiding the password draws a new field, which takes the focus so that the reader can go on typing.
  const field = (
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
      placeholder={label}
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
  if (!props.link) return field;
  return (
    <View style={styles.linked}>
      {field}
      <View style={styles.labelLine}>
        <Text aria-hidden maxFontSizeMultiplier={MOST_GROWTH} numberOfLines={1} style={styles.labelRoom}>
          {label}
        </Text>
        <View style={styles.link}>{props.link}</View>
      </View>
    </View>
  );
};
