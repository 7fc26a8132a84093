/*
 * Builds the e-mail and password fields on `OrvoTextField`. `PasswordField` keeps only whether its
 * text is visible and leaves the pressable part to `ToggleTextField`; what the reader types is not
 * kept here.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Action } from '../../../core';
import { useTranslation } from '../../../i18n';
import { OrvoPressable, OrvoTextField, type OrvoTextFieldProps, useOrvoTextFieldStyles } from '../../../ui/orvo/ui';
import { useOrvoDispatch } from '../../hooks';

/**
 * Capitals and corrections would change an address or a password while it is typed. `EmailField`
 * spreads this after the caller's props, so it can't be overridden there; `PasswordField` spreads
 * it before them, so it can.
 */
const asTyped = { autoCapitalize: 'none', autoCorrect: false } as const;

/**
 * A caller may replace `autoComplete` and `returnKeyType`, which stand before the spread, but not
 * the keyboard or the placeholder.
 */
export const EmailField = ({ label, ...rest }: OrvoTextFieldProps) => {
  const { t } = useTranslation('auth');
  return (
    <OrvoTextField
      autoComplete="email"
      returnKeyType="done"
      {...rest}
      {...asTyped}
      keyboardType="email-address"
      label={label || t('Email address')}
      placeholder={t('Enter your email address')}
    />
  );
};

interface ToggleTextFieldProps extends OrvoTextFieldProps {
  onToggle?: () => void;
  toggleEvent?: Action;
}

/** Its children can be pressed, also while the field is disabled. */
export const ToggleTextField = ({ children, onToggle, toggleEvent, ...rest }: ToggleTextFieldProps) => (
  <OrvoTextField {...rest}>
    <View style={useOrvoTextFieldStyles().toggle}>
      <OrvoPressable analyticsEvent={toggleEvent} onPress={onToggle}>
        {children}
      </OrvoPressable>
    </View>
  </OrvoTextField>
);

export const ToggleText = ({ children, isError }: { children: string; isError: boolean }) => {
  const styles = useOrvoTextFieldStyles();
  return (
    <Text allowFontScaling={false} style={[styles.passwordToggleText, isError && styles.isErrorText]}>
      {children}
    </Text>
  );
};

interface PasswordFieldProps extends OrvoTextFieldProps {
  /** Only colours the toggle. */
  errorText?: string;
  /** Dispatched at showing and at hiding. */
  visibilityToggleEvent?: Action;
}

/**
 * An empty `label` gives way to the default, but an empty `placeholder` is kept, as `??` replaces
 * only null and undefined. `onToggle` and `secureTextEntry` come after the spread, so a caller
 * can't take over the hiding of the text.
 */
export const PasswordField = ({
  errorText,
  label,
  placeholder,
  visibilityToggleEvent,
  ...rest
}: PasswordFieldProps) => {
  const { t } = useTranslation();
  const dispatch = useOrvoDispatch();
  // The text is hidden at first, and again whenever the field is mounted anew.
  const [isVisible, setIsVisible] = useState(false);
  const toggle = () => {
    setIsVisible(!isVisible);
    if (visibilityToggleEvent) dispatch(visibilityToggleEvent);
  };
  return (
    <ToggleTextField
      {...asTyped}
      {...rest}
      label={label || t('Password')}
      onToggle={toggle}
      placeholder={placeholder ?? t('Enter your password')}
      secureTextEntry={!isVisible}
    >
      <ToggleText isError={Boolean(errorText)}>{isVisible ? t('HIDE') : t('SHOW')}</ToggleText>
    </ToggleTextField>
  );
};
