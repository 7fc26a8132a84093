// The layouts that a reset and the profile's verification share. Each screen brings its own field and button.
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsDefinitions } from '../../../analytics';
import { MobileNumberInput, maskMobileNumber } from '../../../auth/phone/ui';
import { ResendDurationText } from '../../../auth/verification/ui';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoLink } from '../../../ui/orvo/ui';
import { Frame, prefixed } from './Frame';
import { useParam } from './hooks';
import type { ScreenStyles } from './style';

const ids = AuthScreens.testIds;

interface NumberFormProps {
  styles: ScreenStyles;
  label: string;
  labelId: string;
  inputId: string;
  /** Draws what follows the field. The number is the last valid one. */
  children: (mobileNumber: string, isValid: boolean) => ReactNode;
  /**
   * The keyboard's submit key calls this whatever the verdict, so `isValid` can be false here. A
   * handler that sends the number has to check it, since no disabled button stands in between.
   */
  onSubmit: (mobileNumber: string, isValid: boolean) => void;
}

/**
 * Owns the typed number and its verdict, and hands both to `children` on each render and to
 * `onSubmit` from the keyboard. A screen therefore draws its button from the same values without
 * keeping a copy of its own.
 */
export const NumberForm = ({ styles, label, labelId, inputId, children, onSubmit }: NumberFormProps) => {
  const [mobileNumber, setMobileNumber] = useState('');
  // The field reports the verdict through a callback of its own, apart from the number, so a
  // non-empty `mobileNumber` is no proof of a valid one. Before anything is typed the pair is ''
  // and false.
  const [isValid, setIsValid] = useState(false);
  return (
    <>
      <Text style={styles.label} testID={labelId}>
        {label}
      </Text>
      <MobileNumberInput
        interactionEventName={AnalyticsDefinitions.Event.MOBILE_INTERACTED}
        onChangeMobileNumber={setMobileNumber}
        onChangeMobileNumberValid={setIsValid}
        onSubmitEditing={() => onSubmit(mobileNumber, isValid)}
        testID={prefixed(inputId)}
      />
      {children(mobileNumber, isValid)}
    </>
  );
};

interface PinStepProps {
  styles: ScreenStyles;
  onChangeNumber: () => void;
  /**
   * Gets the full number, not the masked one that the message shows.
   */
  onResend: (mobileNumber: string) => void;
  /** The field and its button. */
  children: ReactNode;
}

/** A slip of the finger beside it doesn't close it: the PIN would have to be sent again. */
export const PinStep = ({ styles, onChangeNumber, onResend, children }: PinStepProps) => {
  const { t } = useTranslation('auth');
  // Comes from the navigation parameters, so whoever opens this step has to pass `mobileNumber`.
  // It is kept whole for `onResend`, and the masked copy goes into the message alone.
  const mobileNumber = useParam('mobileNumber');
  const maskedMobileNumber = maskMobileNumber(mobileNumber);
  return (
    <Frame
      disableDismissOnBackdropPress
      heading={t('Enter OTP')}
      headingId={ids.VERIFICATION_OTP_TITLE}
      icon="icon_locked"
      message={t('Please enter the 4-digit code SMSed to {{ maskedMobileNumber }}', { maskedMobileNumber })}
      messageId={ids.VERIFICATION_OTP_PROMPT}
      styles={styles}
    >
      <OrvoLink
        label={t('Change mobile number')}
        onPress={onChangeNumber}
        testID={prefixed(ids.VERIFICATION_OTP_CHANGE_MOBILE_NUMBER_LINK)}
        textStyle={styles.smallLink}
      />
      <Text style={[styles.label, styles.field]} testID={prefixed(ids.VERIFICATION_OTP_LABEL)}>
        {t('OTP')}
      </Text>
      {children}
      <View style={[styles.row, styles.retry]} testID={prefixed(ids.VERIFICATION_OTP_RETRY_TEXT)}>
        <Text style={styles.note}>{t('Didnt receive OTP')}</Text>
        <ResendDurationText retry={() => onResend(mobileNumber)} />
      </View>
    </Frame>
  );
};
