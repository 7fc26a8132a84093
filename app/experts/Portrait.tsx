/*
 * Draws a round picture by clipping a square box with a radius of half its size; the placeholder
 * colour fills the disc wherever no picture covers it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '../ui';
import { ImageComponent } from '../ui/ui';

interface PortraitProps {
  /** Without one it is a plain disc. */
  url: string;
  size: number;
  /**
   * Applied last to the outer box, so it overrides the defaults there.
   */
  style?: StyleProp<ViewStyle>;
}

export const Portrait = ({ url, size, style }: PortraitProps) => {
  const backgroundColor = useTheme().colors.discoverExpertTilePlaceholder;
  const box = { width: size, height: size };
  return (
    <View aria-hidden style={[box, { borderRadius: size / 2, overflow: 'hidden', backgroundColor }, style]}>
      {url ? <ImageComponent {...box} resizeMode="cover" source={url} style={box} /> : null}
    </View>
  );
};
