import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Pressable } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '../../i18n';
import { Icons, useTheme, useWindowData } from '../../ui';
import { Icon } from '../../ui/ui';

/** What the button zooms to: just enough for the picture to fill the frame. */
export const FILLED = 1.1;
const REACH = 12;

/** Where the bar with these buttons begins: never in the status bar. */
export const useBarTop = () => Math.max(0.05 * useWindowData().height, useSafeAreaInsets().top);

interface ZoomButtonsProps {
  isZoomed: boolean;
  toggle: () => void;
  close: () => void;
}

/** Enlarge and close, over a picture on the whole screen. */
export const ZoomButtons = ({ isZoomed, toggle, close }: ZoomButtonsProps) => {
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  return (
    <>
      <Pressable
        accessibilityLabel={t('Enlarge picture')}
        accessibilityRole="button"
        hitSlop={REACH}
        onPress={toggle}
        testID="zoomToggle"
      >
        <MaterialIcons color={colors.primaryLight} name={isZoomed ? 'fullscreen-exit' : 'fullscreen'} size={23} />
      </Pressable>
      <Pressable accessibilityLabel={t('Close')} accessibilityRole="button" hitSlop={REACH} onPress={close}>
        <Icon color={colors.primaryLight} name={Icons.icon_close} size={20} />
      </Pressable>
    </>
  );
};
