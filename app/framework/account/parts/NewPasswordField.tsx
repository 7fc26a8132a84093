/*
 * Joins a password field, its error line and the list of rules into one block for choosing a new
 * password.
 */
import type { ComponentProps } from 'react';
import { AuthScreens } from '../../../ui';
import { ErrorLine, prefixed } from './Frame';
import { PasswordField } from './fields';
import { PasswordValidationHint } from './PasswordValidationHint';
import type { ScreenStyles } from './style';

/**
 * Takes all props of `PasswordField`, but `autoComplete`, `containerStyle`, `isRefused` and
 * `testID` are set after the spread, so a caller's own values for these have no effect.
 */
interface NewPasswordFieldProps extends ComponentProps<typeof PasswordField> {
  styles: ScreenStyles;
  errorMessage?: string;
  errorId: string;
}

/** The field, why its last text was refused, and the rules. */
export const NewPasswordField = ({ styles, errorMessage, errorId, ...field }: NewPasswordFieldProps) => (
  <>
    <PasswordField
      {...field}
      autoComplete="new-password"
      containerStyle={styles.field}
      isRefused={Boolean(errorMessage)}
      testID={prefixed(AuthScreens.testIds.INPUT_PASSWORD_FIELD)}
    />
    <ErrorLine id={errorId} styles={styles} text={errorMessage} />
    <PasswordValidationHint />
  </>
);
