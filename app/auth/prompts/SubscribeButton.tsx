/*
 * Draws a button that dispatches subscriptionProducts with the feature the reader was after.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteAction } from '../../navigation';
import { subscriptionProducts } from '../../subscription';
import { Button } from '../../ui/ui';
import { useDialogStyle } from '../dialog/style';

interface SubscribeButtonProps {
  /** Where a new subscriber goes on to. */
  feature?: RouteAction;
  /**
   * An empty text counts as absent too, since the label is chosen with ||; both give the
   * translated "Subscribe".
   */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Has to be one plain style object, because it is spread over the default style; its properties
   * win.
   */
  buttonStyle?: ViewStyle;
  testID?: string;
}

export const SubscribeButton = ({ feature, text, textStyle, buttonStyle, testID }: SubscribeButtonProps) => {
  const dispatch = useDispatch();
  const styles = useDialogStyle();
  const { t } = useTranslation('auth');
  return (
    <Button
      analyticsName={AnalyticsEvents.SUBSCRIBE_LINK}
      onPress={() => dispatch(subscriptionProducts(feature))}
      style={{ ...styles.subscribeButtonStyle, ...buttonStyle }}
      testID={testID}
      textStyle={[styles.subscribeTextStyle, textStyle]}
    >
      {text || t('Subscribe')}
    </Button>
  );
};
