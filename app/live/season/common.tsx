/*
 * Holds the parts that the season's screens are built from: page, card, list, date cell, failure
 * text and header options. A screen puts its content into a page, which adds the advert and keeps
 * clear of the tab bar, and hands its rows to the list together with a `ListState`. The `error` in
 * that state is what `useFailureText` draws from the store, and the list shows it where the rows
 * would be.
 */
import type { ReactElement, ReactNode } from 'react';
import { FlatList, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { AdManager } from '../../analytics';
import { Interstitial } from '../../analytics/ui';
import { getState, isRecord, useSelector } from '../../core';
import { getCurrentSite, PlatformConstants } from '../../core/config';
import type { RootState } from '../../core/types';
import { dayjs } from '../../i18n';
import { type ScreenOptions, type ScreenProps, useGetTabListMarginBottomStyle } from '../../navigation';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { HeaderBackButton } from '../../ui/ui';
import type { Failure } from '../formulaOne/actions';
import { bold, faint, hairline, raised, regular, row } from '../style';
import { timeOf } from '../values';

const { Colors, FontSizes } = Themed;

const PAGE_STYLE = ThemeManager.defineComponent('FormulaOne.Common.PageContainer', {
  container: { flex: 1, backgroundColor: Colors.backgroundMedium },
  content: { flex: 1 },
});
/**
 * `borderRadius` has to follow the spread of `raised`, whose own radius of 4 it replaces with 2.
 */
const CARD_STYLE = ThemeManager.defineComponent('FormulaOne.Common.Card', {
  card: { ...raised, ...rowColumn, flex: 1, borderRadius: 2 },
});
export const TABLE_STYLE = ThemeManager.defineComponent('FormulaOne.Common.Table', {
  header: { ...row, paddingBottom: 10, borderBottomWidth: 1, borderBottomColor: Colors.loaderBorderColor },
  heading: { ...bold, fontSize: FontSizes.medium },
  row: { ...row, ...hairline, paddingVertical: 8 },
  date: { ...bold, fontSize: FontSizes.h6, color: Colors.separator },
  grandPrix: { ...bold, fontSize: FontSizes.h6 },
  light: { ...regular, fontSize: FontSizes.h6, color: Colors.formulaOneLightText },
  empty: { ...faint, fontSize: FontSizes.h6, paddingVertical: 24, textAlign: 'center' },
});

interface BoxProps {
  padding?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The caller's `style` comes last and so wins over the theme. A side's own padding also outranks
 * the general one: `padding={0}` with a `paddingBottom` of 24 leaves 24 below and nothing on the
 * other sides.
 */
export const PageContainer = ({ padding = 11, style, children }: BoxProps) => (
  <View style={[useStyle(PAGE_STYLE).container, { padding }, style]}>{children}</View>
);

interface SeasonPageProps extends BoxProps {
  /** What the adverts' configuration calls the page. */
  name: 'results' | 'schedule' | 'standings';
}

/** A whole page, which ends above the floating tab bar or the phone's lower edge. */
export const SeasonPage = ({ name, children, ...box }: SeasonPageProps) => {
  // The adverts' configuration may lack the whole section or just this page. The optional chaining
  // then passes undefined for the missing values, and the page's content is drawn all the same.
  const adverts = AdManager.config.formulaOne;
  return (
    <PageContainer {...box}>
      <Interstitial
        active
        adUnit={adverts?.[name]?.adUnit}
        contentUrl={adverts?.[name]?.contentUrl}
        keywords={{ kw: adverts?.name }}
      />
      <View style={[useStyle(PAGE_STYLE).content, useGetTabListMarginBottomStyle()]}>{children}</View>
    </PageContainer>
  );
};

export const Card = ({ padding = 14, style, children }: BoxProps) => (
  <View style={[useStyle(CARD_STYLE).card, { padding }, style]}>{children}</View>
);

/**
 * What a list knows about its load, apart from the rows. If both fields are set, `error` is the
 * one that is shown.
 */
export interface ListState {
  loading: boolean;
  /** Why it couldn't be loaded. */
  error?: string;
}

/**
 * `Entry` can be of any shape, because the table never looks into an entry: `renderRow` gets it
 * with its index, counted from 0.
 */
interface TableProps<Entry> extends ListState {
  data: Entry[];
  header: ReactElement;
  renderRow: (entry: Entry, index: number) => ReactElement;
  fetchingText: string;
  emptyText: string;
}

/** A season's list. Its heading stays, whatever there is to say in place of the rows. */
export const Table = <Entry,>({
  data,
  header,
  renderRow,
  loading,
  error,
  fetchingText,
  emptyText,
}: TableProps<Entry>) => {
  // The message appears only while `data` is empty: an error comes first, then the waiting text,
  // then the empty text. With rows present, neither a new load nor a failure is announced. The
  // keys are places in the list, so entries need no id, but state kept inside a row would stay
  // with the place and not follow its entry when the order changes.
  const styles = useStyle(TABLE_STYLE);
  return (
    <FlatList
      data={data}
      initialNumToRender={24}
      keyExtractor={(_, index) => String(index)}
      ListEmptyComponent={<Text style={styles.empty}>{error || (loading ? fetchingText : emptyText)}</Text>}
      ListHeaderComponent={<View style={styles.header}>{header}</View>}
      renderItem={({ item, index }) => renderRow(item, index)}
      showsVerticalScrollIndicator={false}
      // No row takes the keyboard's focus, so the list must, to be scrolled.
      tabIndex={0}
    />
  );
};

export const TableRow = ({ children }: { children: ReactNode }) => (
  <View style={useStyle(TABLE_STYLE).row}>{children}</View>
);

/** In the device's time zone. A date that can't be read is left out. */
export const formatted = (date: string, pattern: string) =>
  timeOf(date) === undefined ? '' : dayjs(date).format(pattern);

/**
 * `flex` is the cell's share of the row's width. A date of '2030-03-07T12:00:00' reads '07 Mar
 * 2030', while one such as 'soon' gives an empty text above the name.
 */
export const GrandPrix = ({ date, name, flex }: { date: string; name: string; flex: number }) => {
  const styles = useStyle(TABLE_STYLE);
  return (
    <View style={{ flex }}>
      <Text style={styles.date}>{formatted(date, 'DD MMM YYYY')}</Text>
      <Text style={styles.grandPrix}>{name}</Text>
    </View>
  );
};

/**
 * Takes the first text among the failure's message, the error itself and the error's own message.
 * An empty `message` is turned into undefined so that the search goes on: '' with an error of {
 * message: 'Timed out' } gives 'Timed out'. For an error that is no record the last candidate is
 * false or undefined, which the search passes over.
 */
const checkForErrorMessage = ({ message, error }: Failure) =>
  [message || undefined, error, isRecord(error) && error.message].find((text) => typeof text === 'string');

/**
 * The error data is read only while `hasFailed` holds, so data left from an earlier failure isn't
 * shown. The selector returns a text and not the failure object, so an equal failure stored anew
 * yields an equal value.
 */
export const useFailureText = (hasFailed: (state: RootState) => boolean, errorData: (state: RootState) => Failure) =>
  useSelector((state) => (hasFailed(state) ? checkForErrorMessage(errorData(state)) : undefined));

/** The header wears the colours of the site that the reader came from. */
export const seasonOptions =
  (analyticsName: string) =>
  ({ navigation }: ScreenProps): ScreenOptions => {
    // Options are worked out outside a component, where hooks can't be used, so the state is read
    // directly. A later change of site shows only when the options are worked out again.
    const site = getCurrentSite(getState());
    return {
      analyticsName,
      ...PlatformConstants.instance.style.headerForSite(site),
      // Must stay below the spread, so that it wins over any `headerLeft` in the site's header
      // style.
      headerLeft: () => <HeaderBackButton color={site?.color} navigation={navigation} />,
    };
  };
