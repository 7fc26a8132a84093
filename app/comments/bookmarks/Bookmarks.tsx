/*
 * Chooses one of five views for the reader's bookmarks: a promotion for signed-out readers, the
 * list, an offline notice, a spinner or an empty message. The order of the checks is the logic,
 * since the first that applies wins. It only reads the store, except that the offline notice can
 * ask for a new sync; the regular sync is started by the tab around it.
 */
import { FlatList, Text, View } from 'react-native';
import { getUser, PostAuthTarget } from '../../auth';
import { SignedOutPromo } from '../../auth/ui';
import { selectIsConnected, useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { BookmarkContainer, Offline } from '../../streams/ui';
import {
  bookmarksTestIds,
  createIdFromPrefix,
  Icons,
  rowColumn,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../ui';
import { Icon, Spinner } from '../../ui/ui';
import { syncBookmarks } from './actions';
import { selectBookmarkedArticlesReverse, selectIsLoading } from './selectors';

const { Colors, FontStyles } = Themed;
/**
 * Shared by the list, the spinner's page and the empty page, so the backdrop stays the same as one
 * gives way to another.
 */
const backgroundColor = Colors.backgroundDefault;

const STYLE = ThemeManager.defineComponent('Bookmarks', {
  list: { flex: 1, backgroundColor },
  // As wide as the streams' column of cards.
  column: { ...rowColumn, paddingTop: 4, paddingBottom: 24 },
  indicator: { flex: 1, justifyContent: 'center', backgroundColor },
});

const EMPTY_STYLE = ThemeManager.defineComponent('BookmarksEmpty', {
  container: { height: '100%', alignItems: 'center', paddingTop: 100, paddingHorizontal: 32, backgroundColor },
  text: {
    ...FontStyles.bold,
    marginTop: 16,
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    flexWrap: 'wrap',
    color: Colors.emptyStateText,
  },
});

const Empty = () => {
  const styles = useStyle(EMPTY_STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('bookmarks');
  return (
    <View style={styles.container} testID={createIdFromPrefix(bookmarksTestIds.EMPTY_BOOKMARKS_CONTAINER)}>
      <Icon accessible={false} color={colors.emptyStateText} name={Icons.icon_nav_bookmarks} size={90} />
      <Text style={styles.text}>{t('You have no bookmarks yet')}</Text>
    </View>
  );
};

export const Bookmarks = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const articles = useSelector(selectBookmarkedArticlesReverse);
  const isSignedIn = useSelector((state) => getUser(state) !== null);
  const isLoading = useSelector(selectIsLoading);
  const isConnected = useSelector(selectIsConnected);

  // Comes before the look at the articles, so any that are still in the store stay hidden from a
  // signed-out reader.
  if (!isSignedIn) return <SignedOutPromo feature={PostAuthTarget.BOOKMARKS} />;
  // Bookmarks at hand outrank both the connection and the loading state: they can be read offline,
  // and a sync doesn't replace them with a spinner.
  if (articles.length > 0) {
    return (
      <FlatList
        contentContainerStyle={styles.column}
        data={articles}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <BookmarkContainer articles={articles} item={item} />}
        style={styles.list}
      />
    );
  }
  // The profile may hold bookmarks that this device has never seen.
  if (!isConnected) return <Offline retry={() => dispatch(syncBookmarks())} />;
  // Reached only with an empty list, so the spinner marks a load that has nothing to show yet.
  if (isLoading) {
    return (
      <View style={styles.indicator}>
        <Spinner color={colors.accent} size="large" />
      </View>
    );
  }
  // Only here is the emptiness certain enough to tell: the reader is signed in and connected, and
  // nothing is loading.
  return <Empty />;
};
