import { useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useDispatch, useSelector } from '../../../core';
import { useTranslation } from '../../../i18n';
import { Icons, PinchZoomActions, selectPinchZoomState, useTheme, useWindowData } from '../../../ui';
import { Icon, ImageComponent } from '../../../ui/ui';
import { textInset } from '../../components/column';
import { useGalleryStyle } from './style';

/** One slide. */
export interface GalleryEntry {
  caption: string;
  /** The picture's address. */
  image: string;
  photographer: string;
}

const SingleGalleryItemCaption = ({ caption, photographer }: Omit<GalleryEntry, 'image'>) => {
  const styles = useGalleryStyle();
  return (
    <>
      {caption !== '' && <Text style={styles.captionText}>{caption}</Text>}
      {photographer !== '' && <Text style={styles.credit}>{photographer}</Text>}
    </>
  );
};

const GalleryPagination = ({ activeSlide, total }: { activeSlide: number; total: number }) => {
  const styles = useGalleryStyle();
  return (
    <View style={styles.badge}>
      <Text style={styles.badgeText}>{`${activeSlide + 1} / ${total}`}</Text>
    </View>
  );
};

interface SingleGalleryItemProps {
  entries: GalleryEntry[];
  index: number;
  activeSlide: number;
  /** Shown or next to it: others wait with their pictures. */
  isNear: boolean;
  isModal: boolean;
  hideControls: boolean;
  onExpand?: () => void;
}

export const SingleGalleryItem = (props: SingleGalleryItemProps) => {
  const { entries, index, activeSlide, isNear, isModal, hideControls, onExpand } = props;
  const styles = useGalleryStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  const { width } = useWindowData();
  const dispatch = useDispatch();
  const imageScale = useSelector((state) => selectPinchZoomState(state).imageScale);
  const { image = '', caption = '', photographer = '' } = entries[index] ?? {};

  // The stored scale brings every picture back to its own size.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another slide is the signal.
  useEffect(() => {
    dispatch(PinchZoomActions.setImageScale(1));
  }, [activeSlide]);

  return (
    <View style={!isModal && styles.slide}>
      <View style={[styles.picture, { minHeight: (width * 2) / 3 }]}>
        {image !== '' && isNear && (
          <ImageComponent
            accessibilityLabel={caption}
            calculateHeight
            isExpanded={isModal && activeSlide === 0}
            resizeMode="contain"
            shouldZoom={isModal}
            source={image}
            style={isModal && imageScale > 1 && styles.fullSize}
            width={width}
          />
        )}
        {onExpand && !hideControls && <GalleryPagination activeSlide={activeSlide} total={entries.length} />}
        {onExpand && (
          <Pressable
            accessibilityLabel={t('Enlarge picture')}
            accessibilityRole="button"
            hitSlop={4}
            onPress={onExpand}
            style={[styles.expand, styles.centred]}
          >
            <Icon color={colors.onFloatingButton} name={Icons.arrow_expand} size={20} />
          </Pressable>
        )}
      </View>
      {!isModal && (
        <View style={[styles.caption, { paddingHorizontal: textInset(width) }]}>
          <SingleGalleryItemCaption caption={caption} photographer={photographer} />
        </View>
      )}
    </View>
  );
};
