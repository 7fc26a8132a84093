import { StyleSheet, Text, View } from 'react-native';
import { MOST_GROWTH, withoutRing } from '../../ui';
import { TextField, type TextFieldProps } from '../../ui/ui';

const styles = StyleSheet.create({
  box: { flexShrink: 1, overflow: 'hidden' },
  measure: { opacity: 0 },
  field: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', padding: 0, textAlignVertical: 'top' },
});

/**
 * Grows with its text up to `maxHeight`, then scrolls. A browser's field does neither grow nor shrink by itself: an
 * unseen copy of the text gives it its height.
 */
export const GrowingField = ({ style, maxHeight, ...field }: TextFieldProps & { maxHeight: number }) => (
  <View style={[styles.box, { maxHeight }]}>
    <Text aria-hidden maxFontSizeMultiplier={MOST_GROWTH} style={[style, styles.measure]}>
      {/* A last line that is empty counts too. */}
      {`${field.value}\u200b`}
    </Text>
    <TextField {...field} multiline style={[style, styles.field, withoutRing]} underlineColorAndroid="transparent" />
  </View>
);
