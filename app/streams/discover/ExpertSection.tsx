/*
 * Draws the section of experts: a title over tiles with portrait, expertise and name, each leading
 * to that expert's page. ExpertSection has the experts of the site loaded, and reads the list and
 * the loading flag from the store. Until there is a list to draw it shows three placeholders, with
 * spinners during loading, or with a message when loading is over and the list is empty. The
 * placeholders follow the measures of the real tiles, so little moves when those take over.
 */
import { ActivityIndicator, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { atBreadcrumb, type Expert, ExpertsHooks, ExpertsSelectors } from '../../experts';
import { Portrait } from '../../experts/ui';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { SECTION_STYLE, useIsWide } from './sectionStyle';

const { Colors, FontStyles } = Themed;

/**
 * Both the portrait and the placeholder's disc take this size, so one lands where the other was.
 */
const PORTRAIT = 65;

const STYLE = ThemeManager.defineComponent('Discover.ExpertSection', {
  errorText: {
    ...FontStyles.regular,
    width: '100%',
    marginTop: 10,
    fontSize: 12,
    textAlign: 'center',
    color: Colors.textDark,
  },
});

/**
 * Shared by tile and placeholder, so both take the same room in the grid, before and after
 * loading.
 */
const outline: SheetEntry = { width: 95, height: 150, margin: 4, alignItems: 'center', borderRadius: 2 };
/**
 * Spread first in the text styles, so that a later key can replace it: expertise narrows the
 * padding from 5 to 2.
 */
const line: SheetEntry = {
  fontSize: 11,
  lineHeight: 14,
  paddingHorizontal: 5,
  textAlign: 'center',
  color: Colors.textDark,
};

/**
 * The portrait is pulled up by 30 over the band of 40, so it runs from 10 to 75, and the text
 * starts at 90. One line of expertise with its margin ends at 109 and two lines of the name at
 * 137, within the height of 150. This holds as long as ExpertSectionItem limits the lines and
 * keeps the font from scaling.
 */
const TILE_STYLE = ThemeManager.defineComponent('Discover.ExpertSectionItem', {
  tile: { ...outline, backgroundColor: Colors.discoverExpertTile, boxShadow: '0px 1px 3px #21212133' },
  band: { alignSelf: 'stretch', height: 40, backgroundColor: Colors.discoverExpertTileHeaderBackground },
  portrait: { marginTop: -30, marginBottom: 15 },
  expertise: { ...line, ...FontStyles.bold, paddingHorizontal: 2, marginBottom: 5 },
  name: { ...line, ...FontStyles.regular },
});

/**
 * Matches the tile above: a border of 1 and a padding of 9 put the disc at 10, where the portrait
 * starts, and the margins of 5 and 10 put the first bar at 90, where the text starts.
 */
const PLACEHOLDER_STYLE = ThemeManager.defineComponent('Discover.ExpertSectionItemPlaceholder', {
  tile: {
    ...outline,
    paddingTop: 9,
    borderWidth: 1,
    borderColor: Colors.discoverExpertTilePlaceholder,
    backgroundColor: Colors.backgroundDefault,
  },
  disc: {
    width: PORTRAIT,
    height: PORTRAIT,
    marginBottom: 5,
    justifyContent: 'center',
    borderRadius: PORTRAIT / 2,
    backgroundColor: Colors.discoverExpertTilePlaceholder,
  },
  bar: { width: 50, height: 10, marginTop: 10, backgroundColor: Colors.discoverExpertTilePlaceholder },
});

/**
 * The rest in press is what the touchable needs for the press and its analytics. The style comes
 * after it, so a style from outside would be replaced.
 */
const ExpertSectionItem = ({ expert, ...press }: { expert: Expert } & TrackedTouchableProps) => {
  const styles = useStyle(TILE_STYLE);
  return (
    <TrackedTouchable {...press} style={styles.tile}>
      <View style={styles.band} />
      <Portrait size={PORTRAIT} style={styles.portrait} url={expert.thumbnailUrl} />
      <Text allowFontScaling={false} numberOfLines={1} style={styles.expertise}>
        {expert.expertise}
      </Text>
      <Text allowFontScaling={false} numberOfLines={2} style={styles.name}>
        {expert.displayname}
      </Text>
    </TrackedTouchable>
  );
};

/**
 * On an error the disc stays empty, as a spinner would say that something is still on its way.
 */
const ExpertSectionItemPlaceholder = ({ isError }: { isError: boolean }) => {
  const styles = useStyle(PLACEHOLDER_STYLE);
  const { colors } = useTheme();
  return (
    <View style={styles.tile}>
      <View style={styles.disc}>{isError ? null : <ActivityIndicator color={colors.textLight} />}</View>
      <View style={styles.bar} />
      <View style={styles.bar} />
    </View>
  );
};

const navigateToExpertView = (permatitle: string) => navigateTo(RouteActions.ExpertView(permatitle));

/** The open site's active experts. It loads them itself; a failure looks like a site without any. */
export const ExpertSection = ({ title }: { title: string }) => {
  const styles = useStyle(SECTION_STYLE);
  const { errorText } = useStyle(STYLE);
  const { t } = useTranslation('experts');
  const isWide = useIsWide();
  const site = ExpertsHooks.useGetSite();
  const experts = useSelector(ExpertsSelectors.getExperts);
  const isLoading = useSelector(ExpertsSelectors.getIsLoadingExperts);
  // Gives nothing back here. What it loads arrives through the two selectors above, in a later
  // render.
  ExpertsHooks.useLoadExperts(site);

  const renderPlaceholderWithError = (isError: boolean) => (
    <>
      <ExpertSectionItemPlaceholder isError={isError} />
      <ExpertSectionItemPlaceholder isError={isError} />
      <ExpertSectionItemPlaceholder isError={isError} />
      {isError && (
        <Text style={errorText}>{t('We are having trouble loading experts right now. Please try again.')}</Text>
      )}
    </>
  );
  // An expert without an id gets its place in the filtered list as a key, such as at-2 for the
  // third, so that two of them don't clash.
  const renderTile = (expert: Expert, index: number) => (
    <ExpertSectionItem
      analyticsName={AnalyticsEvents.CATEGORY_LINK}
      analyticsParams={atBreadcrumb(site, expert.permatitle)}
      expert={expert}
      key={expert.expertId || `at-${index}`}
      onPress={() => navigateToExpertView(expert.permatitle)}
    />
  );

  // Loading is tested first, so the placeholders show until it ends even if the store already has
  // experts. The argument is the opposite of isLoading, because an empty list counts as an error
  // only when nothing is loading.
  return (
    <View style={[styles.section, isWide && styles.wideSection]}>
      <View style={styles.titleRow}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.grid}>
        {isLoading || experts.length === 0
          ? renderPlaceholderWithError(!isLoading)
          : experts.filter(({ active }) => active).map(renderTile)}
      </View>
    </View>
  );
};
