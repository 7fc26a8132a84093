/*
 * Draws a modal listing part of the site tree for the id in the route. getSelectedSite turns that
 * id into the entry that heads the modal, and firstLevel picks the rows below it, so the heading
 * and the chosen section can be two different entries. Sections passes its scroll callback to the
 * rows, which report back what has opened below them. An id without an entry leads to a warning
 * and a step back instead of a modal.
 */
import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../../analytics';
import { configGet, PlatformConstants, type SitemapEntry } from '../../../core/config';
import { navigateBack, type RouteActions, type ScreenProps } from '../../../navigation';
import { Themed, ThemeManager, useStyle, useWindowData } from '../../../ui';
import { OrvoModal } from '../../../ui/ui';
import { firstLevel, getSelectedSite } from './entries';
import { NavItem } from './NavItems';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('SiteDeepNavigationDialog.modal', {
  list: { marginTop: 20, paddingHorizontal: 20 },
  header: { flexShrink: 1, marginTop: 20 },
  siteName: { ...FontStyles.bold, fontSize: FontSizes.h3, color: Colors.textDark },
});

const Header = ({ site }: { site: SitemapEntry }) => {
  const styles = useStyle(STYLE);
  const SiteLogo = PlatformConstants.instance.headerLogos[site.id];
  return (
    <View accessibilityLabel={site.name} style={styles.header}>
      {SiteLogo ? <SiteLogo /> : <Text style={styles.siteName}>{site.name}</Text>}
    </View>
  );
};

const Sections = ({ shown, selectedSiteId }: { shown: SitemapEntry; selectedSiteId: string }) => {
  const styles = useStyle(STYLE);
  // The fixed height of half the window makes a long branch scroll inside the modal instead of
  // stretching it.
  const height = useWindowData().height / 2;
  const list = useRef<ScrollView>(null);
  const rows = useRef<View>(null);

  /** What has just opened may stand below the edge: its name moves to the top. */
  const scrollToChildView = useCallback((item: View) => {
    // Both positions are taken in the window, so their difference does not depend on how far the
    // list has scrolled: rows at -100 and an item at 250 give an offset of 350.
    rows.current?.measureInWindow((_, top) => {
      item.measureInWindow((_x, y) => list.current?.scrollTo({ y: y - top, animated: true }));
    });
  }, []);

  return (
    <ScrollView ref={list} style={[styles.list, { height }]}>
      <View ref={rows}>
        {firstLevel(shown, selectedSiteId).map((entry) => (
          <NavItem
            above={[shown.id]}
            entry={entry}
            isSelected={entry.id === selectedSiteId}
            key={entry.id}
            level={1}
            onChildItemLayout={scrollToChildView}
            parentItemId={entry.parent ?? shown.parent ?? '-1'}
          />
        ))}
      </View>
    </ScrollView>
  );
};

/** One branch of the site tree, for a jump straight to a section far down. */
export const SiteDeepNavigationDialog = ({ route }: ScreenProps<typeof RouteActions.SiteDeepNavigation>) => {
  const selectedSiteId = route.params?.selectedSiteId ?? '';
  const shown = getSelectedSite(selectedSiteId, configGet().sitemap);
  const isUnknown = !shown;
  useEffect(() => {
    // Going back is a side effect, so it waits for the effect; the render itself returns null for
    // an unknown site.
    if (!isUnknown) return;
    console.warn('Selected site not found in config');
    navigateBack();
  }, [isUnknown]);
  if (!shown) return null;
  return (
    <OrvoModal
      analyticsCloseEvent={AnalyticsEvents.SITE_DEEP_NAV_CLOSE}
      headerItem={<Header site={shown} />}
      isSmallCloseButton
    >
      <Sections selectedSiteId={selectedSiteId} shown={shown} />
    </OrvoModal>
  );
};
