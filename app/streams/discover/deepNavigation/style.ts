/*
 * Holds plain style values for a modal's list, header and site name, built on theme values.
 */
import { Themed, ThemeManager, useStyle } from '../../../ui';

const { Colors, FontSizes, FontStyles, Metrics } = Themed;

export const modal = {
  _halfScreen: Metrics.screenHeight,
  list: { marginTop: 20, paddingHorizontal: 20 },
  header: { marginTop: 20, flexShrink: 1 },
  siteName: { ...FontStyles.bold, fontSize: FontSizes.h3, color: Colors.textDark },
};
