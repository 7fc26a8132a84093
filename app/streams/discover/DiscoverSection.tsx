import { Text, View } from 'react-native';
import { PlatformConstants } from '../../core/config';
import { createIdFromPrefix, discoverTestIds, Themed, ThemeManager, useStyle, useWindowData } from '../../ui';
import { ErrorBoundary, ImageComponent } from '../../ui/ui';
import type { DiscoverSectionModel } from './layout';
import { SectionItemFactory } from './SectionItem';

const { Colors, FontSizes, FontStyles } = Themed;

/** Three square tiles or two wide ones stand side by side in a column. */
const COLUMN = 310;

const STYLE = ThemeManager.defineComponent('Discover.section', {
  section: { width: COLUMN, alignSelf: 'center', marginBottom: 20 },
  // On a tablet two columns' worth of tiles stands in each row.
  wideSection: { width: 2 * COLUMN },
  titleRow: { alignItems: 'flex-start', padding: 8, paddingLeft: 4 },
  title: { ...FontStyles.bold, fontSize: FontSizes.h4, lineHeight: 24, color: Colors.textDark },
  imageTitle: { width: 200, height: 50 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});

const SectionImage = ({ value }: { value: string }) => {
  const styles = useStyle(STYLE);
  if (/https?:\/\//.test(value))
    return <ImageComponent resizeMode="contain" source={value} style={styles.imageTitle} />;
  const SiteLogo = PlatformConstants.instance.siteLogos[value.toLowerCase()];
  return SiteLogo ? <SiteLogo /> : null;
};

const SectionTitle = ({ type, value }: DiscoverSectionModel['title']) => {
  const styles = useStyle(STYLE);
  if (type === 'image') return <SectionImage value={value} />;
  if (type !== 'text') return null;
  return (
    <Text
      accessibilityRole="header"
      style={styles.title}
      testID={createIdFromPrefix(discoverTestIds.DISCOVER_SECTION, value)}
    >
      {value}
    </Text>
  );
};

const nothing = () => null;

/** A heading over a grid of tiles. What can't be drawn is left out, and its neighbours stand. */
export const DiscoverSection = ({ section }: { section: DiscoverSectionModel }) => {
  const styles = useStyle(STYLE);
  const isWide = useWindowData().width > 2 * COLUMN;
  return (
    <View style={[styles.section, isWide && styles.wideSection]}>
      <View style={styles.titleRow}>
        <ErrorBoundary name={`Discover title ${section.id}`} renderError={nothing}>
          <SectionTitle {...section.title} />
        </ErrorBoundary>
      </View>
      <View style={styles.grid}>
        {section.items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: gaps have no id, and the order changes with the layout alone.
          <ErrorBoundary key={`${item.id}-${index}`} name={`Discover tile ${item.id}`} renderError={nothing}>
            <SectionItemFactory item={item} section={section} />
          </ErrorBoundary>
        ))}
      </View>
    </View>
  );
};
