import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useFonts } from 'expo-font';
import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = ComponentProps<typeof MaterialCommunityIcons>;

export type GeneralIconName = Props['name'];

export const hasGeneralIcon = (name: string): name is GeneralIconName =>
  Object.hasOwn(MaterialCommunityIcons.glyphMap, name);

/**
 * One pictogram of the general icon font, for what the app's own font lacks. The font has 1.3 MB and is fetched when the
 * first one is drawn; until it is there, or if it can't be had, the pictogram's place stays empty.
 */
export const GeneralIcon = (props: Props) => {
  const [isLoaded] = useFonts(MaterialCommunityIcons.font);
  if (isLoaded) return <MaterialCommunityIcons aria-hidden={!props.accessibilityLabel} {...props} />;
  return <View style={[{ width: props.size, height: props.size }, props.style as StyleProp<ViewStyle>]} />;
};
