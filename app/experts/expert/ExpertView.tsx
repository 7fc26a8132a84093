/*
 * Shows an expert's page: their card, then the advertisement with the filter, then the questions.
 * `ExpertView` decides which expert to show, or whether to show a spinner or a retry instead, and
 * hands the expert to `Questions`. That one gets its data and paging from `useQuestionList` and
 * lays them out as rows of a single list. The header's title and the analytics are worked out
 * separately in `navigationOptions`, from the state and the route.
 */
import { memo, useMemo } from 'react';
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native';
import { dockingHeader } from '../../../platform/dockingHeader';
import { AnalyticsParams, AnalyticsScreens, siteNamePlaceholder } from '../../analytics';
import { getState, useSelector } from '../../core';
import { configGet, getCurrentSite } from '../../core/config';
import { useTranslation } from '../../i18n';
import {
  type RouteActions,
  type ScreenOptions,
  type ScreenProps,
  useGetTabListMarginBottomStyle,
} from '../../navigation';
import { KvDataFailedComponent, Loader } from '../../ui/ui';
import { ExpertCard } from '../card/ExpertCard';
import { siteHeader, useHeaderTitle } from '../header';
import { useExpertsHeldBefore, useGetExpert, useGetSite, useLoadExperts } from '../hooks';
import { QuestionLink } from '../QuestionRowItem';
import { getExpertOfPage, getExperts, getIsLoadingExperts, getIsLoadingQuestions } from '../selectors';
import type { Expert, ExpertQuestionRecord } from '../types';
import { AdAndFilter } from './AdAndFilter';
import { useExpertViewStyle } from './style';
import { useQuestionList } from './useQuestionList';

const ExpertsLoading = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[useExpertViewStyle().loading, style]}>
    <Loader />
  </View>
);

const Failed = ({ retry }: { retry: () => void }) => {
  const { t } = useTranslation('experts');
  return <KvDataFailedComponent errorText={t('Unable to load your expert')} onPress={retry} />;
};

/**
 * Subscribes to the loading flag itself, so a change of the flag needn't render the whole list
 * again. Both branches take the same style, which keeps the height equal.
 */
const Footer = () => {
  const style = [useExpertViewStyle().footer, useGetTabListMarginBottomStyle()];
  return useSelector(getIsLoadingQuestions) ? <ExpertsLoading style={style} /> : <View style={style} />;
};

/**
 * The advertisement and filter are a row of the list like the questions; `renderItem` tells them
 * apart by the `showAd` key.
 */
type Row = ExpertQuestionRecord | { showAd: true };

/**
 * Mounted with the permatitle as its key, so another expert gets a new list with its own scroll
 * position and refs instead of those of the previous one.
 */
const Questions = memo(({ expert, site, active }: { expert: Expert; site: string; active: boolean }) => {
  const { permatitle } = expert;
  const styles = useExpertViewStyle();
  // `hasAny` is about the list held for the expert, `questions` about the current filter. With ten
  // questions there are eleven rows; with a list held but `questions` undefined there is the
  // filter row alone; with nothing held there are none.
  const { questions, hasAny, hasFailed, retry, loadNextPage } = useQuestionList(permatitle, active);
  // The filter's control stays on the screen while the answers for another filter are awaited, or when they fail.
  const rows = useMemo<Row[]>(() => (hasAny ? [{ showAd: true }, ...(questions ?? [])] : []), [hasAny, questions]);
  // Takes the footer's place while there are no questions to draw, so the card above stays visible
  // during loading and after a failure.
  const standIn = hasFailed ? <Failed retry={retry} /> : <ExpertsLoading />;
  return (
    <FlatList
      {...dockingHeader}
      contentContainerStyle={styles.content}
      data={rows}
      initialNumToRender={6}
      maxToRenderPerBatch={5}
      windowSize={31}
      keyExtractor={(_, index) => String(index)}
      ListFooterComponent={questions?.length ? Footer : standIn}
      ListHeaderComponent={
        <View style={styles.card}>
          <ExpertCard {...configGet().experts} disableNavigation expert={expert} hasRecentQA={false} />
        </View>
      }
      onEndReached={loadNextPage}
      onEndReachedThreshold={0.2}
      // On Android clipping takes a header that has stuck out of the list.
      removeClippedSubviews={false}
      renderItem={({ item }) =>
        'showAd' in item ? (
          <AdAndFilter permatitle={permatitle} />
        ) : (
          <QuestionLink expertPermatitle={permatitle} question={item} site={site} text={item.question} />
        )
      }
    />
  );
});

type RouteProps = ScreenProps<typeof RouteActions.ExpertView>;

/** One expert and their answers. As a site's advice column it is a page of home, without a route, and shows the site's first expert. */
export const ExpertView = ({ route, active = true }: Partial<RouteProps> & { active?: boolean }) => {
  const styles = useExpertViewStyle();
  const permatitle = route?.params?.expertPermatitle;
  const site = useGetSite();
  // What was held before tells a list left over from another site from one that belongs to this
  // site.
  const heldBefore = useExpertsHeldBefore(site);
  const isLoading = useSelector(getIsLoadingExperts);
  const found = useGetExpert(permatitle);
  // True only for an expert named by the route and already held. Without a route it stays false
  // even if `found` is set, since that one may be another site's.
  const loadExperts = useLoadExperts(site, Boolean(permatitle && found));
  // While the list is still another site's, its first expert isn't this site's columnist.
  const isStillHeld = useSelector((state) => !permatitle && getExperts(state) === heldBefore.experts);
  // After a switch of site the store may still hold the very same list object, so its first expert
  // is withheld until the list is replaced. With a permatitle in the route `isStillHeld` is false,
  // and the expert is shown at once.
  const isOfOtherSite = isStillHeld && (heldBefore.site !== site || heldBefore.isLoading);
  const expert = isOfOtherSite ? undefined : found;
  useHeaderTitle(active ? expert?.displayname : undefined, route && expert?.displayname);

  // Chosen only when there is no expert to show; the retry loads the experts of the current site
  // again.
  const waitingOrFailed = isLoading ? <ExpertsLoading /> : <Failed retry={loadExperts} />;
  return (
    <View style={styles.container}>
      {expert ? <Questions active={active} expert={expert} key={expert.permatitle} site={site} /> : waitingOrFailed}
    </View>
  );
};

// Runs outside of rendering, where hooks can't be used, so it reads the state directly and doesn't
// follow later changes.
ExpertView.navigationOptions = ({ route, navigation }: RouteProps): ScreenOptions => {
  const state = getState();
  const expert = getExpertOfPage(state, route.params?.expertPermatitle);
  // The expert's own spelling comes first, then the one in the route. The empty string keeps
  // "undefined" out of the analytics texts below.
  const permatitle = expert?.permatitle ?? route.params?.expertPermatitle ?? '';
  return {
    ...siteHeader(navigation),
    headerTitle: expert?.displayname || 'expert',
    analyticsName: AnalyticsScreens.CATEGORY_VIEW,
    analyticsParams: {
      [AnalyticsParams.BREADCRUMB]: `${getCurrentSite(state).id}/experts/${permatitle}`,
      [AnalyticsParams.PERMATITLE]: permatitle,
      [AnalyticsParams.SCREEN_NAME]: `${permatitle} | ${siteNamePlaceholder}`,
    },
  };
};
