/*
 * Draws a button that dispatches showAuth with the wanted feature as its target. Whether that
 * feature is a subscription target decides both the dialog state and the label, so the two agree.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch } from '../../core';
import { useStrings } from '../../core/config';
import type { RouteAction } from '../../navigation';
import { Button } from '../../ui/ui';
import { showAuth } from '../actions';
import { useDialogStyle } from '../dialog/style';
import { DialogStates } from '../dialogStates';
import { isSubscriptionTarget } from '../postAuthTarget';

interface SignUpForFreeButtonProps {
  /** What the reader wants to get to: one of `PostAuthTarget`. */
  feature?: RouteAction;
  /**
   * Comes last in the style array and so wins over the dialog's text style where both set a
   * property.
   */
  textStyle?: StyleProp<TextStyle>;
}

/** Invites to a free profile or, for what only subscribers have, to a subscription. */
export const SignUpForFreeButton = ({ feature, textStyle }: SignUpForFreeButtonProps) => {
  const dispatch = useDispatch();
  const styles = useDialogStyle();
  const strings = useStrings();
  // Without a feature this is undefined and counts as no: the press opens SignUpFeature with no
  // target, and the label is the configured text. A subscription target gives Subscribe and a
  // label with the app's name.
  const isForSubscribers = feature && isSubscriptionTarget(feature);
  return (
    <Button
      analyticsName={AnalyticsEvents.REGISTER_LINK}
      onPress={() =>
        dispatch(
          showAuth({ target: feature, mode: isForSubscribers ? DialogStates.Subscribe : DialogStates.SignUpFeature }),
        )
      }
      style={styles.subscribeForFree}
      textStyle={[styles.subscribeTextStyle, textStyle]}
    >
      {isForSubscribers ? `Subscribe to ${__APP__.name}` : strings.signUpForFreeButtonText}
    </Button>
  );
};
