/*
 * Fills a list with a fixed number of article rows made from one fetched set of stories, and draws
 * them either with the app's own list or with a plain FlatList, so that the two can be compared on
 * equal data. Nothing is drawn until the stories have arrived, and the "ready" mark appears
 * together with the rows.
 */
import { useEffect, useState } from 'react';
import { FlatList, Image, Text, View } from 'react-native';
import { ArticleApi, type ArticleSummary } from '../framework';
import { Rows } from './list/Rows';
import { rowKey } from './list/rowKey';
import { useStreamStyle } from './list/style';
import { type StreamItem, WidgetType } from './types';

const COUNT = 300;
const nothing = () => {};

/** As little as a list with these pictures and titles can do. */
const bareRow = ({ item }: { item: StreamItem }) => {
  // The fixed height of 164 equals the least a real card takes up: its minimum height of 156 and
  // margins of 4 above and below.
  const { title, thumbnails } = item as unknown as ArticleSummary;
  return (
    <View style={{ flexDirection: 'row', height: 164 }}>
      <Text style={{ flex: 1 }}>{title}</Text>
      <Image source={{ uri: thumbnails?.small }} style={{ width: 95, height: 95 }} />
    </View>
  );
};

/** Three hundred article cards, or with "&bare" the same stories in a bare list. The measurement scrolls both. */
export const CardsBench = () => {
  const styles = useStreamStyle();
  const [rows, setRows] = useState<StreamItem[]>();
  useEffect(() => {
    // Stories repeat to fill the list: with 100 of them, row 250 shows story 50. The row's index
    // replaces the story's id and key, since repeated ones would give several rows the same key.
    void ArticleApi.articlesByCategory('/zentora/topstories/mobile', 1, 100).then((stories) =>
      setRows(
        Array.from({ length: COUNT }, (_, index) => ({
          ...stories[index % stories.length],
          id: `${index}`,
          key: `${index}`,
          type: WidgetType.ARTICLE,
        })),
      ),
    );
  }, []);
  if (!rows) return null;
  // Where there is no location, the search is undefined, the parameters are empty and the app's
  // own list is drawn.
  const isBare = new URLSearchParams(globalThis.location?.search).has('bare');
  return (
    <View {...{ dataSet: { look: 'ready' } }} style={{ flex: 1 }}>
      {isBare ? (
        <FlatList
          data={rows}
          initialNumToRender={10}
          keyExtractor={rowKey}
          maxToRenderPerBatch={4}
          renderItem={bareRow}
          style={styles.list}
          updateCellsBatchingPeriod={50}
          windowSize={5}
        />
      ) : (
        <Rows onEnd={nothing} onRefresh={nothing} rows={rows} />
      )}
    </View>
  );
};
