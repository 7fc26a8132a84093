/*
 * Draws one tile of the discover grid: a box with an optional badge, picture and words, and in its
 * corner the button for the sections below. ImageTextTile settles size, contrast and picture first
 * and then lays out the parts, leaving out those without a value. The corner button stands beside
 * the touchable and not inside it, so that it has a press and tracking of its own. Fitted scales
 * the app's own drawings to the tile.
 */
import { useMemo } from 'react';
import { Text, View } from 'react-native';
import type { Drawing } from '../../core/config';
import { createIdFromPrefix, discoverTestIds, isDark, Themed, ThemeManager, useStyle } from '../../ui';
import { ImageComponent, TrackedTouchable } from '../../ui/ui';
import { ForSubscribers } from '../cards/badges';
import { Ellipsis } from './Ellipsis';
import type { DiscoverSectionItemModel } from './layout';
import { Tag } from './Tag';
import type { Tracked } from './tileRules';

const { Colors, FontStyles } = Themed;

/**
 * Takes the place of the 95 by 95 in BASE_STYLE when an item's layout is 'rectangle'.
 */
const RECTANGLE = { width: 145, height: 85 };
export const TILE_MARGIN = 4;
/** A drawing keeps this far from the tile's edge. */
const AIR = 8;

const BASE_STYLE = ThemeManager.defineComponent('Discover.BaseTile', {
  frame: { margin: TILE_MARGIN },
  tile: {
    width: 95,
    height: 95,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    boxShadow: '0px 1px 2px #21212133',
  },
  badge: { position: 'absolute', top: -2, left: 0, right: 0 },
});

/**
 * Under a tag the picture box is 40 high with a margin of 10 above it, which adds up to the same
 * 50 as the box without a tag.
 */
const CONTENT_STYLE = ThemeManager.defineComponent('Discover.ImageTextTile', {
  imageBox: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  imageBoxUnderTag: { width: 40, height: 40, marginTop: 10 },
  image: { width: '100%', height: '100%' },
  caption: { ...FontStyles.bold, marginTop: 8, fontSize: 10, lineHeight: 14, textAlign: 'center' },
  title: { ...FontStyles.bold, fontSize: 14, lineHeight: 18, textAlign: 'center', textTransform: 'uppercase' },
  onLight: { color: Colors.textDark },
  onDark: { color: Colors.textLight },
});

/**
 * A drawing may carry its original size as a property of the component itself. One without it is
 * simply given the bounds as its width and height.
 */
type Sized = Drawing & { size?: { width: number; height: number } };

/** Smaller than it was drawn where the tile asks for it. */
const Fitted = ({ image: Image, width, height }: { image: Sized; width: number; height: number }) => {
  const { size } = Image;
  if (!size) return <Image height={height} width={width} />;
  // The 1 keeps a small drawing from growing, and a single factor for both sides keeps its
  // proportions. A drawing of 158 by 40 in a space of 79 by 79 gets min(1, 0.5, 1.975), which is
  // 0.5, and comes out at 79 by 20.
  const scale = Math.min(1, width / size.width, height / size.height);
  return <Image height={size.height * scale} width={size.width * scale} />;
};

interface ImageTextTileProps extends Tracked {
  item: DiscoverSectionItemModel;
  tileKey: string;
  /** Its words, or what a tile without any is called. */
  name: string;
  /**
   * Drawn only when the item has no imageUrl.
   */
  image?: Drawing;
  /**
   * Without it there is no corner button; the item's hideEllipsis takes the button away as well.
   */
  ellipsis?: Tracked;
}

export const ImageTextTile = (props: ImageTextTileProps) => {
  const { item, tileKey, name, image, ellipsis, press, analyticsName, analyticsParams } = props;
  const { tagText, text = '', color, backgroundColor, imageUrl, isSubscriberOnly } = item;
  const { frame, tile, badge } = useStyle(BASE_STYLE);
  const styles = useStyle(CONTENT_STYLE);
  // A tile without a background of its own counts as light, so its words are dark unless the item
  // gives them a color.
  const isOnDark = useMemo(() => (backgroundColor ? isDark(backgroundColor) : false), [backgroundColor]);
  // The square's size is read back from the style, so it is written down in one place. Plain
  // numbers are needed because the bounds of a drawing are worked out from them: 95 less 8 on
  // either side leaves 79.
  const size = item.layout === 'rectangle' ? RECTANGLE : { width: tile.width as number, height: tile.height as number };
  // Also decides how the words look: below a picture they are a caption of one line that shrinks
  // to fit, and without a picture a larger title that may wrap.
  const hasImage = Boolean(imageUrl || image);

  // The subscriber badge takes the place of the tag, though the tag's text stays in the spoken
  // label. The corner button goes by the color of the words if the item has one, and is white when
  // that is light; otherwise it is white on a dark background.
  return (
    <View style={frame}>
      <TrackedTouchable
        accessibilityLabel={`${tagText ?? ''} ${name}`.trim()}
        analyticsName={analyticsName}
        analyticsParams={analyticsParams}
        onPress={press}
        style={[tile, size, { backgroundColor }]}
        testID={createIdFromPrefix(discoverTestIds.TILE, tileKey)}
      >
        {isSubscriberOnly ? <ForSubscribers containerStyle={badge} svgWidth={size.width} /> : null}
        {tagText && !isSubscriberOnly ? <Tag text={tagText} /> : null}
        {hasImage ? (
          <View style={[styles.imageBox, tagText ? styles.imageBoxUnderTag : null]}>
            {imageUrl ? (
              <ImageComponent resizeMode="contain" source={imageUrl} style={styles.image} />
            ) : (
              image && <Fitted height={size.height - 2 * AIR} image={image} width={size.width - 2 * AIR} />
            )}
          </View>
        ) : null}
        {text ? (
          <Text
            adjustsFontSizeToFit={hasImage}
            allowFontScaling={false}
            numberOfLines={hasImage ? 1 : undefined}
            style={[
              hasImage ? styles.caption : styles.title,
              isOnDark ? styles.onDark : styles.onLight,
              color ? { color } : null,
              item.textStyle,
            ]}
            testID={createIdFromPrefix(discoverTestIds.TILE, text)}
          >
            {text}
          </Text>
        ) : null}
      </TrackedTouchable>
      {ellipsis && !item.hideEllipsis ? (
        <Ellipsis
          {...ellipsis}
          isWhite={color ? !isDark(color) : isOnDark}
          name={name}
          testID={createIdFromPrefix(discoverTestIds.TITLE_ELLIPSIS_, tileKey)}
        />
      ) : null}
    </View>
  );
};
