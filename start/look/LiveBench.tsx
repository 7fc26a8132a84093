/*
 * Generates its posts when the module loads, turns them into feed items once on mounting, and
 * shows them in the app's LiveArticleFeed or in a plain FlatList. The loading callbacks do
 * nothing, so the feed keeps the items it began with.
 */
import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { beginFeed } from '../../app/live/feed/feed';
import { LiveArticleFeed } from '../../app/live/feed/LiveArticleFeed';
import { Divider, GroupHeader } from '../../app/live/posts/pieces';
import { SportEventTable } from '../../app/live/posts/sportEvents';

const nothing = () => {};
const words = 'Gusts at the breakwater are down to 84 km/h, the first reading under 90 since we opened this page.';
const bareText = { fontSize: 18, lineHeight: 24, margin: 34 };

/**
 * Each post is a minute older than the one before it, so the list runs newest first: post 0 is
 * from now, post 299 from 299 minutes ago.
 */
const posts = Array.from({ length: 300 }, (_, id) => ({
  id,
  postDate: new Date(Date.now() - id * 60_000).toISOString(),
  text: `Post ${id}. ${words}`,
}));

/**
 * The names are read from the table, so an entry added there shows up here too; "PitStop" is
 * appended by hand and comes last.
 */
const events = [...SportEventTable.map(({ name }) => name), 'PitStop'].map((name, id) => ({
  id,
  text: name,
  embedType: 'Sport',
  sportEventType: name,
}));

/**
 * Three hundred posts to scroll; with "&bare" their texts in a bare list, with "&events" every sport event under a
 * group's name.
 */
export const LiveBench = () => {
  const [asked] = useState(() => new URLSearchParams(globalThis.location?.search));
  // The initialiser runs on the first render only, so the items stay the same array afterwards.
  // "bare" wins over "events": the plain list always draws the posts.
  const [{ items }] = useState(() => beginFeed('LIVE NEWS FEED', asked.has('events') ? events : posts));
  return (
    <View {...{ dataSet: { look: 'ready' } }} style={{ flex: 1 }}>
      {asked.has('bare') ? (
        <FlatList data={posts} renderItem={({ item }) => <Text style={bareText}>{item.text}</Text>} />
      ) : (
        <LiveArticleFeed
          articleId=""
          breadcrumb=""
          endReachedThreshold={0.5}
          headerViewHeight={0}
          items={items}
          loadNewPosts={nothing}
          loadNextPage={nothing}
          newPostsAvailable={false}
          permatitle=""
          renderFooter={<View />}
          renderHeader={asked.has('events') ? <GroupHeader title="Match events" /> : <View />}
          renderSeparator={Divider}
        />
      )}
    </View>
  );
};
