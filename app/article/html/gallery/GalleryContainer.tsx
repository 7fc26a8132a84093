/*
 * Puts a carousel, a counter, arrows and an enlarge button together, both for the text and for the
 * whole screen. The carousel moves by itself; arrows reach it through its handle, and it reports
 * the new slide as soon as a turn begins. That number, kept here, feeds the counter, the enlarge
 * button and the reset of the zoom.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useDispatch } from '../../../core';
import { useTranslation } from '../../../i18n';
import { Icons, PinchZoomActions, useTheme, useWindowData } from '../../../ui';
import { Icon } from '../../../ui/ui';
import { textInset } from '../../components/column';
import { useBarTop } from '../../components/ZoomButtons';
import { ArrowControls } from './ArrowControls';
import { Carousel, type CarouselHandle } from './Carousel';
import { type GalleryEntry, SingleGalleryItem } from './SingleGalleryItem';
import { useGalleryStyle } from './style';

interface GalleryContainerProps {
  entries?: GalleryEntry[];
  /** The slide that is shown first. */
  activeSlide?: number;
  /** Fills the screen. */
  isModal?: boolean;
  /** Can be opened on the whole screen. Told the slide that is shown. */
  onExpand?: (activeSlide: number) => void;
  /**
   * Keeps the arrows, and in the text the counter, even when there is just one picture.
   */
  showSingleItemControls?: boolean;
}

/** Pictures to leaf through, as wide as the window wherever the text stands. */
export const GalleryContainer = (props: GalleryContainerProps) => {
  const { entries = [], isModal = false, onExpand, showSingleItemControls = false } = props;
  const styles = useGalleryStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  const { width } = useWindowData();
  const top = useBarTop();
  const dispatch = useDispatch();
  const carousel = useRef<CarouselHandle>(null);
  // Counts from 0. The prop only gives the first value; changing it later doesn't turn the
  // gallery.
  const [activeSlide, setActiveSlide] = useState(props.activeSlide ?? 0);
  // One picture gives true and hides the arrows, two give false. On the whole screen the counter
  // stays in either case.
  const hideControls = !showSingleItemControls && entries.length <= 1;

  // Storing the scale 1 brings every picture back to its own size.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another slide is a reason to reset the zoom.
  useEffect(() => {
    // Runs on mounting too, so a gallery that has just opened starts without zoom.
    dispatch(PinchZoomActions.setImageScale(1));
  }, [activeSlide]);

  // Has to stay below the hooks, because React expects the same hooks on every render, also when
  // there are no pictures.
  if (entries.length === 0) return null;
  const place = `${activeSlide + 1} / ${entries.length}`;
  // The negative margin takes back the text's inset, so the gallery starts at the window's edge.
  // The carousel reads its first item only when mounted; a new width, such as after turning the
  // phone, mounts it afresh through its key, and the current slide is handed over so that the
  // reader's place isn't lost.
  return (
    <View style={isModal ? styles.modal : [styles.inline, { width, marginLeft: -textInset(width) }]}>
      <Carousel
        canSwipe={!isModal}
        count={entries.length}
        firstItem={activeSlide}
        key={width}
        onSnapToItem={setActiveSlide}
        ref={carousel}
        renderItem={(index, isNear) => (
          <SingleGalleryItem
            {...(entries[index] as GalleryEntry)}
            isExpanded={isModal && activeSlide === 0}
            isModal={isModal}
            isNear={isNear}
          />
        )}
        width={width}
      />
      {(isModal || !hideControls) && (
        <View style={isModal ? [styles.counter, { top }] : styles.badge}>
          <Text style={isModal ? styles.counterText : styles.badgeText}>{place}</Text>
        </View>
      )}
      {onExpand && (
        <Pressable
          accessibilityLabel={t('Enlarge picture')}
          accessibilityRole="button"
          hitSlop={4}
          onPress={() => onExpand(activeSlide)}
          style={[styles.expand, styles.centred]}
        >
          <Icon color={colors.onFloatingButton} name={Icons.arrow_expand} size={20} />
        </Pressable>
      )}
      {!hideControls && (
        <ArrowControls
          isModal={isModal}
          snapToNext={() => carousel.current?.next()}
          snapToPrev={() => carousel.current?.previous()}
        />
      )}
    </View>
  );
};
