import { Dimensions } from 'react-native';

export type Orientation = 'PORTRAIT' | 'LANDSCAPE';

/** Of the app's window, on phones and in the browser: half of a tablet that lies sideways stands upright. */
export const getOrientation = (): Orientation => {
  const { width, height } = Dimensions.get('window');
  return width > height ? 'LANDSCAPE' : 'PORTRAIT';
};

/** Tells of turns only, not of every change of size. Gives the function that ends it. */
export const onOrientationChange = (tell: (orientation: Orientation) => void) => {
  let last = getOrientation();
  const listening = Dimensions.addEventListener('change', () => {
    if (getOrientation() === last) return;
    last = getOrientation();
    tell(last);
  });
  return () => listening.remove();
};
