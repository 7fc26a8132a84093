/*
 * Draws the body of the experts' listing: a link to the browse page, and beneath it either a
 * spinner or the list of cards. The parent passes in the experts and the loading flag, while the
 * recent questions of those experts are requested here through the store. The component is
 * memoised, so the parent has to keep the array and the press handler the same between renders, or
 * the cards are drawn again.
 */
import { memo, useEffect } from 'react';
import { FlatList, Text, View } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters, AnalyticsParams } from '../../analytics';
import { useDispatch } from '../../core';
import { configGet } from '../../core/config';
import { useTranslation } from '../../i18n';
import { useGetTabListMarginBottomStyle } from '../../navigation';
import { Icons, rowColumn, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, Spinner, TrackedTouchable } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { ExpertCard } from '../card/ExpertCard';
import { ExpertsAd } from '../ExpertsAd';
import type { Expert } from '../types';

const BUTTON_STYLE = ThemeManager.defineComponent('BrowseExpertsButton', {
  bar: {
    ...rowColumn,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    paddingHorizontal: 14,
    paddingTop: 4,
    paddingBottom: 12,
  },
  text: { ...Themed.FontStyles.bold, fontSize: 14, lineHeight: 20, color: Themed.Colors.link },
});

const STYLE = ThemeManager.defineComponent('ExpertsListing', {
  container: { flex: 1 },
  spinner: { marginTop: 48 },
  content: rowColumn,
});

interface BrowseExpertsButtonProps {
  onPress: () => void;
  analyticsName: string;
  analyticsParams: AnalyticsParameters;
}

/**
 * The props are spread first, so the `hitSlop` and `style` given here win over any that a caller
 * might pass. The hit area reaches 8 points above the bar.
 */
const BrowseExpertsButton = (props: BrowseExpertsButtonProps) => {
  const styles = useStyle(BUTTON_STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('experts');
  return (
    <TrackedTouchable {...props} hitSlop={{ top: 8 }} style={styles.bar}>
      <Text style={styles.text}>{t('Browse by expert')}</Text>
      <Icon accessible={false} color={colors.link} name={Icons.icon_arrow_next} size={12} />
    </TrackedTouchable>
  );
};

/**
 * `onBrowsePress` should keep its identity between renders. A fresh function each time would
 * defeat the memo.
 */
interface ExpertsProps {
  breadcrumb: string;
  isLoading: boolean;
  experts: Expert[];
  onBrowsePress: () => void;
}

/** A card for each expert, under an advert. */
export const Experts = memo(({ breadcrumb, isLoading, experts, onBrowsePress }: ExpertsProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const clearOfTabBar = useGetTabListMarginBottomStyle();
  // The limits from the configuration are spread into each card before the explicit props, so
  // those win where names clash.
  const limits = configGet().experts;

  // Depends on the identity of the array, not on its contents: a new array with the same experts
  // sends all the requests again. An expert without a permatitle can't be asked about and is
  // skipped.
  useEffect(() => {
    for (const { permatitle } of experts)
      if (permatitle) dispatch(ExpertsActions.requestRecentQuestionsByPermatitle({ permatitle }));
  }, [dispatch, experts]);

  // The browse link stays outside the choice between spinner and list, so it can be pressed while
  // the experts load. A card whose expert has no id is keyed by position, so the third one gets
  // "at-2".
  return (
    <>
      <BrowseExpertsButton
        analyticsName={AnalyticsEvents.EXPERTS_LIST_LINK}
        analyticsParams={{ [AnalyticsParams.BREADCRUMB]: breadcrumb }}
        onPress={onBrowsePress}
      />
      <View style={styles.container}>
        {isLoading ? (
          <Spinner color={colors.accent} size="large" style={styles.spinner} />
        ) : (
          <FlatList
            contentContainerStyle={styles.content}
            data={experts}
            initialNumToRender={3}
            keyboardShouldPersistTaps="handled"
            keyExtractor={({ expertId }, index) => expertId || `at-${index}`}
            ListFooterComponent={<View style={clearOfTabBar} />}
            ListHeaderComponent={<ExpertsAd withoutSize="300x600" />}
            removeClippedSubviews
            renderItem={({ item }) => <ExpertCard {...limits} disableNavigation={false} expert={item} hasRecentQA />}
          />
        )}
      </View>
    </>
  );
});
