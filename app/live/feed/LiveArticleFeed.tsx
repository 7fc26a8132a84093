/*
 * Lists the posts below the article's header, with a notice on top when newer ones wait. The posts
 * and the loading belong to the caller; this view reports that the end is near, that the reader
 * has scrolled, or that the notice was pressed. What it does itself is scroll to the first post,
 * for the notice and for the rows.
 */
import { type ComponentType, type ReactElement, useCallback, useRef } from 'react';
import { FlatList, type ListRenderItem, Platform, View } from 'react-native';
import { useScrollEnd } from '../../../platform/scrollEnd';
import { ZQUtils } from '../../core';
import { useTranslation } from '../../i18n';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { LiveArticleFeedRenderItem } from '../posts/LiveArticleFeedRenderItem';
import { keyOf, type LiveFeedItem } from './feed';
import { type ArticleNames, NewPostsView } from './NewPostsView';

const STYLE = ThemeManager.defineComponent('liveArticleFeed', {
  container: { flex: 1 },
  list: { backgroundColor: Themed.Colors.primaryLight },
  content: rowColumn,
});

export interface LiveArticleFeedProps extends ArticleNames {
  items: LiveFeedItem[];
  /**
   * An element and not a function, unlike renderSeparator, which is a component that the list
   * creates between rows.
   */
  renderHeader: ReactElement;
  headerViewHeight: number;
  renderSeparator: ComponentType;
  renderFooter: ReactElement;
  loadNextPage: () => void;
  /**
   * Counted in visible lengths of the list: 0.5 asks for the next page when half a screen is left.
   */
  endReachedThreshold: number;
  /** The reader has scrolled. */
  onScrollEnd?: () => void;
  newPostsAvailable: boolean;
  loadNewPosts: () => void;
  /** Off where the view around has a notice of its own. */
  renderNewPostsAvailable?: boolean;
}

/** The posts under the article's header. */
export const LiveArticleFeed = (props: LiveArticleFeedProps) => {
  const { articleId, breadcrumb, permatitle, renderNewPostsAvailable = true } = props;
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const list = useRef<FlatList<LiveFeedItem>>(null);

  // Rows keep the `scrollToTop` that they were built with, so it has to read the header's latest height by itself.
  const offset = useRef(0);
  // Written in each render, so a header that grows, say from 200 to 450, moves the target without
  // a new callback.
  offset.current = props.headerViewHeight;
  // Goes to the first post and not to the very top: with a header of 320 the list stops at 320,
  // just past it. It reads nothing but refs, so it needs no dependencies and stays the same
  // function.
  const scrollToTop = useCallback(() => list.current?.scrollToOffset({ offset: offset.current, animated: true }), []);

  // Stable as long as the article is, so that a render caused by the notice or the header's height
  // doesn't give the list a new row function.
  const renderItem = useCallback<ListRenderItem<LiveFeedItem>>(
    ({ item }) => <LiveArticleFeedRenderItem articleId={articleId} item={item} scrollToTop={scrollToTop} />,
    [articleId, scrollToTop],
  );

  // Wrapped so that the latest onScrollEnd is looked up at each call; a caller may leave it out.
  const endListeners = useScrollEnd(() => props.onScrollEnd?.());

  // A windowSize of 11 keeps about five screens of rows on each side of the visible one; the small
  // first batch and the steps of three keep a long feed from blocking the start. The scroll
  // listeners are spread first, so a prop of the same name below would replace them.
  return (
    <View style={styles.container}>
      <NewPostsView
        articleId={articleId}
        breadcrumb={breadcrumb}
        isActive={renderNewPostsAvailable && props.newPostsAvailable}
        loadNewPosts={() => {
          // The scroll is asked for before the loading, so the reader is on the way to the first
          // post whether or not the new ones come.
          scrollToTop();
          props.loadNewPosts();
        }}
        permatitle={permatitle}
        title={t('New Posts')}
      />
      <FlatList
        {...endListeners}
        contentContainerStyle={styles.content}
        data={props.items}
        ItemSeparatorComponent={props.renderSeparator}
        initialNumToRender={5}
        keyExtractor={keyOf}
        ListFooterComponent={props.renderFooter}
        ListHeaderComponent={props.renderHeader}
        maxToRenderPerBatch={3}
        onEndReached={props.loadNextPage}
        onEndReachedThreshold={props.endReachedThreshold}
        overScrollMode={ZQUtils.disableOverScrollForAndroid()}
        ref={list}
        removeClippedSubviews={Platform.OS !== 'web'}
        renderItem={renderItem}
        style={styles.list}
        windowSize={11}
      />
    </View>
  );
};
