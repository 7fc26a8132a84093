import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FontStyles } from '../../ui';

interface FlagProps {
  word: string;
  color: string;
  background: string;
  /** Stands before the word. */
  icon?: ReactNode;
  opacity?: number;
  width?: number;
}

/** A badge whose left edge slopes as the name's Z does. It keeps its size when text grows. */
export const Flag = ({ word, color, background, icon, opacity, width }: FlagProps) => (
  <View style={[styles.flag, { opacity, width }]}>
    <View style={[styles.slope, { borderBottomColor: background }]} />
    <View style={[styles.field, { backgroundColor: background }]}>
      {icon}
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.word, { color }]}>
        {word}
      </Text>
    </View>
  </View>
);

const HEIGHT = 18;
const styles = StyleSheet.create({
  flag: { flexDirection: 'row', height: HEIGHT, alignSelf: 'flex-start' },
  slope: {
    width: 0,
    height: 0,
    borderBottomWidth: HEIGHT,
    borderLeftWidth: 9,
    borderLeftColor: 'transparent',
  },
  field: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    // Covers the hairline that two edges on half a pixel would leave between them.
    marginLeft: -0.5,
    paddingLeft: 4.5,
    paddingRight: 10,
    borderTopRightRadius: 2,
    borderBottomRightRadius: 2,
  },
  word: { ...FontStyles.bold, fontSize: 10, lineHeight: HEIGHT, letterSpacing: 0.6 },
});
