/*
 * Draws an image at a given size, with rounded corners and a thin frame on top.
 */
import { View } from 'react-native';
import { ThemeManager, useStyle } from '../../ui';
import { ImageComponent } from '../../ui/ui';

/**
 * Clipping gives the image the same corners as the frame, whose colour ends in the alpha 40, a
 * quarter opaque.
 */
const STYLE = ThemeManager.defineComponent('FormulaOne.Flag', {
  flag: { borderRadius: 2, overflow: 'hidden' },
  frame: { position: 'absolute', inset: 0, borderRadius: 2, borderWidth: 0.5, borderColor: '#21212140' },
});

/** A driver's nation. The frame keeps a white flag from vanishing. */
export const Flag = ({ source, width, height }: { source: string; width: number; height: number }) => {
  const styles = useStyle(STYLE);
  // The frame follows the image so that it is painted over it.
  return (
    <View style={[styles.flag, { width, height }]}>
      <ImageComponent height={height} resizeMode="cover" source={source} width={width} />
      <View style={styles.frame} />
    </View>
  );
};
