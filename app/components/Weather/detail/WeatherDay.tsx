/*
 * Draws one forecast day in full: weekday, temperatures, picture and phrase, then two divided
 * sections with wind, rain, sun and moon. `halfOf` picks the day or night part of the forecast,
 * which supplies the picture, phrase, wind and rain. Temperatures and the rise and set times come
 * from the day as a whole and stay the same for both parts. The sections are passed down as plain
 * lists of icon and text, so the layout knows nothing of the weather itself.
 */
import { Text, View } from 'react-native';
import { device } from '../../../../platform/device';
import { useTranslation } from '../../../i18n';
import { setOpacity, ThemeManager, useStyle, useTheme } from '../../../ui';
import { GeneralIcon, type GeneralIconName } from '../../../ui/icons/general/ui';
import { Picture } from '../Picture';
import { dateText, halfOf, rounded, timeText } from '../readings';
import { column, light, lightBold } from '../style';
import type { DailyForecast } from '../types';
import { WeatherIcons } from '../WeatherIcons';

/**
 * The left column takes two thirds of the header and the right one a third. `minWidth: 0` with
 * `flexShrink` on the high temperature lets the large figure give way instead of pushing the
 * picture aside.
 */
const STYLE = ThemeManager.defineComponent('weatherDay', {
  container: { ...column, paddingHorizontal: 16, paddingTop: 28 },
  header: { flexDirection: 'row', alignItems: 'flex-end' },
  left: { flex: 2, minWidth: 0 },
  right: { flex: 1, alignItems: 'flex-end' },
  weekday: { ...lightBold, fontSize: 24, lineHeight: 32 },
  temperatures: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  high: { ...light, flexShrink: 1, fontSize: 84, lineHeight: 96 },
  low: { ...light, fontSize: 20 },
  picture: { width: 104, height: 104, marginRight: 6 },
  phrase: { ...light, marginTop: 6, fontSize: 20, lineHeight: 28 },
  heading: { ...lightBold, marginTop: 116, marginBottom: 12, fontSize: 17, lineHeight: 24 },
  divider: { height: 1, backgroundColor: setOpacity('#fff', 0.4) },
  section: { flexDirection: 'row', paddingVertical: 23 },
  half: { flex: 1, gap: 11 },
  halfHeading: { ...lightBold, fontSize: 12, lineHeight: 18, letterSpacing: 0.6, textTransform: 'uppercase' },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  itemText: { ...light, flex: 1, fontSize: 18, lineHeight: 24 },
});

/**
 * The text arrives ready to show, with units and translation already applied by WeatherDay.
 */
interface Item {
  iconName: GeneralIconName;
  text: string;
}

const Divider = () => <View style={useStyle(STYLE).divider} />;

/**
 * The icon name serves as the React key, so the items of one half must have different icons. Two
 * rows with the same icon would clash. This is why sunrise and sunset, or moonrise and moonset,
 * each use a separate one.
 */
const Half = ({ title, items }: { title: string; items: Item[] }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  return (
    <View style={styles.half}>
      <Text style={styles.halfHeading}>{title}</Text>
      {items.map(({ iconName, text }) => (
        <View key={iconName} style={styles.item}>
          <GeneralIcon color={colors.primaryLight} name={iconName} size={24} />
          <Text style={styles.itemText}>{text}</Text>
        </View>
      ))}
    </View>
  );
};

interface SectionProps {
  leftHeadingTitle: string;
  leftItems: Item[];
  rightHeadingTitle: string;
  rightItems: Item[];
}

/**
 * Both halves have `flex: 1`, so they share the width equally even when one has two rows and the
 * other has one.
 */
const WeatherDaySection = (props: SectionProps) => (
  <View style={useStyle(STYLE).section}>
    <Half items={props.leftItems} title={props.leftHeadingTitle} />
    <Half items={props.rightItems} title={props.rightHeadingTitle} />
  </View>
);

/**
 * Keeps the temperatures on a single line at a fixed size, as the high one is already 84 points
 * and would outgrow its column if scaled with the system font. Text that still doesn't fit ends in
 * an ellipsis on Android and is cut off elsewhere.
 */
const oneLine = {
  allowFontScaling: false,
  numberOfLines: 1,
  ellipsizeMode: device.os === 'android' ? 'tail' : 'clip',
} as const;

/**
 * `isNight` is handed in by the caller and not worked out from the date, so a coming day can be
 * shown by its night part too.
 */
export const WeatherDay = ({ weather, isNight }: { weather: DailyForecast; isNight: boolean }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('weather');
  // These values are put together as text below: a speed of 15, unit km/h and direction NW become
  // "15 km/h (NW)", and a probability of 40 becomes "40 %".
  const { iconNumber, phrase, windSpeed, windUnit, windDirection, rainProbability } = halfOf(weather, isNight);
  return (
    <View style={styles.container}>
      <View style={styles.header}>
        <View style={styles.left}>
          <Text style={styles.weekday}>{dateText(weather.date, 'dddd')}</Text>
          <View style={styles.temperatures}>
            <Text {...oneLine} style={styles.high}>{`${rounded(weather.maxTemp)}°`}</Text>
            <Text {...oneLine} style={styles.low}>{`${rounded(weather.minTemp)}°c`}</Text>
          </View>
        </View>
        <View style={styles.right}>
          <Picture source={WeatherIcons.getImage(iconNumber)} style={styles.picture} />
        </View>
      </View>
      <Text style={styles.phrase}>{phrase}</Text>
      <Text style={styles.heading}>{t('Weather Conditions')}</Text>
      <Divider />
      <WeatherDaySection
        leftHeadingTitle={t('WIND SPEED')}
        leftItems={[{ iconName: 'weather-windy', text: `${windSpeed} ${windUnit} (${windDirection})` }]}
        rightHeadingTitle={t('CHANCE OF RAIN')}
        rightItems={[{ iconName: 'weather-pouring', text: `${rainProbability} %` }]}
      />
      <Divider />
      <WeatherDaySection
        leftHeadingTitle={t('SUNRISE & SUNSET')}
        leftItems={[
          { iconName: 'weather-sunset-up', text: timeText(weather.sunRise) },
          { iconName: 'weather-sunset-down', text: timeText(weather.sunSet) },
        ]}
        rightHeadingTitle={t('MOON RISE & SET')}
        rightItems={[
          { iconName: 'weather-night', text: timeText(weather.moonRise) },
          { iconName: 'theme-light-dark', text: timeText(weather.moonSet) },
        ]}
      />
    </View>
  );
};
