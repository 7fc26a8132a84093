/*
 * Draws one slide: the picture, and in the text a caption below it. The box of the picture keeps a
 * minimum height even while it is empty, so distant slides can leave their picture out and still
 * hold their place in the row.
 */
import { Text, View } from 'react-native';
import { useSelector } from '../../../core';
import { selectPinchZoomState, useWindowData } from '../../../ui';
import { ImageComponent } from '../../../ui/ui';
import { textInset } from '../../components/column';
import { useGalleryStyle } from './style';

/** One slide. */
export interface GalleryEntry {
  /**
   * Also read out as the picture's label. An empty one draws no line.
   */
  caption: string;
  /** The picture's address. */
  image: string;
  photographer: string;
}

const SingleGalleryItemCaption = ({ caption, photographer }: Omit<GalleryEntry, 'image'>) => {
  const styles = useGalleryStyle();
  // The slide is as wide as the window, so this inset brings the words back in line with the
  // article's text.
  const paddingHorizontal = textInset(useWindowData().width);
  return (
    <View style={[styles.caption, { paddingHorizontal }]}>
      {caption !== '' && <Text style={styles.captionText}>{caption}</Text>}
      {photographer !== '' && <Text style={styles.credit}>{photographer}</Text>}
    </View>
  );
};

interface SingleGalleryItemProps extends GalleryEntry {
  /** This slide is shown, or is next to the shown one. All others load their pictures later. */
  isNear: boolean;
  /**
   * Allows zooming and leaves out the caption.
   */
  isModal: boolean;
  /** Counts for the hint that pictures can be zoomed. */
  isExpanded: boolean;
}

export const SingleGalleryItem = (props: SingleGalleryItemProps) => {
  const { image, caption, photographer, isNear, isModal, isExpanded } = props;
  const styles = useGalleryStyle();
  const { width } = useWindowData();
  // The scale is shared by all slides, which is why the gallery resets it when another one is
  // shown.
  const isZoomed = useSelector((state) => selectPinchZoomState(state).imageScale > 1);
  // At a width of 390 the picture's box is at least 260 points high. Only a zoomed picture in the
  // modal is stretched to the full size.
  return (
    <View style={!isModal && styles.slide}>
      <View style={[styles.picture, { minHeight: (width * 2) / 3 }]}>
        {image !== '' && isNear && (
          <ImageComponent
            accessibilityLabel={caption}
            calculateHeight
            isExpanded={isExpanded}
            resizeMode="contain"
            shouldZoom={isModal}
            source={image}
            style={isModal && isZoomed && styles.fullSize}
            width={width}
          />
        )}
      </View>
      {!isModal && <SingleGalleryItemCaption caption={caption} photographer={photographer} />}
    </View>
  );
};
