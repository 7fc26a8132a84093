import { setOpacity } from '../theme/colors';

/** By perceived brightness, so that a status bar's signs can stand out from it. */
export const isDark = (color: string) => {
  const [red = 0, green = 0, blue = 0] = setOpacity(color, 1).match(/\d+/g)?.map(Number) ?? [];
  return (red * 299 + green * 587 + blue * 114) / 1000 < 128;
};
