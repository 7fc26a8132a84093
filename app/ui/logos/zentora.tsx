/*
 * Draws the house's wordmarks and Z marks, a second brand's wordmark and a card brand's circles.
 * Each goes through `drawing`, which hands the `color` prop, or else the default ink, to the
 * callback. Shapes with a literal or brand colour ignore it, so a recoloured logo keeps its
 * accents.
 */
import { Circle, G, Path, Polygon, Rect } from 'react-native-svg';
import { colors } from '../theme/zentora';
import { drawing } from './drawing';
import { entora, plenvo } from './lettering';
import { Z } from './z';

const { BrandRed, BrandBlue, BrandWhite } = colors;
const INK = '#212121';

// The Z, cut level through the middle.
const upperZ = '2.8,2.8 22,2.8 22,8.2 16.8,12.8 6.4,12.8 11.4,8.4 0,8.4';
/**
 * Both halves take their outer corners from `Z`, so a change there must be made here too. The cut
 * runs from y 12.8 to 13.9, and its ends lie on the slopes: on the right edge, x is 16.8 at the
 * upper cut and 15.6 at the lower.
 */
const lowerZ = '5.2,13.9 15.6,13.9 10.6,18.3 22,18.3 19.2,23.9 0,23.9 0,18.5';

const twoColourZ = (
  <>
    <Polygon points={upperZ} fill={BrandBlue} />
    <Polygon points={lowerZ} fill={BrandRed} />
  </>
);

/**
 * The viewBox comes from this size, so paths keep these units at whatever width is shown.
 */
const NAME = { width: 110, height: 26 };

export const ZentoraLogo = drawing(NAME, INK, (ink) => (
  <>
    <Polygon points={Z} fill={BrandRed} />
    <Path d={entora} fill={ink} />
  </>
));

/** For dark ground. */
export const ZentoraLogoWhite = drawing(NAME, BrandWhite, (ink) => (
  <>
    <Polygon points={Z} fill={ink} />
    <Path d={entora} fill={ink} />
  </>
));

export const ZentoraAltLogo = drawing(NAME, INK, (ink) => (
  <>
    {twoColourZ}
    <Path d={entora} fill={ink} />
  </>
));

/** The name and a ballot's cross. */
export const ZentoraElectionsLogo = drawing({ width: 144, height: 26 }, INK, (ink) => (
  <>
    <Polygon points={Z} fill={BrandRed} />
    <Path d={entora} fill={ink} />
    <Polygon points="126,2.8 142,2.8 142,23.9 115.5,23.9" fill={BrandBlue} />
    <Path d="M126.5 9.2l8.4 8.4M134.9 9.2l-8.4 8.4" stroke={BrandWhite} strokeWidth={2.8} />
  </>
));

/**
 * Scaled, the Z's 22 units fill the width of 42, and the shift leaves nearly 2.9 above and below.
 * The callback takes no ink, so `color` has no effect.
 */
export const ZentoraMark = drawing({ width: 42, height: 46 }, INK, () => (
  <G transform="translate(0 -2.5) scale(1.909)">{twoColourZ}</G>
));

/**
 * The Z becomes 22 × 0.69 = 15.2 wide, which leaves 4.4 at either side. `color` changes the Z, not
 * the tile.
 */
export const ZentoraSmallMark = drawing({ width: 24, height: 24 }, BrandWhite, (ink) => (
  <>
    <Rect width={24} height={24} rx={4} fill={BrandRed} />
    <G transform="translate(4.4 3.1) scale(0.69)">
      <Polygon points={Z} fill={ink} />
    </G>
  </>
));

export const PlenvoLogo = drawing({ width: 98, height: 29 }, INK, (ink) => (
  <>
    <Path d={plenvo} fill={ink} />
    <Polygon points="92.2,3.5 97.5,3.5 95,8.5 89.7,8.5" fill={BrandRed} />
  </>
));

/**
 * The circles' centres are 12 apart, so they cross at x 20, about 9.2 above and below the middle.
 * The last path fills that overlap and must stay on top. `color` has no effect.
 */
export const MasterCardMark = drawing({ width: 40, height: 26 }, INK, () => (
  <>
    <Circle cx={14} cy={13} r={11} fill="#eb001b" />
    <Circle cx={26} cy={13} r={11} fill="#f79e1b" />
    <Path d="M20 3.8a11 11 0 0 1 0 18.4a11 11 0 0 1 0-18.4z" fill="#ff5f00" />
  </>
));
