/*
 * Draws the advertisement and, below it, the button that opens the filter for an expert's answers.
 * The button looks after itself: it asks for the expert's categories, reads them from the store
 * and stays hidden until there is something to choose from. Its label tells whether a category is
 * selected.
 */
import { memo, useCallback } from 'react';
import { Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useIsFeatureGated } from '../../core/config';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { atBreadcrumb } from '../breadcrumb';
import { ExpertsAd } from '../ExpertsAd';
import { useAsking, useCategory, useGetSite } from '../hooks';
import { getCategoriesByPermatitle } from '../selectors';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('experts.filterDropDown', {
  pill: {
    minHeight: 44,
    marginHorizontal: 8,
    marginBottom: 8,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primaryDark,
  },
  text: { ...FontStyles.bold, fontSize: 15, color: Colors.textLight },
});

const FilterDropDown = ({ permatitle }: { permatitle: string }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('experts');
  const dispatch = useDispatch();
  const site = useGetSite();
  const category = useCategory();
  const canFilter = useIsFeatureGated('hasExpertQuestionFiltering');
  const categories = useSelector((state) => getCategoriesByPermatitle(state, permatitle));

  // Memoised so that `useAsking` gets the same function until the expert changes. An empty
  // permatitle sends no request.
  const load = useCallback(() => {
    if (permatitle) dispatch(ExpertsActions.requestQuestionCategories({ permatitle }));
  }, [dispatch, permatitle]);
  // An empty array is truthy, so a tree that came back without categories counts as held.
  useAsking(load, Boolean(categories));

  // Must stay below the hooks, which have to run in the same order on each render.
  if (!canFilter || !categories?.length) return null;
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.EXPERTS_LIST_FILTER_LINK}
      analyticsParams={atBreadcrumb(site, permatitle)}
      onPress={() => navigateTo(RouteActions.FilterModal(permatitle, atBreadcrumb(site, permatitle)))}
      style={styles.pill}
    >
      <Text style={styles.text}>{category ? t('Filtered') : t('Filter answers')}</Text>
    </TrackedTouchable>
  );
};

/**
 * With a string as its only prop, `memo` skips renders caused by the list around it. The button
 * still follows the store through its own hooks.
 */
export const AdAndFilter = memo(({ permatitle }: { permatitle: string }) => (
  <>
    <ExpertsAd />
    <FilterDropDown permatitle={permatitle} />
  </>
));
