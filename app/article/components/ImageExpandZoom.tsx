/*
 * Shows a picture in a modal over the whole window, where it can be zoomed by gesture or by
 * button. Both ways meet in `scale`: moves of the picture report theirs through `onMove`, and the
 * button sets it through `toggle`. The buttons and the picture's style follow from that number.
 * The caller owns `visible`, so closing goes through `hideModal`.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { Modal, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useDispatch } from '../../core';
import type { ArticleImage } from '../../framework';
import { translate } from '../../i18n';
import { PinchZoomActions, Themed, ThemeManager, useCloseOnLeave, useStyle, useWindowData } from '../../ui';
import { ImageComponent } from '../../ui/ui';
import { FILLED, useBarTop, ZoomButtons } from './ZoomButtons';

const STYLE = ThemeManager.defineComponent('ImageExpandZoom', {
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Themed.Colors.primaryDark,
  },
  content: { alignItems: 'center', justifyContent: 'center', backgroundColor: Themed.Colors.primaryDark },
  controls: {
    position: 'absolute',
    right: 20,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  fullSize: { width: '100%', height: '100%' },
});

/**
 * Derived from the image component's ref, so it follows any change there; only `reset` is used
 * here.
 */
type ZoomHandle = NonNullable<ComponentRef<typeof ImageComponent>>;

interface ImageExpandZoomProps {
  visible: boolean;
  image: ArticleImage;
  hideModal: () => void;
}

/** One picture on the whole screen, to look at closely. */
export const ImageExpandZoom = ({ visible, image, hideModal }: ImageExpandZoomProps) => {
  const styles = useStyle(STYLE);
  const { width, height } = useWindowData();
  const dispatch = useDispatch();
  const picture = useRef<ZoomHandle>(null);
  const [scale, setScale] = useState(1);

  // The local scale has to be put back by hand, because the component can stay mounted while
  // hidden and would open again still zoomed. The scale in the store is set back to 1 along with
  // it.
  const close = () => {
    hideModal();
    dispatch(PinchZoomActions.setImageScale(1));
    setScale(1);
  };
  // Without the check on `visible`, a picture that isn't open would be closed and the store's
  // scale reset too.
  useCloseOnLeave(() => visible && close());
  // From exactly 1 it goes to `FILLED`; from a pinched 1.4 it goes back to 1. The number alone
  // doesn't undo a gesture, so the picture is told to reset as well.
  const toggle = () => {
    if (scale === 1) return setScale(FILLED);
    setScale(1);
    picture.current?.reset();
  };

  // `useBarTop` is a hook called within the markup, so no early return may be put above this one.
  // The gesture root stands inside the modal because on Android a modal's content lies outside the
  // app's own root.
  return (
    <Modal
      aria-label={translate('components~Enlarge picture')}
      animationType="fade"
      onRequestClose={close}
      transparent
      visible={visible}
    >
      <GestureHandlerRootView style={styles.container}>
        <View style={[styles.controls, { top: useBarTop() }]}>
          <ZoomButtons close={close} isZoomed={scale > 1} toggle={toggle} />
        </View>
        <View style={[styles.content, { width, height: 0.8 * height }]}>
          {image.url ? (
            <ImageComponent
              accessibilityLabel={image.caption}
              calculateHeight
              isExpanded
              onMove={(move) => setScale(move.scale)}
              ref={picture}
              resizeMode="contain"
              shouldZoom
              source={image.url}
              style={scale > 1 && styles.fullSize}
              width={width}
            />
          ) : null}
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
};
