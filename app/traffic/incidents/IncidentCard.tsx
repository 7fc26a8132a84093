/*
 * Draws one incident as a card in two forms, chosen by `single`. In a list the card has a button
 * when there is a picture address; a press hands a copy of the incident with `single` set to
 * `navigateIncident`. Given such a copy, the same component draws the picture on top and leaves
 * the button out. The glyph and the ring's colour are worked out from the incident's type and
 * severity at each draw.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { ZQUtils } from '../../core';
import { useTranslation } from '../../i18n';
import {
  createIdFromPrefix,
  Icons,
  type SheetEntry,
  Themed,
  ThemeManager,
  trafficTestIds,
  useStyle,
  useTheme,
} from '../../ui';
import { Button, Icon, ImageComponent } from '../../ui/ui';
import type { ShownIncident } from '../types';
import { glyphOf, ringColorOf } from './glyphs';

const { Colors, FontStyles } = Themed;

/**
 * Base for the label, value and description styles. What they add after the spread wins, so the
 * label turns bold. The capitals are display only: the incident's own text is unchanged.
 */
const words: SheetEntry = {
  ...FontStyles.regular,
  fontSize: 14,
  lineHeight: 20,
  textTransform: 'capitalize',
  color: Colors.textDark,
};
/**
 * The radius is half of the outer ring's 70 and more than half of the inner ring's 60, so both
 * come out as circles. A larger outer ring needs a larger radius here.
 */
const ring: SheetEntry = { alignItems: 'center', justifyContent: 'center', borderRadius: 35 };

const STYLE = ThemeManager.defineComponent('incidentCard', {
  card: {
    marginTop: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px #21212114',
  },
  image: { width: '100%', height: 150 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingHorizontal: 8, paddingVertical: 12 },
  outerRing: { ...ring, width: 70, height: 70, borderWidth: 3 },
  innerRing: { ...ring, width: 60, height: 60, borderWidth: 1, borderColor: Colors.emptyStateText },
  facts: { flex: 1, minWidth: 0, gap: 2 },
  fact: { flexDirection: 'row' },
  label: { ...words, ...FontStyles.bold, width: '50%' },
  value: { ...words, width: '50%' },
  description: { ...words, marginTop: 3 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 5 },
  timeText: { ...FontStyles.bold, fontSize: 12, lineHeight: 18, color: Colors.textDark },
  buttonPlace: { alignSelf: 'flex-start', marginHorizontal: 0, marginTop: 8 },
  button: { height: 34, paddingHorizontal: 12 },
  buttonText: { ...FontStyles.bold, fontSize: 14 },
});

interface IncidentCardProps {
  incident: ShownIncident;
  /**
   * May be left out where there is nowhere further to go; a press then does nothing.
   */
  navigateIncident?: (incident: ShownIncident) => void;
}

/**
 * The memo compares props by identity. It spares drawn cards when a list grows only as long as the
 * parent passes the same incident objects and the same function.
 */
export const IncidentCard = memo(({ incident, navigateIncident }: IncidentCardProps) => {
  const { imageUrl, single } = incident;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('traffic');
  const fact = (label: string, value: string) => (
    <View style={styles.fact}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
  // Picture and button exclude each other: an address without `single` gives the button, an
  // address with it gives the picture, and a blank address gives neither. The press spreads the
  // incident into a new object, so the one held by the list never gets `single`.
  return (
    <View style={styles.card} testID={createIdFromPrefix(trafficTestIds.TRAFFIC_INCIDENT_CARD)}>
      {single && imageUrl ? (
        <ImageComponent
          accessibilityLabel={t('Live images')}
          resizeMode="cover"
          source={imageUrl}
          style={styles.image}
        />
      ) : null}
      <View style={styles.row}>
        <View style={[styles.outerRing, { borderColor: ringColorOf(incident.severity) }]}>
          <View style={styles.innerRing}>
            <Icon color={colors.primaryDark} name={glyphOf(incident.incidentType)} size={40} />
          </View>
        </View>
        <View style={styles.facts}>
          {fact(t('Incident type:'), incident.incidentType)}
          {fact(t('Location:'), incident.town)}
          {fact(t('Road name:'), incident.road)}
          <Text style={styles.description}>{incident.description}</Text>
          <View style={styles.time}>
            <Icon color={colors.primaryDark} name={Icons.icon_time} size={14} />
            <Text style={styles.timeText}>{ZQUtils.getTimeStamp(incident.lastUpdated)}</Text>
          </View>
          {!single && imageUrl ? (
            <Button
              analyticsName="ViewMedia"
              containerStyle={styles.buttonPlace}
              hitSlop={5}
              onPress={() => navigateIncident?.({ ...incident, single: true })}
              style={styles.button}
              textStyle={styles.buttonText}
            >
              {t('Live images')}
            </Button>
          ) : null}
        </View>
      </View>
    </View>
  );
});
