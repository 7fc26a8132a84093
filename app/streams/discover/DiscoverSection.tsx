/*
 * Draws one section of the discover tab: a title, as text or as a picture, over a grid with a tile
 * for each item. SectionSelector picks out the experts by the section's id and sends the others to
 * DiscoverSection, which leaves each tile to SectionItemFactory. Titles, tiles and the experts
 * stand in error boundaries that draw nothing, so an entry that fails takes down no more than
 * itself.
 */
import { Text, View } from 'react-native';
import { PlatformConstants } from '../../core/config';
import { createIdFromPrefix, discoverTestIds, useStyle } from '../../ui';
import { ErrorBoundary, ImageComponent } from '../../ui/ui';
import { ExpertSection } from './ExpertSection';
import type { DiscoverSectionModel } from './layout';
import { SectionItemFactory } from './SectionItem';
import { SECTION_STYLE, useIsWide } from './sectionStyle';
import { EXPERTS } from './visible';

const SectionImage = ({ value }: { value: string }) => {
  const styles = useStyle(SECTION_STYLE);
  // A value with a web address in it is loaded as a picture. Other values are names of built-in
  // logos, looked up in lower case, so the keys of siteLogos have to be in lower case too. An
  // unknown name draws nothing.
  if (/https?:\/\//.test(value))
    return <ImageComponent resizeMode="contain" source={value} style={styles.imageTitle} />;
  const SiteLogo = PlatformConstants.instance.siteLogos[value.toLowerCase()];
  return SiteLogo ? <SiteLogo /> : null;
};

const SectionTitle = ({ type, value }: DiscoverSectionModel['title']) => {
  const styles = useStyle(SECTION_STYLE);
  if (type === 'image') return <SectionImage value={value} />;
  // A title of some other type leaves the row without a heading, and the tiles below still show.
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
  const styles = useStyle(SECTION_STYLE);
  const isWide = useIsWide();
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

/** The experts have a section of their own kind. */
export const SectionSelector = ({ section }: { section: DiscoverSectionModel }) =>
  section.id === EXPERTS ? (
    <ErrorBoundary name="Discover experts" renderError={nothing}>
      <ExpertSection title={section.title.value} />
    </ErrorBoundary>
  ) : (
    <DiscoverSection section={section} />
  );
