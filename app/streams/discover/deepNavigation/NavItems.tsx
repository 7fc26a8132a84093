/*
 * Draws a tree of sites and categories as rows that lead to a section and fold open where there
 * are entries below. NavItem chooses between a plain row and one with a chevron, and an open row
 * draws a NavItem for each child, so the tree grows by recursion. On the way down the level rises
 * by one, the entry's id joins the list in above, and the entry becomes the parent of its
 * children. The callback onChildItemLayout is handed down unchanged, so rows at different depths
 * report to the same place.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../../analytics';
import type { SitemapEntry } from '../../../core/config';
import { useTranslation } from '../../../i18n';
import { navigateBack, navigateTo, RouteActions } from '../../../navigation';
import {
  createIdFromPrefix,
  discoverTestIds,
  Icons,
  type SheetEntry,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../../ui';
import { Icon, TrackedTouchable } from '../../../ui/ui';
import { entriesBelow } from './entries';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * Added for each level below the first: a name at level 1 starts at 0, one at level 3 at 40.
 */
const INDENTATION = 20;

/**
 * The ground for the styles of the names. It is spread first, so the bold font and the larger size
 * of the first level replace what it says.
 */
const name: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 24, color: Colors.textDark };
const STYLE = ThemeManager.defineComponent('SiteDeepNavigationDialog.item', {
  row: { flexDirection: 'row', alignItems: 'stretch', minHeight: 44 },
  name: { flex: 1, justifyContent: 'center', paddingVertical: 10 },
  chevron: { justifyContent: 'center', alignItems: 'center', width: 44 },
  firstLevel: { ...name, ...FontStyles.bold, fontSize: FontSizes.h4 },
  site: { ...name, ...FontStyles.bold },
  category: name,
  forSubscribers: { ...FontStyles.bold, color: Colors.accent },
});

export interface NavItemProps {
  entry: SitemapEntry;
  /** The site that shows the entry as one of its tabs. */
  parentItemId: string;
  level: number;
  /** The ids of the entries that lead here. */
  above: readonly string[];
  /**
   * Only decides whether the row starts open; a later change has no effect. It isn't passed to the
   * children, so those start closed.
   */
  isSelected?: boolean;
  /** Called with the row and what stands below it, each time that opens. */
  onChildItemLayout: (item: View) => void;
}

const Name = ({
  entry,
  parentItemId,
  level,
  isSite,
}: Omit<NavItemProps, 'above' | 'onChildItemLayout'> & { isSite: boolean }) => {
  const styles = useStyle(STYLE);
  // Counts below the first level only, as level 1 has a style of its own for sites and categories
  // alike. The style for subscribers is laid over either, and finds its entry by name in whatever
  // case.
  const kind = isSite ? styles.site : styles.category;
  const open = () => {
    // The step back comes first, to leave the navigation dialog. The other way round, it would
    // undo the move to the section.
    navigateBack();
    // The entry opens as a stream of its parent site, so the parent's id has to be the site that
    // has it as a tab.
    navigateTo(RouteActions.Home({ siteId: parentItemId, selectedStream: entry.id }));
  };
  return (
    <TrackedTouchable
      accessibilityRole="link"
      analyticsName={AnalyticsEvents.CATEGORY_LINK}
      analyticsParams={{
        [AnalyticsParams.BREADCRUMB]: entry.url || '',
        [AnalyticsParams.SOURCE]: AnalyticsScreens.SITE_DEEP_NAV_MODAL,
      }}
      onPress={open}
      style={[styles.name, { paddingLeft: (level - 1) * INDENTATION }]}
      testID={createIdFromPrefix(
        isSite ? discoverTestIds.EXPAND_NAV_ITEM_ : discoverTestIds.ACTION_NAV_ITEM_,
        entry.name,
      )}
    >
      <Text
        style={[
          level === 1 ? styles.firstLevel : kind,
          entry.name?.toLowerCase() === 'for subscribers' && styles.forSubscribers,
        ]}
      >
        {entry.name}
      </Text>
    </TrackedTouchable>
  );
};

const ExpandableNavItem = (props: NavItemProps) => {
  const { entry, level, above, isSelected = false, onChildItemLayout } = props;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const [isExpanded, setExpanded] = useState(isSelected);
  // Holds the row and its children together, so the view that is reported spans both.
  const item = useRef<View>(null);
  // A ref and not state, since a change of it has nothing to redraw.
  const hasReported = useRef(false);

  const toggle = () => {
    // Lets the next opening report again; without this, only the first one would.
    hasReported.current = false;
    setExpanded(!isExpanded);
  };
  // Later changes of the height come from further down, and report themselves.
  const report = () => {
    // Called from onLayout of the children's view, so they have been laid out by the time the row
    // is reported. A row at level 1 isn't reported, but is marked as done all the same.
    if (level > 1 && !hasReported.current && item.current) onChildItemLayout(item.current);
    hasReported.current = true;
  };

  // The children come from the same call, with the same entry and above, that made NavItem choose
  // this component, so an open row has at least one. Their ids serve as keys and have to differ
  // among siblings.
  return (
    <View ref={item}>
      <View style={styles.row}>
        <Name {...props} isSite />
        <TrackedTouchable
          accessibilityLabel={`${t(isExpanded ? 'View less' : 'View more')}: ${entry.name}`}
          accessibilityState={{ expanded: isExpanded }}
          analyticsName={
            isExpanded ? AnalyticsEvents.SITE_DEEP_NAV_COLLAPSE_ITEM : AnalyticsEvents.SITE_DEEP_NAV_EXPAND_ITEM
          }
          analyticsParams={{ [AnalyticsParams.BREADCRUMB]: entry.url || '', [AnalyticsParams.LEVEL]: level }}
          onPress={toggle}
          style={styles.chevron}
          testID={createIdFromPrefix(discoverTestIds.EXPAND_NAV_ITEM_ARROW_, entry.name)}
        >
          <Icon color={colors.primaryDark} name={isExpanded ? Icons.chevron_up : Icons.chevron_down} size={24} />
        </TrackedTouchable>
      </View>
      {isExpanded ? (
        <View onLayout={report}>
          {entriesBelow(entry, above).map((child) => (
            <NavItem
              above={[...above, entry.id]}
              entry={child}
              key={child.id}
              level={level + 1}
              onChildItemLayout={onChildItemLayout}
              parentItemId={entry.id}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
};

/**
 * Keeps the row without a chevron, so the name takes its full width. With isSite false the name
 * gets the category style and the test id of a plain entry.
 */
const ActionableNavItem = (props: NavItemProps) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.row}>
      <Name {...props} isSite={false} />
    </View>
  );
};

/** A name that leads to its section, and opens out where there are sections below. */
export const NavItem = (props: NavItemProps) =>
  entriesBelow(props.entry, props.above).length > 0 ? (
    <ExpandableNavItem {...props} />
  ) : (
    <ActionableNavItem {...props} />
  );
