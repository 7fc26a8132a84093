/*
 * Shows the categories of an expert as a tree in a modal, under a header that names the current
 * filter and can remove it. Picking and removing go through the same action, with a category or
 * with null. The modal loads nothing: it reads the tree and the selection from the store, and the
 * question list reacts to the selection by itself.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters, AnalyticsParams } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { dismissModal, type RouteActions, RouteNames, type ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { MultiLevelDropDownModal } from '../../ui/tree/ui';
import { TrackedTouchable } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { atBreadcrumb } from '../breadcrumb';
import { useGetSite } from '../hooks';
import { getCategoriesByPermatitle, getSelectedCategory } from '../selectors';
import type { QuestionCategory } from '../types';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('filterHeader', {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    marginBottom: 8,
    paddingHorizontal: 20,
    backgroundColor: Colors.backgroundDefault,
  },
  filter: { ...FontStyles.regular, flexShrink: 1, fontSize: 15, color: Colors.textDark },
  remove: { ...FontStyles.bold, fontSize: 14, color: Colors.link },
});

interface FilterHeaderProps {
  /**
   * Undefined means that no filter is set. The checks compare with undefined, so a category whose
   * name is empty still gets its button for removal.
   */
  filter?: string;
  /**
   * Only clears the selection. The modal stays open, and the header changes to "No filter" once
   * the store has been updated.
   */
  onRemove: () => void;
  analyticsParams?: AnalyticsParameters;
}

/**
 * `hitSlop` widens the area that takes the press by 12 on each side, as the text alone is a small
 * target.
 */
const FilterHeader = ({ filter, onRemove, analyticsParams = {} }: FilterHeaderProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('experts');
  return (
    <View style={styles.row}>
      <Text style={styles.filter}>{filter === undefined ? t('No filter') : `${t('filtered by')}: ${filter}`}</Text>
      {filter !== undefined && (
        <TrackedTouchable
          analyticsName={AnalyticsEvents.LIST_FILTER_REMOVE}
          analyticsParams={analyticsParams}
          hitSlop={12}
          onPress={onRemove}
        >
          <Text style={styles.remove}>{t('REMOVE')}</Text>
        </TrackedTouchable>
      )}
    </View>
  );
};

/** The tree of an expert's categories. A pick closes it, removing the filter doesn't. */
export const FilterModal = ({ route }: ScreenProps<typeof RouteActions.FilterModal>) => {
  // A route without parameters gives an empty permatitle, which is then used for both the lookup
  // and the analytics.
  const permatitle = route.params?.expertPermatitle ?? '';
  const dispatch = useDispatch();
  // The same parameters go with closing, picking, expanding and removing, so these events can be
  // told apart by name only.
  const params = atBreadcrumb(useGetSite(), permatitle);
  const categories = useSelector((state) => getCategoriesByPermatitle(state, permatitle));
  // The selection isn't kept per expert: neither this selector nor the action below takes a
  // permatitle. A change here therefore concerns each expert page that is mounted.
  const selected = useSelector(getSelectedCategory);
  // Stands for a tree that isn't held. An empty one passes and gives a modal with the header and
  // no items.
  if (!categories) return null;

  // Null clears the filter. A pick dispatches first and dismisses the modal afterwards, so the new
  // selection is in the store before the page below is seen again.
  const select = (selectedCategory: QuestionCategory | null) =>
    dispatch(ExpertsActions.setSelectedCategory({ selectedCategory }));
  return (
    <MultiLevelDropDownModal
      analyticsCloseEvent={AnalyticsEvents.EXPERTS_LIST_FILTER_CLOSE}
      analyticsCloseParams={params}
      analyticsContractPressName={AnalyticsEvents.MENU_COLLAPSE}
      analyticsExpandPressName={AnalyticsEvents.MENU_EXPAND}
      analyticsPressKeyParams={AnalyticsParams.KEYWORD}
      analyticsPressName={AnalyticsEvents.LIST_FILTER}
      analyticsPressParams={params}
      analyticsToggleParams={params}
      items={categories}
      onPress={(category) => {
        select(category);
        dismissModal(RouteNames.FilterModal);
      }}
      renderHeader={() => (
        <FilterHeader analyticsParams={params} filter={selected?.name} onRemove={() => select(null)} />
      )}
    />
  );
};
