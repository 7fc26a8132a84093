import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FontStyles } from '../../ui';

interface FlagProps {
  word: string;
  color: string;
  background: string;
  /** The colour of a line around it. */
  outline?: string;
  /** Stands before the word. */
  icon?: ReactNode;
  opacity?: number;
  width?: number;
}

/** A badge whose left edge slopes as the name's Z does. It keeps its size when text grows. */
export const Flag = ({ word, color, background, outline, icon, opacity, width }: FlagProps) => (
  <View style={[styles.flag, { opacity, width }]}>
    <View
      style={[styles.slope, { backgroundColor: background }, !!outline && { borderWidth: 1, borderColor: outline }]}
    />
    {outline ? <View style={[styles.end, { backgroundColor: outline }]} /> : null}
    {icon}
    <Text allowFontScaling={false} numberOfLines={1} style={[styles.word, { color }]}>
      {word}
    </Text>
  </View>
);

const HEIGHT = 18;
const styles = StyleSheet.create({
  flag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    height: HEIGHT,
    paddingLeft: 13,
    paddingRight: 10,
    overflow: 'hidden',
    borderTopRightRadius: 2,
    borderBottomRightRadius: 2,
  },
  // Leans by half its height, so that the left edge is 9 in at the top; the right end is cut off by the flag.
  slope: { position: 'absolute', top: 0, bottom: 0, left: 4.5, right: -10, transform: [{ skewX: '-26.565deg' }] },
  end: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 1 },
  word: { ...FontStyles.bold, flexShrink: 1, fontSize: 10, lineHeight: HEIGHT, letterSpacing: 0.6 },
});
