/*
 * Draws a tree of items as indented rows. Rows picks a plain row for an item without children and
 * an expandable one otherwise, and an open expandable row draws Rows again one level deeper. The
 * press handler and analytics settings travel down unchanged, while each branch keeps its own open
 * state.
 */
import { useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { useTranslation } from '../../i18n';
import { TrackedTouchable } from '../controls/TrackedTouchable';
import { Icon } from '../icons/Icon';
import { Icons } from '../icons/names';
import { useTheme } from '../theme/context';
import { useTreeStyle } from './style';

/**
 * Added for each level below the first: level 1 starts at 0, level 3 at 40.
 */
const INDENT = 20;

export interface TreeItem {
  id?: string | number;
  name?: string;
  count?: number;
  /**
   * Null, missing and empty all make the item a leaf without a chevron.
   */
  children?: readonly this[] | null;
}

/** What every row is told, at any depth. */
export interface RowHandlers<Item> {
  onPress?: (item: Item) => void;
  analyticsPressName?: string;
  analyticsPressParams?: AnalyticsParameters;
  /** The parameter that gets the pressed item's name. */
  analyticsPressKeyParams?: string;
  analyticsExpandPressName?: string;
  analyticsContractPressName?: string;
  analyticsToggleParams?: AnalyticsParameters;
}

interface RowProps<Item> extends RowHandlers<Item> {
  item: Item;
  level: number;
  count?: number;
}

/**
 * The pressed name is added to a copy of the parameters, so the caller's object, shared by all
 * rows, stays as it was. Without a key or a name the parameters go out untouched. A count of 0 is
 * left out like a missing one.
 */
const ActionableItem = <Item extends TreeItem>(props: RowProps<Item> & { style?: StyleProp<ViewStyle> }) => {
  const { item, level, count, analyticsPressParams: params, analyticsPressKeyParams: key } = props;
  const styles = useTreeStyle();
  return (
    <TrackedTouchable
      analyticsName={props.analyticsPressName}
      analyticsParams={key && item.name ? { ...params, [key]: item.name } : params}
      onPress={() => props.onPress?.(item)}
      style={[styles.row, { marginLeft: (level - 1) * INDENT }, props.style]}
    >
      <Text style={level === 1 ? styles.topLevel : styles.otherLevels}>{item.name}</Text>
      <View style={styles.seperator} />
      {count ? <Text style={styles.count}>({count})</Text> : null}
    </TrackedTouchable>
  );
};

const ExpandableItem = <Item extends TreeItem>({ isSelected, ...row }: RowProps<Item> & { isSelected: boolean }) => {
  // Takes out what belongs to this row alone; the rest is meant for the children too.
  const { item, level, count: _count, ...handlers } = row;
  const styles = useTreeStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  // The selection counts only when the row is mounted; a later change of it neither opens nor
  // closes the branch. Closing unmounts the children, so branches below start closed again.
  const [isOpen, setIsOpen] = useState(isSelected);
  return (
    <View>
      <View style={styles.expandableContainer}>
        <ActionableItem {...row} style={styles.namePart} />
        <TrackedTouchable
          accessibilityLabel={t('More under {{ name }}', { name: item.name })}
          accessibilityState={{ expanded: isOpen }}
          analyticsName={isOpen ? row.analyticsContractPressName : row.analyticsExpandPressName}
          analyticsParams={row.analyticsToggleParams}
          onPress={() => setIsOpen(!isOpen)}
        >
          <View style={styles.chevronContainer}>
            <Icon color={colors.textDark} name={isOpen ? Icons.chevron_up : Icons.chevron_down} size={24} />
          </View>
        </TrackedTouchable>
      </View>
      {isOpen ? <Rows {...handlers} items={item.children} level={level + 1} /> : null}
    </View>
  );
};

export interface RowsProps<Item> extends RowHandlers<Item> {
  items?: readonly Item[] | null;
  /** The branch among these items that starts open. */
  selectedId?: string | number;
}

/**
 * The selected id isn't handed on to the row components, so it opens a branch at this level only.
 * Missing items draw nothing.
 */
export const Rows = <Item extends TreeItem>({ items, selectedId, ...row }: RowsProps<Item> & { level: number }) =>
  items?.map((item, index) => {
    // The index keeps twins apart: two items with id 7 become 7-0 and 7-1. It also means that an
    // item which moves is mounted anew and loses its open state.
    const key = `${item.id || item.name}-${index}`;
    // Without the null check, a missing selectedId would match every item that has no id. The
    // comparison is strict, so '1' doesn't match 1.
    const isSelected = selectedId != null && selectedId === item.id;
    return item.children?.length ? (
      <ExpandableItem {...row} count={item.count} isSelected={isSelected} item={item} key={key} />
    ) : (
      <ActionableItem {...row} count={item.count} item={item} key={key} />
    );
  });
