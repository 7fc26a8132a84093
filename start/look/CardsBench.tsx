/*
 * Fetches one batch of stories, repeats them until the asked number of rows is reached, and draws
 * them through the app's Rows or through a plain FlatList. Both branches get the same array, so a
 * difference in the measurement comes from the drawing. Nothing is rendered until the rows are in
 * state, so the "ready" mark cannot appear too early.
 */
import { useEffect, useState } from 'react';
import { FlatList, Image, Text, View } from 'react-native';
import { ArticleApi, type ArticleSummary } from '../../app/framework';
import { Rows } from '../../app/streams/list/Rows';
import { rowKey } from '../../app/streams/list/rowKey';
import { useStreamStyle } from '../../app/streams/list/style';
import { type StreamItem, WidgetType } from '../../app/streams/types';

/** Pages of fifteen. */
const PAGES = 20;
const nothing = () => {};

/** As little as a list with these pictures and titles can do. */
const bareRow = ({ item }: { item: StreamItem }) => {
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
  // Kept in state so that the same object survives each render; the effect depends on it and would
  // otherwise fetch again after every setRows.
  const [asked] = useState(() => new URLSearchParams(globalThis.location?.search));
  const [rows, setRows] = useState<StreamItem[]>();
  useEffect(() => {
    // Without "pages" this is 15 * 20 = 300 rows; "pages=2" gives 30.
    const count = 15 * Number(asked.get('pages') ?? PAGES);
    // Stories repeat by the remainder: with 100 of them, row 100 shows story 0 again. The row's
    // index therefore replaces id and key, which keeps them unique.
    void ArticleApi.articlesByCategory('/zentora/topstories/mobile', 1, 100).then((stories) =>
      setRows(
        Array.from({ length: count }, (_, index) => ({
          ...stories[index % stories.length],
          id: `${index}`,
          key: `${index}`,
          type: WidgetType.ARTICLE,
        })),
      ),
    );
  }, [asked]);
  if (!rows) return null;
  return (
    <View {...{ dataSet: { look: 'ready' } }} style={{ flex: 1 }}>
      {asked.has('bare') ? (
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
