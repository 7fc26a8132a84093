/*
 * Builds the logos of publications, local newspapers, classified sites and one card brand as SVG
 * components. Three helpers feed `drawing`: one fills a single lettered path, the other two set
 * live text with `lines` over a coloured shape. The finished records are spread into `siteLogos`,
 * where a later record replaces an equal key of an earlier one, so keys must differ across all of
 * them.
 */
import { Path, Polygon, Rect, Text } from 'react-native-svg';
import { fontStyles } from '../theme/fonts';
import { colors } from '../theme/zentora';
import { drawing } from './drawing';
import { brisel, merrowin, ravelport, tolvane, visa } from './lettering';

/** `above`: how far the letters reach over the line from which they were drawn. */
const lettered = (width: number, height: number, path: string, color: string, above = 0) =>
  drawing({ width, height }, color, (ink) => <Path d={path} fill={ink} transform={`translate(0 ${above})`} />);

/** Each in the colour that its own ground asks for. */
export const publicationLogos = {
  ravelport: lettered(118, 27, ravelport, '#FFFFFF'),
  brisel: lettered(72, 24, brisel, '#FFFFFF'),
  merrowin: lettered(122, 17, merrowin, '#0f5c46'),
  tolvane: lettered(107, 26, tolvane, '#8a3d14', 3),
};

/**
 * Drawn without a shift, since `above` stays 0. A `color` prop replaces the blue.
 */
export const VisaMark = lettered(39, 16, visa, '#1434cb');

/**
 * Centres one line of bold text: x 35.5 is half of 71, the width of both drawings that use it, so
 * another width needs another x. `y` is the baseline, not the top.
 */
const lines = (text: string, size: number, y: number, ink: string, spacing = 0) => (
  <Text {...fontStyles.bold} fontSize={size} letterSpacing={spacing} fill={ink} textAnchor="middle" x={35.5} y={y}>
    {text}
  </Text>
);

/** A town's newspaper: the town, and below it the paper's own word in a sloped flag. */
const newspaper = (town: string, word: string, color: string) =>
  drawing({ width: 71, height: 38 }, '#212121', (ink) => (
    <>
      {lines(town, Math.min(13, 124 / town.length), 14, ink)}
      <Polygon points="11,21 67,21 60,36 4,36" fill={color} />
      {lines(word.toUpperCase(), 8, 31.4, '#FFFFFF', 0.8)}
    </>
  ));

/**
 * Grounds for the bands and pills below, read once when the module loads.
 */
const [red, blue, green, brown, slate] = [colors.BrandRed, colors.BrandBlue, '#0f5c46', '#8a3d14', '#3f5d87'];

/**
 * Town names shrink with their length: 124 / 14 letters gives Rooiklipspruit about 8.9, while
 * names of up to nine letters stop at 13. A `color` prop recolours only the town; the band and its
 * white word stay.
 */
export const newspaperLogos = {
  saldervleicourier: newspaper('Saldervlei', 'Courier', blue),
  oudehoekgazette: newspaper('Oudehoek', 'Gazette', green),
  steenkopstar: newspaper('Steenkop', 'Star', red),
  kleinriviernuus: newspaper('Kleinrivier', 'Nuus', slate),
  doornspruitexpress: newspaper('Doornspruit', 'Express', brown),
  onderdrifbode: newspaper('Onderdrif', 'Bode', blue),
  vinkelbergherald: newspaper('Vinkelberg', 'Herald', green),
  skulpkraaltyd: newspaper('Skulpkraal', 'Tyd', red),
  seekatbaaiecho: newspaper('Seekatbaai', 'Echo', slate),
  langvlerkmail: newspaper('Langvlerk', 'Mail', brown),
  agterkranspos: newspaper('Agterkrans', 'Pos', red),
  mopanedriftvoice: newspaper('Mopanedrift', 'Voice', blue),
  rietkuilsdrifbeacon: newspaper('Rietkuilsdrif', 'Beacon', green),
  ysterhoogterecord: newspaper('Ysterhoogte', 'Record', brown),
  rooiklipspruitnuus: newspaper('Rooiklipspruit', 'Nuus', slate),
  witdoringtimes: newspaper('Witdoring', 'Times', blue),
  tierkoptribune: newspaper('Tierkop', 'Tribune', red),
  soutpanspruitpos: newspaper('Soutpanspruit', 'Pos', green),
  blinkstrandweekly: newspaper('Blinkstrand', 'Weekly', slate),
  kanariefonteinstem: newspaper('Kanariefontein', 'Stem', brown),
};

/**
 * A radius of 12 is half the height, so the ends are full half circles. The `color` here is the
 * ground; the `color` prop of the finished logo changes the word. The size stays 13 whatever the
 * word's length.
 */
const classifieds = (word: string, color: string) =>
  drawing({ width: 71, height: 24 }, '#FFFFFF', (ink) => (
    <>
      <Rect x={0} y={0} width={71} height={24} rx={12} fill={color} />
      {lines(word, 13, 16.6, ink)}
    </>
  ));

export const partnerLogos = {
  jobs: classifieds('Jobs', blue),
  property: classifieds('Property', green),
  vehicles: classifieds('Vehicles', brown),
};
