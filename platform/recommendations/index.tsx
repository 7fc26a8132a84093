/*
 * Draws recommendations as a list that grows page by page. The usePages hook supplies the pages,
 * and the parent decides when to load more: through the ref it reads the widget's height and calls
 * loadMore. A press on an organic item goes to the parent, and one on a paid item opens its
 * address through the system.
 */
import { memo, useImperativeHandle, useRef } from 'react';
import { ActivityIndicator, Image, Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Recommendation, WidgetProps } from './types';
import { usePages } from './usePages';

export type { WidgetHandle } from './types';

// Stands in for the recommendation service's widget, and draws what the local twin answers.

const styles = StyleSheet.create({
  widget: { width: '100%', maxWidth: 608, paddingHorizontal: 16 },
  heading: { marginTop: 24, marginBottom: 4, fontSize: 20, lineHeight: 26, color: '#212121' },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: '#0000001a' },
  pressed: { opacity: 0.6 },
  picture: { width: 112, height: 75, borderRadius: 2, backgroundColor: '#0000000f' },
  words: { flex: 1, gap: 4 },
  title: { fontSize: 16, lineHeight: 20, color: '#212121' },
  source: { fontSize: 12, lineHeight: 16, color: '#616161' },
  loader: { justifyContent: 'center' },
});

type RowProps = Pick<WidgetProps, 'onOrganicClick' | 'fonts'> & { item: Recommendation; paid: string };

/**
 * Kept by memo, so a new page doesn't redraw the rows before it, as long as the parent passes the
 * same fonts and the same onOrganicClick each time.
 */
const Row = memo(({ item: { title, url, picture, source, isPaid }, onOrganicClick, fonts, paid }: RowProps) => (
  <Pressable
    accessibilityRole="link"
    onPress={() => (isPaid ? Linking.openURL(url).catch(() => {}) : onOrganicClick(url))}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    testID="recommendation"
  >
    <Image aria-hidden source={{ uri: picture }} style={styles.picture} />
    <View style={styles.words}>
      <Text style={[fonts.bold, styles.title]}>{title}</Text>
      <Text style={[fonts.regular, styles.source]}>{isPaid ? `${paid} · ${source}` : source}</Text>
    </View>
  </Pressable>
));

export const OutbrainWidget = ({
  ref,
  onOrganicClick,
  loaderColor,
  extraHeight,
  fonts,
  texts,
  ...request
}: WidgetProps) => {
  // What is left of the props after the ones for drawing describes the request.
  const { pages, isLoading, loadMore } = usePages(request);
  // A ref and not state, because nothing drawn here depends on it and a new layout needs no
  // redraw.
  const contentHeight = useRef(0);
  // Without a list of dependencies the handle is renewed at each render, so it has the latest
  // extraHeight and loadMore.
  useImperativeHandle(ref, () => ({
    // A getter, so the parent reads the height of the moment. Content of 900 with an extraHeight
    // of 80 gives 980; before the first layout it is extraHeight alone.
    get height() {
      return contentHeight.current + extraHeight;
    },
    loadMore,
  }));

  const items = pages.flatMap((page) => page.items);
  return (
    <View style={styles.widget}>
      <View
        onLayout={({ nativeEvent }) => {
          // Measures the heading and the rows but not the loader's space, which is added in the
          // handle. That space is kept even when nothing loads, so the total doesn't jump when the
          // spinner comes or goes.
          contentHeight.current = nativeEvent.layout.height;
        }}
        testID="recommendations"
      >
        {items.length ? (
          <Text accessibilityRole="header" style={[fonts.bold, styles.heading]}>
            {texts.heading}
          </Text>
        ) : null}
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list only grows, and an advert comes again.
          <Row fonts={fonts} item={item} key={index} onOrganicClick={onOrganicClick} paid={texts.paid} />
        ))}
      </View>
      <View style={[styles.loader, { height: extraHeight }]}>
        {isLoading ? <ActivityIndicator color={loaderColor} /> : null}
      </View>
    </View>
  );
};
