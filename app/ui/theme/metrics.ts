/*
 * Shared distances and sizes, some of them chosen by platform. The window is measured once, when
 * the module loads, so a later rotation or resize changes nothing here.
 */
import { Dimensions } from 'react-native';
import { device } from '../../../platform/device';

/**
 * The shorter side becomes screenWidth: 800 by 400 and 400 by 800 both give 400.
 */
const { width, height } = Dimensions.get('window');
const isAndroid = device.os === 'android';

export const Metrics = {
  navBarIcon: 22,
  marginHorizontal: 10,
  marginVertical: 10,
  section: 25,
  baseMargin: 10,
  materialMargin: 8,
  doubleBaseMargin: 20,
  smallMargin: 5,
  horizontalLineHeight: 1,
  dialogHorizontalMargin: 48,
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
  navBarHeight: isAndroid ? 56 : 64,
  navBarButtonPadding: isAndroid ? 8 : 4,
  androidNavDrawerMargin: isAndroid ? 72 : 0,
  androidNavDrawerMarginSearch: isAndroid ? -14 : 30,
  buttonRadius: 4,
  icons: { tiny: 15, small: 20, medium: 30, large: 45, xl: 60 },
  images: { small: 20, medium: 40, large: 60, logo: 300 },
};
