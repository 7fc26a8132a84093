/*
 * Lays out a tick and a text side by side, with the look of both left to the caller.
 */
import { type ColorValue, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { Icons, ThemeManager, useStyle } from '../../ui';
import { Icon } from '../../ui/ui';

const STYLE = ThemeManager.defineComponent('TextWithCheckmark', {
  container: { flexDirection: 'row', alignItems: 'center', marginRight: 8 },
});

interface TextWithCheckMarkProps {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Size and colour of the tick are required, as the row sets no default for them; only the text
   * may go without a style.
   */
  iconSize: number;
  iconColor: ColorValue;
}

/** A line behind a tick. */
export const TextWithCheckMark = ({ text, textStyle, iconSize, iconColor }: TextWithCheckMarkProps) => (
  <View style={useStyle(STYLE).container}>
    <Icon color={iconColor} name={Icons.check} size={iconSize} />
    <Text style={textStyle}>{text}</Text>
  </View>
);
