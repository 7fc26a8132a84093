/*
 * Draws a round button that shows the state of one download and hands presses to `useOnPress`. Its
 * hooks all get the same edition and page, so look, label and press go by the same record. From
 * that state it decides whether to appear, which colours to take, whether to draw a progress ring
 * and which icon to show. It keeps no state of its own, so a change shows only once the hooks see
 * it in the store.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { type DownloadType, DownloadTypes, type EPubDetails } from '../types';
import {
  useDidEditionDownloadComplete,
  useGetDownloadProgress,
  useGetPageDownloadInstruction,
  useIsDownloadActive,
  useIsPageDownloadInactive,
} from './downloadState';
import { useOnPress } from './useOnPress';

const STYLE = ThemeManager.defineComponent('PSDownloadButton', {
  button: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  overCover: { position: 'absolute', right: 10, bottom: 10 },
});

interface RingProps {
  diameter: number;
  width: number;
  percent: number;
  color: string;
  /**
   * Colour of the full circle behind the progress. Without it no such circle is drawn.
   */
  track?: string;
}

/** Fills clockwise from the top. */
const Ring = ({ diameter, width, percent, color, track }: RingProps) => {
  // A stroke lies half inside and half outside its circle, so a diameter of 40 and a width of 3
  // need a radius of 18.5 for the outer edge to end at 20, the edge of the drawing.
  const circle = { cx: 20, cy: 20, r: (diameter - width) / 2, fill: 'none', strokeWidth: width };
  // About 116.2 for a radius of 18.5. At 25 per cent the dash is about 29.1 long, and the gap
  // after it is a full length, so the dash can't repeat.
  const length = 2 * Math.PI * circle.r;
  // A circle's stroke starts at three o'clock, hence the quarter turn back. At 0 no arc is drawn,
  // as round caps could leave a dot.
  return (
    <Svg height={40} style={[StyleSheet.absoluteFill, { transform: [{ rotate: '-90deg' }] }]} width={40}>
      {track ? <Circle {...circle} stroke={track} /> : null}
      {percent > 0 ? (
        <Circle {...circle} stroke={color} strokeDasharray={[(length * percent) / 100, length]} strokeLinecap="round" />
      ) : null}
    </Svg>
  );
};

interface PSDownloadButtonProps {
  epubDetails: EPubDetails;
  downloadType: DownloadType;
  /** Of a single page, from 0. */
  pageNumber?: number;
  /** Also once the edition is on the device. */
  alwaysVisible?: boolean;
  /** In place of the corner of a cover. */
  style?: StyleProp<ViewStyle>;
}

/** Downloads, stops or removes an edition or a page. */
export const PSDownloadButton = ({
  epubDetails,
  downloadType,
  pageNumber,
  alwaysVisible,
  style,
}: PSDownloadButtonProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('epubDownloads');
  const { editionId } = epubDetails;
  const isActive = useIsDownloadActive(editionId, pageNumber);
  const isEditionCompleted = useDidEditionDownloadComplete(editionId, pageNumber);
  // Hides the ring of a page at rest. An edition that halted at 40 per cent, with no page record
  // or page instruction, keeps its ring.
  const isPageInactive = useIsPageDownloadInactive(editionId, pageNumber);
  const wasPageChosen = useGetPageDownloadInstruction();
  const percent = useGetDownloadProgress(editionId, pageNumber);
  const onPress = useOnPress(downloadType, epubDetails, pageNumber);
  // Must stay below the hooks, since React needs them in the same order at each render.
  if (!alwaysVisible && isEditionCompleted && !wasPageChosen) return null;

  // A prompt has no fill and a thinner ring inside the button, with a track only while active. For
  // the other types the ring runs along the rim, and activity changes fill and glyph.
  const look =
    downloadType === DownloadTypes.prompt
      ? {
          background: 'transparent',
          glyph: colors.epubAccentAuxiliary1,
          ring: {
            diameter: 30,
            width: 2,
            color: colors.epubAccentAuxiliary1,
            track: isActive ? colors.epubAccentAuxiliary2 : undefined,
          },
        }
      : {
          background: isActive ? colors.epubAccentTertiary : colors.epubAccent,
          glyph: isActive ? colors.epubAccentSecondary : colors.epubAccentTertiary,
          ring: { diameter: 40, width: 3, color: colors.epubAccent },
        };
  const resting = alwaysVisible ? 'Remove download' : 'Download';
  return (
    <Touchable
      accessibilityLabel={`${t(isActive ? 'Stop download' : resting)}: ${epubDetails.publicationName}`}
      accessibilityRole="button"
      hitSlop={2}
      onPress={onPress}
      style={[styles.button, style ?? styles.overCover, { backgroundColor: look.background }]}
    >
      {isActive || (percent > 0 && !isPageInactive) ? <Ring {...look.ring} percent={percent} /> : null}
      <Icon color={look.glyph} name={isActive || alwaysVisible ? 'icon_close' : 'download'} size={18} />
    </Touchable>
  );
};
