// What the lists of downloads and of bookmarks have in common.
import type { ReactElement, ReactNode } from 'react';
import { FlatList, Image, View } from 'react-native';
import { rowColumn, Themed, ThemeManager, useStyle } from '../ui';
import { TrackedTouchable, type TrackedTouchableProps } from '../ui/ui';
import { downloadThumbnailSize } from './types';

/**
 * The thumbnail box takes its size from the same constant as the image, so the words start at the
 * same place whether a picture, a placeholder or nothing is shown.
 */
const STYLE = ThemeManager.defineComponent('DownloadsListing', {
  list: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
  separator: { height: 1, backgroundColor: Themed.Colors.epubDownloadSeparatorLine },
  row: { flexDirection: 'row', alignItems: 'center', paddingEnd: 16 },
  pressed: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingStart: 32 },
  thumbnail: { ...downloadThumbnailSize, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, marginStart: 16, marginEnd: 4 },
});

const Separator = () => <View style={useStyle(STYLE).separator} />;

/**
 * What a list must supply for its kind of item. The keys have to be unique within the list, as
 * React tells the rows apart by them.
 */
interface RowsProps<Item> {
  items: Item[];
  keyOf: (item: Item) => string;
  draw: (item: Item) => ReactElement;
}

/**
 * The comma in <Item,> keeps the TSX parser from reading the type parameter as a JSX tag. FlatList
 * puts separators between rows but not before the first or after the last, and an empty array
 * draws just the background.
 */
export const Rows = <Item,>({ items, keyOf, draw }: RowsProps<Item>) => (
  <FlatList
    contentContainerStyle={rowColumn}
    data={items}
    ItemSeparatorComponent={Separator}
    keyExtractor={keyOf}
    removeClippedSubviews
    renderItem={({ item }) => draw(item)}
    style={useStyle(STYLE).list}
  />
);

interface RowProps extends TrackedTouchableProps {
  thumbnail?: string;
  /** Stands where there is no thumbnail. */
  placeholder?: ReactNode;
  /** A button of its own, at the end. */
  accessory: ReactNode;
}

/**
 * The remaining props go to the touchable, but style is set after the spread, so a style from the
 * caller has no effect. The accessory is a sibling of the touchable, not a child, so pressing it
 * doesn't press the row.
 */
export const Row = ({ thumbnail, placeholder, accessory, children, ...press }: RowProps) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.row}>
      <TrackedTouchable {...press} style={styles.pressed}>
        <View style={styles.thumbnail}>
          {thumbnail ? (
            <Image resizeMode="contain" source={{ uri: thumbnail }} style={downloadThumbnailSize} />
          ) : (
            placeholder
          )}
        </View>
        <View style={styles.words}>{children}</View>
      </TrackedTouchable>
      {accessory}
    </View>
  );
};
