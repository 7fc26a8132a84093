/*
 * Draws a band in one of two forms: a row of labelled figures if the caller gives any, otherwise
 * the picture's own caption and photographer. Both need a picture with a url and share a side
 * inset worked out from the window's width.
 */
import { Text, View } from 'react-native';
import type { ArticleImage } from '../../framework';
import { Themed, ThemeManager, useStyle, useWindowData } from '../../ui';
import { textInset } from './column';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('FeaturedImage.caption', {
  container: { width: '100%', backgroundColor: Colors.backgroundCaptionOpaque },
  text: { ...FontStyles.regular, fontSize: 14, lineHeight: 19, color: Colors.textLight, marginVertical: 8 },
  credit: { ...FontStyles.bold, fontSize: 12, lineHeight: 16, color: Colors.textLight, marginBottom: 8 },
  row: { flexDirection: 'row', width: '100%', paddingVertical: 8, backgroundColor: Colors.backgroundCaptionOpaque },
  column: { flex: 1, alignItems: 'center' },
  separator: { borderRightWidth: 1, borderRightColor: Colors.textLight },
  label: { ...FontStyles.regular, fontSize: 14, lineHeight: 19, color: Colors.textLight },
  value: { ...FontStyles.bold, fontSize: 17, lineHeight: 24, color: Colors.textLight, textAlign: 'center' },
});

/** A figure about the article that stands in the caption's place. */
export interface CaptionEntry {
  /**
   * Label and value together make the React key, so no two entries in a list may share both.
   */
  label: string;
  value: number | string;
}

interface CaptionProps {
  image?: ArticleImage;
  caption?: CaptionEntry[] | null;
}

/** The dark band under the lead picture. */
export const Caption = ({ image, caption }: CaptionProps) => {
  const styles = useStyle(STYLE);
  const paddingHorizontal = textInset(useWindowData().width);
  // This comes first, so without a picture even given figures are not drawn.
  if (!image?.url) return null;
  // Null, undefined and an empty list all lead here. The caption's own margin keeps the credit off
  // the top edge; when there is no caption, the credit gets a top margin of 8 instead.
  if (!caption?.length) {
    return (
      <View style={[styles.container, { paddingHorizontal }]}>
        {image.caption ? <Text style={styles.text}>{image.caption}</Text> : null}
        {image.photographer ? (
          <Text style={[styles.credit, !image.caption && { marginTop: 8 }]}>{image.photographer}</Text>
        ) : null}
      </View>
    );
  }
  // A line follows each column but the last: of three entries, those at index 0 and 1 get one, and
  // a single entry gets none.
  return (
    <View style={[styles.row, { paddingHorizontal }]}>
      {caption.map(({ label, value }, index) => (
        <View key={`${label}${value}`} style={[styles.column, index < caption.length - 1 && styles.separator]}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
};
