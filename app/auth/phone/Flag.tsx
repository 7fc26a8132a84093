import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { SvgPicture } from '../../ui/ui';

const WIDTH = 24;
const HEIGHT = 16;

const STYLE = ThemeManager.defineComponent('CountryFlag', {
  frame: {
    borderRadius: 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Themed.Colors.disabled,
    overflow: 'hidden',
  },
  place: { width: WIDTH, height: HEIGHT },
});

/** Keeps its place while the drawing is on its way, and lets a list of many show its names first. */
export const Flag = ({ xml }: { xml?: string }) => {
  const styles = useStyle(STYLE);
  const drawn = useDeferredValue(xml, '');
  return (
    <View aria-hidden style={styles.frame}>
      {drawn ? <SvgPicture height={HEIGHT} width={WIDTH} xml={drawn} /> : <View style={styles.place} />}
    </View>
  );
};
