/*
 * Shows a modal with the circuit's picture and a short table of facts about the race. Everything
 * comes from the store: the race gives the title, the track and a lap count, and its RACE session
 * gives the start and a lap count of its own. The route brings only analytics parameters, so the
 * modal shows whichever race is followed at that moment. Missing facts become a dash, so the rows
 * are the same four for each race.
 */
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ImageComponent, OrvoModal } from '../../ui/ui';
import { raceSessionByEnum, race as selectRace } from '../formulaOne/selectors';
import { RaceSessionEnum } from '../formulaOne/sessions';
import { bold, centred, faint, regular } from '../style';
import { timeOf } from '../values';

const STYLE = ThemeManager.defineComponent('FormulaOne.TrackModal', {
  modalWrapper: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 40 },
  title: { ...bold, fontSize: Themed.FontSizes.large, textAlign: 'center' },
  imageContainer: { ...centred, marginVertical: 16 },
  noImageText: { ...faint, fontSize: 14 },
  infoContainer: { flexDirection: 'row', width: '100%', marginBottom: 4 },
  labelText: { ...bold, flex: 1, fontSize: 14, lineHeight: 20 },
  valueText: { ...regular, flex: 3, fontSize: 14, lineHeight: 20 },
});

/** The longest label, which is Afrikaans, at the usual size of text. */
const LABEL_WIDTH = 106;
/**
 * Stands in for a missing value, so that no row is left blank.
 */
const NONE = '-';

/** The circuit of the race that is followed. */
export const FormulaOneTrackModal = ({ route }: ScreenProps<typeof RouteActions.FormulaOneTrackModal>) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('formulaOne');
  // The minimum grows with the reader's text size, so labels keep their room beside the values: at
  // a scale of 1.5 it is 159.
  const minWidth = LABEL_WIDTH * useWindowDimensions().fontScale;
  const { venue, name, totalLaps, track } = useSelector(selectRace);
  const { laps, localDateTime } = useSelector(raceSessionByEnum(RaceSessionEnum.RACE));
  // `track` may be absent, hence the empty object. The defaults replace `undefined` only; a `null`
  // from the service would pass through.
  const { imageUrl, length = NONE, lapRecordDriver = NONE, lapRecordYear = NONE, lapRecordTime = NONE } = track ?? {};
  const start = timeOf(localDateTime);
  // A start that cannot be read gives a dash instead of "Invalid Date". The session's own laps win
  // over the race's total, which is used when they are null or undefined; a result of 0 also ends
  // as a dash.
  const facts = [
    [t('Race Date:'), start === undefined ? NONE : new Date(start).toDateString()],
    [t('No, of Laps:'), (laps ?? totalLaps) || NONE],
    [t('Length:'), length],
    [t('Lap Record:'), `${lapRecordDriver} (${lapRecordYear}) - ${lapRecordTime}`],
  ];
  return (
    <OrvoModal
      analyticsCloseEvent={AnalyticsEvents.FORMULA_ONE_TRACK_CLOSE}
      analyticsParams={route.params?.analyticsParams}
    >
      <ScrollView contentContainerStyle={styles.modalWrapper}>
        <Text accessibilityRole="header" style={styles.title}>
          {venue ?? name ?? t('Grand Prix')}
        </Text>
        <View style={styles.imageContainer}>
          {imageUrl ? (
            <ImageComponent height={150} source={imageUrl} />
          ) : (
            <Text style={styles.noImageText}>{t('No Image Available')}</Text>
          )}
        </View>
        {facts.map(([label, value]) => (
          <View key={label} style={styles.infoContainer}>
            <Text style={[styles.labelText, { minWidth }]}>{`${label} `}</Text>
            <Text style={styles.valueText}>{value}</Text>
          </View>
        ))}
      </ScrollView>
    </OrvoModal>
  );
};
