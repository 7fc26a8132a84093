import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useFonts } from 'expo-font';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export type GeneralIconName = keyof typeof MaterialCommunityIcons.glyphMap;

export const hasGeneralIcon = (name: string): name is GeneralIconName =>
  Object.hasOwn(MaterialCommunityIcons.glyphMap, name);

interface GeneralIconProps {
  name: GeneralIconName;
  size: number;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** A pictogram of Material Design Icons. Their font has 1.3 MB and loads with the first; until then its place is kept. */
export const GeneralIcon = ({ name, size, color, style }: GeneralIconProps) => {
  const [isLoaded] = useFonts(MaterialCommunityIcons.font);
  return (
    <View aria-hidden style={[{ width: size, height: size }, style]}>
      {isLoaded ? <MaterialCommunityIcons color={color} name={name} size={size} /> : null}
    </View>
  );
};
