/*
 * Shows the discover sections of the current configuration in a scrolling list. DiscoverTab reads
 * the layout afresh each time it renders, and Discover, being memoized, draws its list again only
 * when it is given another layout object. The feature actions reach the tiles through a context.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { FlatList, type ListRenderItemInfo } from 'react-native';
import { getUser } from '../../auth';
import { useSelector } from '../../core';
import { configGet, getCurrentSite, getStrings } from '../../core/config';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { TabContainer } from '../../ui/ui';
import { SectionSelector } from './DiscoverSection';
import { DiscoverContext, featureActions } from './features';
import type { DiscoverSectionModel } from './layout';
import { visibleSections } from './visible';

const STYLE = ThemeManager.defineComponent('Discover', {
  main: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
  content: { paddingBottom: 16 },
});

const renderSection = ({ item }: ListRenderItemInfo<DiscoverSectionModel>) => <SectionSelector section={item} />;

/** Stays as it is while dialogs come and go over the tab. */
const Discover = memo(({ layout }: { layout: DiscoverSectionModel[] }) => {
  const styles = useStyle(STYLE);
  // Runs again for a new layout object alone; one that was changed in place would go unnoticed.
  const sections = useMemo(() => visibleSections(layout), [layout]);
  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={sections}
      keyExtractor={({ id }) => id}
      renderItem={renderSection}
      style={styles.main}
    />
  );
});

/**
 * Made once, outside the component: a new object at each render would redraw the tiles that read
 * the context, in spite of the memo.
 */
const context = { featureActions };

/** Everything the app has, as the configuration lays it out. A new layout shows at the next visit. */
export const DiscoverTab = () => {
  // The results of these three hooks are dropped. They are called to render the tab again when the
  // site, the user or the focus changes, since configGet is a plain call that React doesn't watch.
  useSelector(getCurrentSite);
  useSelector(getUser);
  useIsFocused();
  return (
    <TabContainer>
      <DiscoverContext.Provider value={context}>
        <Discover layout={configGet().discover} />
      </DiscoverContext.Provider>
    </TabContainer>
  );
};

// A function, so the strings are read when the title is asked for and not when the module loads.
DiscoverTab.navigationOptions = () => ({ title: getStrings().discoverTitle.join('') });
