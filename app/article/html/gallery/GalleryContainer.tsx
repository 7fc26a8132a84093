import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useWindowData } from '../../../ui';
import { textInset } from '../../components/column';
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
  showSingleItemControls?: boolean;
}

/** Pictures to leaf through, as wide as the window wherever the text stands. */
export const GalleryContainer = (props: GalleryContainerProps) => {
  const { entries = [], isModal = false, onExpand, showSingleItemControls = false } = props;
  const styles = useGalleryStyle();
  const { width } = useWindowData();
  const carousel = useRef<CarouselHandle>(null);
  const [activeSlide, setActiveSlide] = useState(props.activeSlide ?? 0);
  const hideControls = !showSingleItemControls && entries.length <= 1;
  if (entries.length === 0) return null;

  return (
    <View style={isModal ? styles.modal : [styles.inline, { width, marginLeft: -textInset(width) }]}>
      {isModal && (
        <View style={styles.counter}>
          <Text style={styles.counterText}>{`${activeSlide + 1} / ${entries.length}`}</Text>
        </View>
      )}
      <Carousel
        canSwipe={!isModal}
        count={entries.length}
        firstItem={activeSlide}
        onSnapToItem={setActiveSlide}
        ref={carousel}
        renderItem={(index, isNear) => (
          <SingleGalleryItem
            {...{ activeSlide, entries, hideControls, index, isModal, isNear }}
            key={`${index} ${width}`}
            onExpand={onExpand && (() => onExpand(activeSlide))}
          />
        )}
        width={width}
      />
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
