/*
 * Draws the foot of a request form from its props alone and keeps no state. The button is taken
 * away while a request runs, so a second press finds nothing to hit, and it returns with the error
 * above it if the caller passes one.
 */
import { Text, View } from 'react-native';
import type { SheetStyle } from '../../ui';
import { Button, type ButtonProps, Loader } from '../../ui/ui';
import type { requestEntries } from './style';

interface SubmitProps extends Pick<ButtonProps, 'analyticsName' | 'children' | 'disabled' | 'onPress' | 'testID'> {
  /**
   * An empty text counts as no error.
   */
  error?: string;
  isBusy: boolean;
  /**
   * Tied to the keys of requestEntries, so a form's style sheet that lacks one doesn't compile.
   */
  styles: Record<keyof typeof requestEntries, SheetStyle>;
}

/** What stands under the field: why the last try failed, and the button or the loader in its place. */
export const Submit = ({ error, isBusy, styles, ...button }: SubmitProps) => (
  <>
    {error ? (
      <Text accessibilityLiveRegion="polite" role="alert" style={styles.errorMessage}>
        {error}
      </Text>
    ) : null}
    <View style={styles.submitContainer}>
      {isBusy ? (
        <View style={styles.loaderContainer}>
          <Loader />
        </View>
      ) : (
        <Button
          disabledStyle={styles.disabledButton}
          style={styles.continueButton}
          textStyle={styles.continueButtonText}
          {...button}
        />
      )}
    </View>
  </>
);
