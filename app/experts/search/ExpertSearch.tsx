import { memo } from 'react';
import { FlatList, Keyboard, View } from 'react-native';
import { useSelector } from '../../core';
import { useGetTabListMarginBottomStyle } from '../../navigation';
import { rowColumn, ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary, KvDataFailedComponent } from '../../ui/ui';
import { QuestionLink } from '../QuestionRowItem';
import {
  getSearchHasFailed,
  getSearchIsLoading,
  getSearchResults,
  getSearchStream,
  getSite,
  isFirstPageMissing,
} from '../selectors';
import { NoResults } from './NoResults';
import { SearchView } from './SearchView';
import { useNextPage } from './useNextPage';
import { useSearchAgain } from './useSearchAgain';

export const EXPERTS_NAME = 'experts';

const STYLE = ThemeManager.defineComponent('ExpertSearch', {
  content: { ...rowColumn, paddingTop: 8 },
  // The tab bar's middle button rises over the bar.
  failure: { paddingBottom: 16 },
});

const NoQuestions = () => <NoResults hasSearchTerm isLoading={useSelector(getSearchIsLoading)} />;

/** Below the results: their next page didn't come. Above them: the search failed, and they are an earlier one's. */
const Failure = ({ place }: { place: 'above' | 'below' }) => {
  const styles = useStyle(STYLE);
  const searchAgain = useSearchAgain();
  const isHere = useSelector((state) => getSearchHasFailed(state) && isFirstPageMissing(state) === (place === 'above'));
  if (!isHere) return null;
  return (
    <View style={styles.failure}>
      <KvDataFailedComponent onPress={searchAgain} />
    </View>
  );
};

const ExpertSearch = ({ isShown }: { isShown: boolean }) => {
  const styles = useStyle(STYLE);
  const paging = useNextPage();
  const clearOfTabBar = useGetTabListMarginBottomStyle();
  const results = useSelector(getSearchResults);
  // The term that found them. The reader may have typed on.
  const { query } = useSelector(getSearchStream);
  const site = useSelector(getSite);
  if (results.length === 0) return <NoQuestions />;
  return (
    <>
      {isShown && <SearchView tab={EXPERTS_NAME} />}
      {/* Not in the list, which may have been scrolled. */}
      <Failure place="above" />
      <FlatList
        {...paging}
        contentContainerStyle={styles.content}
        data={results}
        // Another term's results begin at their top.
        key={query}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        ListFooterComponent={
          <View style={clearOfTabBar}>
            <Failure place="below" />
          </View>
        }
        onEndReachedThreshold={0.2}
        // Not `keyboardDismissMode`: in the browser that also ends the typing when new results move the list.
        onScrollBeginDrag={Keyboard.dismiss}
        renderItem={({ item }) => (
          <QuestionLink question={item} site={site} text={item.questionTextShort || item.title} />
        )}
      />
    </>
  );
};

/** The questions that the term finds. The old ones stay while a new term is searched for. */
export const ExpertSearchScreen = memo(({ isShown }: { isShown: boolean }) => (
  <ErrorBoundary name="ExpertsScreen">
    <ExpertSearch isShown={isShown} />
  </ErrorBoundary>
));
