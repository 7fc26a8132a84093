/*
 * Draws a picture in one of two ways. When the markup gives both sizes, their ratio fixes the
 * shape of the box; otherwise the room is measured first and the picture sets the height.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { ImageComponent } from '../../../ui/ui';
import { Element } from '../model/Element';
import type { HtmlStyleEntry } from '../style';

interface PictureProps {
  source: string;
  label?: string;
  style?: HtmlStyleEntry;
}

/** As wide as there is room, and as high as the picture then is. */
export const FittingImage = ({ source, label, style }: PictureProps) => {
  // Stays 0 until the first layout, so no picture is asked for before its width is known.
  const [width, setWidth] = useState(0);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={style}>
      {width > 0 && source !== '' && (
        <ImageComponent accessibilityLabel={label} calculateHeight key={width} source={source} width={width} />
      )}
    </View>
  );
};

/**
 * "640px" gives 640; a missing value or "auto" gives NaN and therefore 0, which counts as no size.
 */
const points = (value?: string) => Number.parseInt(value ?? '', 10) || 0;

export class Img extends Element {
  isContainerEl = false;

  toNativeEl(): ReactNode {
    const { src = '', alt } = this.attrs;
    const width = points(this.attrs.width);
    const height = points(this.attrs.height);
    if (!src || width <= 0 || height <= 0) {
      return <FittingImage key={this.id} label={alt} source={src} style={this.style} />;
    }
    // Never wider than the text it stands in.
    const size = { width, height: undefined, maxWidth: '100%', aspectRatio: width / height } as const;
    // A picture of 640 by 320 has the ratio 2, so in a text 300 points wide it is drawn 300 by
    // 150.
    return <ImageComponent accessibilityLabel={alt} key={this.id} source={src} style={size} />;
  }
}
