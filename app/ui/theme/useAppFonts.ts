import { HankenGrotesk_400Regular } from '@expo-google-fonts/hanken-grotesk/400Regular';
import { HankenGrotesk_400Regular_Italic } from '@expo-google-fonts/hanken-grotesk/400Regular_Italic';
import { HankenGrotesk_700Bold } from '@expo-google-fonts/hanken-grotesk/700Bold';
import { HankenGrotesk_700Bold_Italic } from '@expo-google-fonts/hanken-grotesk/700Bold_Italic';
import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';
import { fonts } from '../../../platform/fonts';
import { iconFonts } from '../icons/fonts';
import { type FontStyle, fontStyles } from './fonts';

const face = ({ fontFamily, fontWeight, fontStyle }: FontStyle, file: number) => ({
  family: fontFamily,
  weight: fontWeight,
  style: fontStyle,
  file,
});

const faces = [
  face(fontStyles.regular, HankenGrotesk_400Regular),
  face(fontStyles.regularItalics, HankenGrotesk_400Regular_Italic),
  face(fontStyles.bold, HankenGrotesk_700Bold),
  face(fontStyles.boldItalics, HankenGrotesk_700Bold_Italic),
];

/** True when the app can be drawn: its fonts are there, or can't be had. */
export const useAppFonts = () => {
  const [areSettled, setAreSettled] = useState(false);
  useEffect(() => {
    // Each pictogram waits for its font by itself. Asked for now, it is there before the first of them is drawn.
    loadAsync({ 'korvane-icons': iconFonts['korvane-icons'] }).catch((error) => console.warn('no pictograms', error));
    fonts
      .load(faces)
      .catch((error) => console.warn('text keeps the system font', error))
      .finally(() => setAreSettled(true));
  }, []);
  return areSettled;
};
