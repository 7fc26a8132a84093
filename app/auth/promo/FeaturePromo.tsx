/*
 * Chooses how to promote signing up: by one feature where there is a promotion for it, otherwise
 * by the general list. FeaturePromo matches the action it is given against the targets in
 * PostAuthTarget, and the name it finds picks a row of the promos table, from which Promo draws an
 * icon, a heading and a text. The rows hold names of strings, which are looked up in the
 * configuration when Promo renders.
 */
import { Text, View } from 'react-native';
import { useStrings } from '../../core/config';
import type { Action } from '../../core/types';
import { createIdFromPrefix, Icons, featureDialogsTestIds as ids, useHeaderStyle, useTheme } from '../../ui';
import { Fragments, Icon, Space } from '../../ui/ui';
import { PostAuthTarget } from '../postAuthTarget';
import { AllFeatures } from './AllFeatures';

/** Texts by their names in the configuration. */
const promos = {
  WEATHER: {
    glyph: Icons.icon_weather_menu,
    header: 'weatherCTAHeader',
    text: 'weatherCTA',
    headerId: ids.WEATHER_CTA_HEADER,
    textId: ids.WEATHER_CTA_INFO,
  },
  TRAFFIC: {
    glyph: Icons.icon_nav_traffic,
    header: 'trafficCTAHeader',
    text: 'trafficCTA',
    headerId: ids.TRAFFIC_CTA_HEADER,
    textId: ids.TRAFFIC_CTA_INFO,
  },
  BOOKMARKS: {
    glyph: Icons.icon_nav_bookmarks,
    header: 'bookmarkCTAHeader',
    text: 'bookmarkCTA',
    headerId: ids.BOOKMARKS_CTA_HEADER,
    textId: ids.BOOKMARKS_CTA,
  },
  NEWSLETTERS: {
    glyph: Icons.icon_news,
    header: 'newsletterCTAHeader',
    text: 'newsletterCTA',
    headerId: ids.NEWSLETTER_CTA_HEADER,
    textId: ids.NEWSLETTER_CTA,
  },
} as const;

/**
 * Follows the table, so a new row is accepted here at once, but PostAuthTarget needs a member of
 * the same name for FeaturePromo to find it.
 */
type Promoted = keyof typeof promos;

const Promo = ({ feature }: { feature: Promoted }) => {
  const strings = useStrings();
  const { colors } = useTheme();
  const styles = useHeaderStyle();
  // A heading that is empty in the configuration is left out, whereas the text is handed to
  // Fragments whatever it holds.
  const { glyph, header, text, headerId, textId } = promos[feature];
  return (
    <View>
      <Icon color={colors.link} name={glyph} style={styles.registrationFeaturesIcon} />
      <Space height={24} />
      {strings[header] ? (
        <Text accessibilityRole="header" style={styles.infoHeader} testID={createIdFromPrefix(headerId)}>
          {strings[header]}
        </Text>
      ) : null}
      <Fragments pieces={strings[text]} style={styles.headerText} testID={createIdFromPrefix(textId)} />
    </View>
  );
};

/** What signing up brings: for a feature that asked for it, or in general. */
export const FeaturePromo = ({ feature }: { feature?: Action }) => {
  // Compared with ===, so an action object built anew with the same contents would not match and
  // would get the general list. PostAuthTarget.TRAFFIC passes over WEATHER, stops at TRAFFIC and
  // shows that row.
  const promoted = (Object.keys(promos) as Promoted[]).find((name) => PostAuthTarget[name] === feature);
  return promoted ? <Promo feature={promoted} /> : <AllFeatures />;
};
