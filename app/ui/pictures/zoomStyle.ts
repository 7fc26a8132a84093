/*
 * Registers the themed sheet for a zoomable picture and its hint overlay, and hands it to
 * components through a hook. The definition is stored once, when the module loads; its colour
 * tokens turn into values when a theme first asks for the sheet.
 */
import { device } from '../../../platform/device';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('KvImageZoom', {
  imageZoom: { top: '5%', paddingBottom: '5%', overflow: 'visible' },
  fastImage: { overflow: 'visible', alignItems: 'center', flex: 1 },
  indicatorContainer: {
    padding: 16,
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: '100%',
    position: 'absolute',
    zIndex: 10,
  },
  instructionContainer: { borderRadius: 8, padding: 4, alignItems: 'center', justifyContent: 'center' },
  instructionText: {
    ...FontStyles.bold,
    fontSize: 15,
    color: Colors.primaryLight,
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 2,
  },
  elevationShadowStyle:
    device.os === 'android'
      ? { elevation: 5 }
      : { shadowColor: Colors.shadowLight, shadowOffset: { width: 0, height: 2 }, shadowOpacity: 0.3, shadowRadius: 4 },
});

/**
 * Reads the theme's name from context, so the rules of hooks apply to its callers.
 */
export const useZoomStyle = () => useStyle(STYLE);
