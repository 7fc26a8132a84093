/*
 * Waits for the typed text to stand still, then gives the list below the field a new search
 * descriptor. The list makes the request; this component reads the shared search stream from the
 * store to learn whether it is busy. `isTyping` covers the time from the first keystroke until the
 * list has taken over, so that the spinner and the empty view don't flicker in between.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useSelector } from '../../core';
import { SearchEmpty } from '../../experts/ui';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { SearchInputWithFocus } from '../../ui/ui';
import { ArticleStream } from '../list/ArticleStream';
import { getStream } from '../state/selectors';
import { createStream, SEARCH_STREAM } from './descriptor';

const STYLE = ThemeManager.defineComponent('articleSearch', {
  container: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
  // Over the column of cards.
  field: rowColumn,
});

/** A text is searched for when it has stood still this long. */
const PAUSE = 750;
/** By then the list has asked for the results, and its stream is busy instead. */
const HANDED_OVER = 10;

const logQuery = (query: string) =>
  Analytics.logEvent(new AnalyticsData(AnalyticsEvents.SEARCH_QUERY, { [AnalyticsParams.QUERY]: query }));

export interface ArticleSearchProps {
  navigation: { addListener: (event: 'blur', listener: () => void) => () => void };
}

/** A search field over the articles that it finds. */
export const ArticleSearch = ({ navigation }: ArticleSearchProps) => {
  const styles = useStyle(STYLE);
  const [text, setText] = useState('');
  const [isTyping, setTyping] = useState(false);
  const [stream, setStream] = useState(() => createStream(''));
  // Serves both waits in turn: the pause before a search and the handover after it.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isBusy = useSelector((state) => {
    const { loading, refreshing, requesting } = getStream(state, SEARCH_STREAM);
    return loading || refreshing || requesting;
  });
  const isLoading = isBusy || isTyping;

  useEffect(() => navigation.addListener('blur', Keyboard.dismiss), [navigation]);
  // A search still waiting when the screen closes is dropped.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Every call makes a new descriptor, even for the same text, and that new object is what sets
  // off the list's `reload`. Typing ends 10 ms later, 760 ms after the last keystroke.
  const search = (query: string) => {
    setStream(createStream(query));
    logQuery(query);
    timer.current = setTimeout(() => setTyping(false), HANDED_OVER);
  };
  const onSearchTextChange = (typed: string) => {
    setTyping(true);
    setText(typed);
    // Also stops a handover under way, which would otherwise end `isTyping` in the middle of a
    // word.
    clearTimeout(timer.current);
    timer.current = setTimeout(search, PAUSE, typed);
  };
  const clearSearchText = () => {
    // Clearing takes the path of typing: it cancels the search that waits, and after the pause the
    // stream holds an empty query.
    onSearchTextChange('');
    Keyboard.dismiss();
  };

  const hasSearchTerm = text !== '';
  // To React a new function is another component, to be mounted afresh. This one changes just when
  // one of the two values does.
  const Empty = useCallback(
    () => <SearchEmpty hasSearchTerm={hasSearchTerm} isLoading={isLoading} />,
    [hasSearchTerm, isLoading],
  );
  return (
    <View style={styles.container}>
      <View style={styles.field}>
        <SearchInputWithFocus
          deactivateSearchBox={clearSearchText}
          isLoading={isLoading}
          onChange={onSearchTextChange}
          onKeyboardDrop={() => hasSearchTerm && logQuery(text)}
          text={text}
        />
      </View>
      <ArticleStream EmptyComponent={Empty} shouldShowOldResultsWhileLoading stream={stream} />
    </View>
  );
};
