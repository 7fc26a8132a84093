import { memo } from 'react';
import { FlatList, Keyboard, View } from 'react-native';
import { useDispatch, useSelector } from '../../core';
import { useGetTabListMarginBottomStyle } from '../../navigation';
import { rowColumn, ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { QuestionLink } from '../QuestionRowItem';
import { SearchEmpty } from '../SearchEmpty';
import { getSearchIsLoading, getSearchResults, getSite } from '../selectors';
import { SearchView } from './SearchView';

export const EXPERTS_NAME = 'experts';

const STYLE = ThemeManager.defineComponent('ExpertSearch', { content: { ...rowColumn, paddingTop: 8 } });

const NoResults = () => <SearchEmpty hasSearchTerm isLoading={useSelector(getSearchIsLoading)} />;

const ExpertSearch = ({ isShown }: { isShown: boolean }) => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const clearOfTabBar = useGetTabListMarginBottomStyle();
  const results = useSelector(getSearchResults);
  const site = useSelector(getSite);
  if (results.length === 0) return <NoResults />;
  return (
    <>
      {isShown && <SearchView tab={EXPERTS_NAME} />}
      <FlatList
        contentContainerStyle={styles.content}
        data={results}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        ListFooterComponent={<View style={clearOfTabBar} />}
        onEndReached={() => dispatch(ExpertsActions.requestNextPage())}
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
