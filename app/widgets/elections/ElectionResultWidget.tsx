/*
 * Shows the election's areas as a strip of pages that turns by itself, by arrows and by swipes.
 * The widget first asks for the component; once that has put a type and a year into the store, it
 * asks for the results and passes the areas to `Strip`. There the timer and the arrows both go
 * through `move`, whereas a swipe reports the offset at which it came to rest. All of them end in
 * `chosen`, from which the visible page is derived.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useScrollEnd } from '../../../platform/scrollEnd';
import { useDispatch, useSelector } from '../../core';
import { configGet } from '../../core/config';
import { deepLink } from '../../navigation/links';
import { useWithStories } from '../../streams/ui';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { OwnSwipes } from '../../ui/pager/ui';
import { ElectionsActions } from './actions';
import { ElectionResultItem } from './ElectionResultItem';
import { ElectionsSelectors } from './slice';
import type { ElectionAreaResult } from './types';

const TURN_MS = 5000;
/** A browser's offsets have fractions: a page at rest may lie this far past its boundary. */
const TOLERANCE = 2;

const STYLE = ThemeManager.defineComponent('ElectionResultWidget', {
  strip: { marginVertical: 4, backgroundColor: Themed.Colors.accentSecondary },
});

/**
 * Rounds up once the tolerance is off. With pages of 390, an offset of 390.4 gives 388.4 / 390 and
 * so page 1, and 0 gives a negative fraction that ends as page 0.
 */
const pageAt = (offset: number, width: number) => Math.max(0, Math.ceil((offset - TOLERANCE) / width));

/** Another function begins the wait anew. */
const useResetInterval = (act: () => void, delay: number) =>
  useEffect(() => {
    // `Strip` passes a new function on each render, so a turn by hand that changes the page also
    // starts the full wait again.
    const timer = setInterval(act, delay);
    return () => clearInterval(timer);
  }, [act, delay]);

/**
 * Needs at least one area: an empty list would make `index` -1 and the remainder in `move` NaN.
 * The widget draws nothing in that case.
 */
const Strip = ({ areas, openMap }: { areas: ElectionAreaResult[]; openMap: (areaId: number) => void }) => {
  const styles = useStyle(STYLE);
  const pager = useRef<ScrollView>(null);
  // The window's width serves until the first layout tells the real one.
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [chosen, setChosen] = useState(0);
  // A shorter list may have arrived.
  const index = Math.min(chosen, areas.length - 1);

  // Keeps its identity while the number of areas and the width stay the same, on which the `memo`
  // of the items relies.
  const move = useCallback(
    (from: number, step: number) => {
      // Adding the length keeps the remainder from going negative: with 5 areas, a step back from
      // 0 gives 4 % 5 = 4, and a step on from 4 gives 5 % 5 = 0.
      const to = (from + step + areas.length) % areas.length;
      // A wrap from one end to the other jumps, as an animation would run through all the pages
      // between.
      pager.current?.scrollTo({ x: to * width, animated: to === from + step });
      setChosen(to);
    },
    [areas.length, width],
  );
  useResetInterval(() => move(index, 1), TURN_MS);
  const scrollEnd = useScrollEnd(({ nativeEvent }) => setChosen(pageAt(nativeEvent.contentOffset.x, width)));

  return (
    <OwnSwipes style={styles.strip}>
      <ScrollView
        {...scrollEnd}
        horizontal
        // A hidden screen has no width, and doesn't scroll.
        onContentSizeChange={() => pager.current?.scrollTo({ x: index * width, animated: false })}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
        pagingEnabled
        ref={pager}
        showsHorizontalScrollIndicator={false}
        testID="electionStrip"
      >
        {areas.map((area, at) => (
          <View aria-hidden={at !== index} key={`${area.areaName} ${area.areaId}`} style={{ width }}>
            <ElectionResultItem area={area} at={at} move={move} openMap={openMap} />
          </View>
        ))}
      </ScrollView>
    </OwnSwipes>
  );
};

/** The leading parties of each area, while the editors name an election. Stored results show until new ones come. */
export const ElectionResultWidget = () => {
  const dispatch = useDispatch();
  const areas = useSelector(ElectionsSelectors.getSummaryData)?.areaList;
  // The selector builds a new object at each call. Without `shallowEqual` unrelated changes of the
  // store would render the strip again and put off its next turn.
  const { electionType, year } = useSelector(ElectionsSelectors.getYearType, shallowEqual);

  useWithStories(useCallback(() => void dispatch(ElectionsActions.electionComponentFetch()), [dispatch]));
  useWithStories(
    useCallback(() => {
      if (electionType && year) dispatch(ElectionsActions.fetchElectionDetails({ electionType, year }));
    }, [dispatch, electionType, year]),
  );

  // The type is joined directly to the configured address, which must therefore bring its own
  // separator.
  const openMap = useCallback(
    (areaId: number) =>
      void deepLink(`${configGet().electionMapUrl}${electionType}?year=${year}&level=prov&provid=${areaId}`),
    [electionType, year],
  );
  return areas?.length ? <Strip areas={areas} openMap={openMap} /> : null;
};
