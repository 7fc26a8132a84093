/*
 * Lays two buttons over the edges of a gallery. They hold no state and know no slide: a press only
 * calls back, and the parent passes it on to the carousel.
 */
import { Pressable } from 'react-native';
import { useTranslation } from '../../../i18n';
import { Icons, useTheme, useWindowData } from '../../../ui';
import { Icon } from '../../../ui/ui';
import { useGalleryStyle } from './style';

interface ArrowControlsProps {
  isModal: boolean;
  snapToNext: () => void;
  snapToPrev: () => void;
}

/** One arrow at each edge, at half the height of the pictures. */
export const ArrowControls = ({ isModal, snapToNext, snapToPrev }: ArrowControlsProps) => {
  const styles = useGalleryStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  // A slide's picture area is at least two thirds of the window's width high, so a third is its
  // middle: 130 of 260 points at a width of 390.
  const top = useWindowData().width / 3;
  // The last entry wins, so in the text this top replaces the style's 50%.
  const arrow = [styles.arrow, styles.centred, !isModal && { top }];
  return (
    <>
      <Pressable
        accessibilityLabel={t('Next picture')}
        accessibilityRole="button"
        hitSlop={4}
        onPress={snapToNext}
        style={[arrow, styles.next]}
      >
        <Icon color={colors.primaryLight} name={Icons.icon_arrow_next} size={25} />
      </Pressable>
      <Pressable
        accessibilityLabel={t('Previous picture')}
        accessibilityRole="button"
        hitSlop={4}
        onPress={snapToPrev}
        style={[arrow, styles.previous]}
      >
        <Icon color={colors.primaryLight} name={Icons.icon_arrow_previous} size={25} />
      </Pressable>
    </>
  );
};
