import { type ReactElement, type ReactNode, useEffect } from 'react';
import { Animated, KeyboardAvoidingView, Pressable, StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '../../../platform/device';
import { Analytics, AnalyticsData, type AnalyticsParameters } from '../../analytics';
import { useTranslation } from '../../i18n';
import { useWindowData } from '../pictures/useWindowData';
import { componentsTestIds, createIdFromPrefix } from '../testIds';
import { useTheme } from '../theme/context';
import { CloseButton } from './CloseButton';
import { isDark } from './isDark';
import { useKeyboardHeight } from './keyboard';
import { CARD_MARGIN_TOP, useModalStyle } from './modalStyle';
import { useDialogName } from './useDialogName';
import { useDialogRoute } from './useDialogRoute';

const BELOW_STATUS_BAR = 4;

export interface OrvoModalProps {
  /** Long content brings its own scroll view: the frame never grows higher than the window. */
  children?: ReactNode;
  /** Logged when the backdrop or the close button ends the dialog. */
  analyticsCloseEvent?: string;
  analyticsParams?: AnalyticsParameters;
  /** On iOS; false where the content's scroll view makes room itself. Android always lifts the card. */
  enableKeyboardAvoidingView?: boolean;
  hideCloseButton?: boolean;
  isFullScreen?: boolean;
  isSmallCloseButton?: boolean;
  /** At the left of the close button. */
  headerItem?: ReactElement;
  headerMarginTop?: number;
  /** Both run again when the function is another one: give stable functions. */
  onShow?: () => void;
  onHide?: () => void;
  disableDismissOnBackdropPress?: boolean;
}

/** The frame of every dialog route: a dimmed page and a card that rises from the bottom edge. */
export const OrvoModal = (props: OrvoModalProps) => {
  const { analyticsCloseEvent, analyticsParams, enableKeyboardAvoidingView = true, onHide, onShow } = props;
  const styles = useModalStyle();
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const { height } = useWindowData();
  const keyboardHeight = useKeyboardHeight();
  const { close, contentKey, isRising, progress } = useDialogRoute();
  const card = useDialogName();
  const { t } = useTranslation('components');

  useEffect(() => {
    onShow?.();
    return () => onHide?.();
  }, [onShow, onHide]);

  const onBackdropPress = () => {
    // The second half of a double press on the button that opened the dialog lands here.
    if (props.disableDismissOnBackdropPress || isRising()) return;
    if (analyticsCloseEvent) Analytics.logEvent(new AnalyticsData(analyticsCloseEvent, { ...analyticsParams }));
    close();
  };

  const paddingTop = insets.top + BELOW_STATUS_BAR;
  // Android's window keeps its size under the keyboard, and a scroll view there has no insets of its own, so every
  // dialog is lifted. The keyboard's height comes without the navigation bar's, which the card's padding has.
  const lift = device.os === 'android' ? keyboardHeight : 0;
  const covered = CARD_MARGIN_TOP + paddingTop + lift;
  const translateY = progress?.interpolate({ inputRange: [0, 1], outputRange: [height, 0], extrapolate: 'clamp' }) ?? 0;

  return (
    <View style={[styles.container, { paddingTop, paddingBottom: lift }]}>
      <StatusBar
        backgroundColor={colors.modalStatusBar}
        barStyle={isDark(colors.modalStatusBar) ? 'light-content' : 'dark-content'}
      />
      <Pressable
        accessible={false}
        onPress={onBackdropPress}
        style={styles.backdrop}
        tabIndex={-1}
        testID={createIdFromPrefix(componentsTestIds.MODAL_BACKDROP)}
      />
      <KeyboardAvoidingView
        behavior="padding"
        enabled={enableKeyboardAvoidingView && device.os === 'ios'}
        pointerEvents="box-none"
        style={{ flexShrink: 1 }}
      >
        <Animated.View
          accessibilityViewIsModal
          ref={card}
          role="dialog"
          style={[
            styles.content,
            props.isFullScreen && styles.fullScreenContent,
            { paddingBottom: insets.bottom, transform: [{ translateY }] },
          ]}
        >
          {props.hideCloseButton ? null : (
            <View style={styles.headerContainer}>
              {props.headerItem ?? <View />}
              <CloseButton
                analyticsName={analyticsCloseEvent}
                analyticsParams={analyticsParams}
                isSmall={!!props.isSmallCloseButton}
                label={t('Close')}
                marginTop={props.headerMarginTop || paddingTop}
                onPress={close}
              />
            </View>
          )}
          <View key={contentKey} style={{ maxHeight: height - covered, flexShrink: 1 }}>
            {props.children}
          </View>
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
};
