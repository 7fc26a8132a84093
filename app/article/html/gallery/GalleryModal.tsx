/*
 * Shows the gallery in a modal window with zoom and close buttons above it. The zoom lives in the
 * store, where the buttons write it and the pictures read it, so the two need no direct link.
 */
import { Modal, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useDispatch, useSelector } from '../../../core';
import { translate } from '../../../i18n';
import { PinchZoomActions, selectPinchZoomState, useCloseOnLeave } from '../../../ui';
import { FILLED, useBarTop, ZoomButtons } from '../../components/ZoomButtons';
import { GalleryContainer } from './GalleryContainer';
import type { GalleryEntry } from './SingleGalleryItem';
import { useGalleryStyle } from './style';

interface GalleryModalProps {
  /**
   * Has to unmount this component, as the modal is visible for as long as it is mounted.
   */
  hideModal: () => void;
  entries: GalleryEntry[];
  activeSlide: number;
}

/** The same pictures on the whole screen, where they can be looked at closely. */
export const GalleryModal = ({ hideModal, entries, activeSlide }: GalleryModalProps) => {
  const styles = useGalleryStyle();
  const dispatch = useDispatch();
  // Selecting a boolean redraws this only when the scale passes 1, not at each step of a pinch.
  const isZoomed = useSelector((state) => selectPinchZoomState(state).imageScale > 1);
  useCloseOnLeave(hideModal);
  const toggle = () => dispatch(PinchZoomActions.setImageScale(isZoomed ? 1 : FILLED));
  // A modal has its own native view tree, so gestures inside it need a root view of their own.
  return (
    <Modal aria-label={translate('components~Enlarge picture')} animationType="fade" onRequestClose={hideModal} visible>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <GalleryContainer activeSlide={activeSlide} entries={entries} isModal />
        <View style={[styles.bar, { top: useBarTop() }]}>
          <ZoomButtons close={hideModal} isZoomed={isZoomed} toggle={toggle} />
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
};
