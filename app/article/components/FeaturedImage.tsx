import { memo, useState } from 'react';
import { Platform, Pressable, View, type ViewProps } from 'react-native';
import type { ArticleImage } from '../../framework';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle, useTheme, useWindowData } from '../../ui';
import { Icon, ImageComponent } from '../../ui/ui';
import { Caption, type CaptionEntry } from './Caption';
import { ImageExpandZoom } from './ImageExpandZoom';

/** Smaller pictures would be blown up. */
const SMALLEST_SIDE = 200;

/** In the browser a screen reader passes over what stands inside an image, here a button and the caption. */
const ROLE = Platform.select<ViewProps>({ web: { role: 'figure' }, default: { accessibilityRole: 'image' } });

const STYLE = ThemeManager.defineComponent('ArticleComponents.FeaturedImage', {
  container: { alignItems: 'center', marginBottom: 8 },
  expand: {
    position: 'absolute',
    top: 0,
    right: 0,
    margin: 12,
    padding: 10,
    borderRadius: 4,
    backgroundColor: Themed.Colors.floatingButtonBackground,
  },
});

const isFeatured = ({ rank, position, url, width = 0, height = 0 }: ArticleImage) =>
  rank === 1 && position === 1 && Boolean(url) && width > SMALLEST_SIDE && height > SMALLEST_SIDE;

interface FeaturedImageProps {
  images?: ArticleImage[];
  caption?: CaptionEntry[] | null;
}

/** The picture at the head of an article, as wide as the screen. */
export const FeaturedImage = memo(({ images, caption }: FeaturedImageProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  const { width } = useWindowData();
  const [isExpanded, setIsExpanded] = useState(false);
  const image = images?.find(isFeatured);
  if (!image?.url || !image.width || !image.height) return null;
  const height = (width * image.height) / image.width;
  return (
    <View {...ROLE} style={styles.container}>
      <View>
        {/* A picture keeps its first size, so for another width it gets another key and is drawn anew. */}
        <ImageComponent
          accessibilityLabel={image.caption}
          height={height}
          key={width}
          resizeMode="contain"
          source={image.url}
          width={width}
        />
        <Pressable
          accessibilityLabel={t('Enlarge picture')}
          accessibilityRole="button"
          onPress={() => setIsExpanded(true)}
          style={styles.expand}
          testID="expandImage"
        >
          <Icon color={colors.onFloatingButton} name={Icons.arrow_expand} size={20} style={{ lineHeight: 20 }} />
        </Pressable>
      </View>
      <Caption caption={caption} image={image} />
      <ImageExpandZoom hideModal={() => setIsExpanded(false)} image={image} visible={isExpanded} />
    </View>
  );
});
