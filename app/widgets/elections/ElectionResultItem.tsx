/*
 * Draws one page of the election strip: an arrow, the leading party, the area's name above a line
 * that points to the map, the second party and another arrow. It keeps no state of its own.
 * Presses go out through `move` and `openMap`, which the strip hands in, and the strip alone
 * decides which page comes next. Sizes come from one sheet, over which a second, smaller one is
 * laid when the window is narrow.
 */
import { memo } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { deployment } from '../../../deployments';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Icons, type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, ImageComponent, TrackedTouchable } from '../../ui/ui';
import type { ElectionAreaResult, PartyResult } from './types';

const { Colors, FontStyles } = Themed;
const centred: SheetEntry = { alignItems: 'center', justifyContent: 'center' };
/**
 * Spread first wherever it is used, so that later keys win: `mapLink` puts the regular font after
 * it to replace the bold one.
 */
const light: SheetEntry = { ...FontStyles.bold, color: Colors.textLight };

const STYLE = ThemeManager.defineComponent('ElectionResultItem', {
  row: { flexDirection: 'row', height: 56 },
  arrow: { ...centred, width: 38 },
  circle: { ...centred, width: 24, height: 24, borderRadius: 12, backgroundColor: Colors.primaryLight },
  results: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // The white frame keeps a blue party apart from the strip.
  party: {
    flexDirection: 'row',
    height: 32,
    padding: 1,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Colors.primaryLight,
  },
  mirrored: { flexDirection: 'row-reverse' },
  noParty: { width: 96 },
  logo: { ...centred, width: 42, overflow: 'hidden' },
  score: { ...centred, width: 52, borderRadius: 3, backgroundColor: Colors.primaryDark },
  percentage: { ...light, fontSize: 12, fontVariant: ['tabular-nums'] },
  middle: { ...centred, flex: 1, paddingHorizontal: 2 },
  areaName: { ...light, fontSize: 13, lineHeight: 18 },
  mapLine: { flexDirection: 'row', alignItems: 'center', columnGap: 4, maxWidth: '100%' },
  IEC_logo: {
    ...light,
    fontSize: 7,
    lineHeight: 9,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.textLight,
  },
  mapLink: {
    ...light,
    ...FontStyles.regular,
    flexShrink: 1,
    fontSize: 10,
    lineHeight: 14,
    textDecorationLine: 'underline',
  },
});

/** On a narrow phone the parties and arrows give way to the area's name. */
const NARROW_STYLE = ThemeManager.defineComponent('ElectionResultItemNarrow', {
  arrow: { width: 30 },
  noParty: { width: 78 },
  logo: { width: 32 },
  score: { width: 44 },
  percentage: { fontSize: 11 },
  areaName: { fontSize: 11 },
});

/**
 * The sheet is fetched at any width, since a hook may not be called conditionally; only the answer
 * depends on the width. A window of 359 gets the sheet, one of 360 gets `undefined`, and
 * `narrow?.logo` then adds nothing to a style array.
 */
const useNarrowStyle = () => {
  const narrow = useStyle(NARROW_STYLE);
  return useWindowDimensions().width < 360 ? narrow : undefined;
};

/**
 * The abbreviation is encoded because it becomes one segment of a path: "A/B" turns into "A%2FB"
 * and not into a further folder.
 */
const logoOf = (party: string) =>
  `${deployment.contentNetwork}/elections/parties/transparent/${encodeURIComponent(party)}.svg`;

/**
 * The logo stands at the outer edge of the strip and the score towards the name. For the second
 * party `isMirrored` reverses the row to get the same effect on the right.
 */
const Party = ({ party, isMirrored }: { party?: PartyResult; isMirrored?: boolean }) => {
  const styles = useStyle(STYLE);
  const narrow = useNarrowStyle();
  // The gap is as wide as a drawn party, so the name stays in the middle when an area has just
  // one: logo 42, score 52 and twice the padding of 1 make 96, and on a narrow phone 32 + 44 + 2
  // make 78. Change these widths together.
  if (!party) return <View style={[styles.noParty, narrow?.noParty]} />;
  // An empty percentage leaves the score blank instead of showing a lone "%", and an empty colour
  // leaves the sheet's dark background in place.
  const { partyAbbreviation, partyColour, votePercentage } = party;
  return (
    <View style={[styles.party, isMirrored && styles.mirrored]}>
      <View style={[styles.logo, narrow?.logo]}>
        <ImageComponent
          accessibilityLabel={partyAbbreviation}
          height={narrow ? 15 : 20}
          source={logoOf(partyAbbreviation)}
        />
      </View>
      <View style={[styles.score, narrow?.score, partyColour ? { backgroundColor: partyColour } : null]}>
        <Text allowFontScaling={false} numberOfLines={1} style={[styles.percentage, narrow?.percentage]}>
          {votePercentage && `${votePercentage}%`}
        </Text>
      </View>
    </View>
  );
};

/**
 * The icon has no text, so `label` is what a screen reader has to go by.
 */
const Arrow = ({ icon, label, onPress }: { icon: keyof typeof Icons; label: string; onPress: () => void }) => {
  const styles = useStyle(STYLE);
  const narrow = useNarrowStyle();
  return (
    <TrackedTouchable
      accessibilityLabel={label}
      analyticsName={AnalyticsEvents.CATEGORY_LINK}
      onPress={onPress}
      style={[styles.arrow, narrow?.arrow]}
    >
      <View style={styles.circle}>
        <Icon color={useTheme().colors.accentSecondary} name={Icons[icon]} size={12} />
      </View>
    </TrackedTouchable>
  );
};

/**
 * `memo` compares these props by identity. A new `move` or `openMap` on each render of the strip
 * would draw all its pages again.
 */
interface ElectionResultItemProps {
  area: ElectionAreaResult;
  /** Its place in the strip. */
  at: number;
  /**
   * `from` is the page whose arrow was pressed, `step` is -1 or 1. The sum may fall outside the
   * list; the strip wraps it.
   */
  move: (from: number, step: number) => void;
  openMap: (areaId: number) => void;
}

/** One area. A turn of the strip draws none of them again. */
export const ElectionResultItem = memo(({ area, at, move, openMap }: ElectionResultItemProps) => {
  const styles = useStyle(STYLE);
  const narrow = useNarrowStyle();
  const { t } = useTranslation('components');
  // The item sends its own place, so it needn't be told which page is on screen. Such a prop would
  // change with each turn and defeat the `memo`.
  const goToPrevious = () => move(at, -1);
  const goToNext = () => move(at, 1);
  return (
    <View style={styles.row}>
      <Arrow icon="icon_arrow_previous" label={t('widgets~Previous area')} onPress={goToPrevious} />
      <TrackedTouchable
        accessibilityRole="link"
        analyticsName={AnalyticsEvents.CATEGORY_LINK}
        onPress={() => openMap(area.areaId)}
        style={styles.results}
      >
        <Party party={area.parties[0]} />
        <View style={styles.middle}>
          <Text allowFontScaling={false} numberOfLines={1} style={[styles.areaName, narrow?.areaName]}>
            {area.areaName}
          </Text>
          <View style={styles.mapLine}>
            <Text allowFontScaling={false} style={styles.IEC_logo}>
              IEC
            </Text>
            <Text allowFontScaling={false} numberOfLines={1} style={styles.mapLink}>
              {t('Live elections map')}
            </Text>
          </View>
        </View>
        <Party isMirrored party={area.parties[1]} />
      </TrackedTouchable>
      <Arrow icon="icon_arrow_next" label={t('widgets~Next area')} onPress={goToNext} />
    </View>
  );
});
