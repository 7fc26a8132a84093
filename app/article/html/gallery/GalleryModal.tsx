import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Modal, Pressable, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useDispatch, useSelector } from '../../../core';
import { useTranslation } from '../../../i18n';
import { Icons, PinchZoomActions, selectPinchZoomState, useTheme } from '../../../ui';
import { Icon } from '../../../ui/ui';
import { GalleryContainer } from './GalleryContainer';
import type { GalleryEntry } from './SingleGalleryItem';
import { useGalleryStyle } from './style';

/** Just enough for the picture to fill the frame. */
const FILLED = 1.1;
const REACH = 12;

interface GalleryModalProps {
  hideModal: () => void;
  entries: GalleryEntry[];
  activeSlide: number;
}

/** The same pictures on the whole screen, where they can be looked at closely. */
export const GalleryModal = ({ hideModal, entries, activeSlide }: GalleryModalProps) => {
  const styles = useGalleryStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  const dispatch = useDispatch();
  const isZoomed = useSelector((state) => selectPinchZoomState(state).imageScale > 1);
  const toggle = () => dispatch(PinchZoomActions.setImageScale(isZoomed ? 1 : FILLED));
  return (
    <Modal animationType="fade" onRequestClose={hideModal} visible>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <GalleryContainer activeSlide={activeSlide} entries={entries} isModal />
        <View style={styles.bar}>
          <Pressable
            accessibilityLabel={t('Enlarge picture')}
            accessibilityRole="button"
            hitSlop={REACH}
            onPress={toggle}
          >
            <MaterialIcons color={colors.primaryLight} name={isZoomed ? 'fullscreen-exit' : 'fullscreen'} size={23} />
          </Pressable>
          <Pressable accessibilityLabel={t('Close')} accessibilityRole="button" hitSlop={REACH} onPress={hideModal}>
            <Icon color={colors.primaryLight} name={Icons.icon_close} size={20} />
          </Pressable>
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
};
