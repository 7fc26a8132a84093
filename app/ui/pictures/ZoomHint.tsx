/*
 * Lays a drawing and a line of words over a picture, in a container of the height that the caller
 * gives. It takes no touches, so the pinch it asks for reaches the picture beneath.
 */
import { Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTranslation } from '../../i18n';
import { useWindowData } from './useWindowData';
import { useZoomStyle } from './zoomStyle';

/** Two fingertips moving apart, over the picture that can be zoomed. */
export const ZoomHint = ({ height }: { height: number }) => {
  const styles = useZoomStyle();
  const { t } = useTranslation('article');
  // The drawing follows the window, not the picture: a window of 400 by 800 gives it 160 by 160.
  // In other proportions the square view box keeps its shape, and the shorter side decides.
  const window = useWindowData();
  return (
    <View pointerEvents="none" style={[styles.elevationShadowStyle, styles.indicatorContainer, { height }]}>
      <Svg height={window.height * 0.2} viewBox="0 0 96 96" width={window.width * 0.4}>
        <Circle cx={36} cy={60} fill="none" r={9} stroke="white" strokeWidth={3} />
        <Circle cx={60} cy={36} fill="none" r={9} stroke="white" strokeWidth={3} />
        <Path
          d="M25 71 12 84M12 70v14h14M71 25 84 12M70 12h14v14"
          fill="none"
          stroke="white"
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={3}
        />
      </Svg>
      <View style={styles.instructionContainer}>
        <Text style={styles.instructionText}>{t('Pinch to zoom')}</Text>
      </View>
    </View>
  );
};
