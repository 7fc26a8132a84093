import { useEffect, useState } from 'react';
import type { ViewToken } from 'react-native';
import { afterInteractions, dispatch, useSelector } from '../../core';
import type { Action, RootState } from '../../core/types';

/** Props for a list that reports its tiles once they have been in sight for a moment. Leaving is not reported. */
export const useEpubViewability = (
  visibilityChanged: (id: string, isVisible: boolean) => Action,
  itemsOf: (state: RootState) => { id: string; isVisible?: boolean }[],
) => {
  const [{ inView, report, props }] = useState(() => {
    const inView = { ids: [] as string[], reported: [] as string[] };
    const report = () =>
      afterInteractions(() => {
        for (const id of inView.ids) dispatch(visibilityChanged(id, true));
        inView.reported = inView.ids;
      });
    const onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken[] }) => {
      inView.ids = viewableItems.map(({ item }) => item.id);
      report();
    };
    const viewabilityConfig = { itemVisiblePercentThreshold: 1, minimumViewTime: 400 };
    return { inView, report, props: { onViewableItemsChanged, viewabilityConfig } };
  });

  // A new configuration rebuilds the items without their flags, while the list sees no change in what is in sight.
  // Tiles that still wait for their report don't count: each would draw the list twice more.
  const hasLostFlags = useSelector((state) =>
    itemsOf(state).some(({ id, isVisible }) => !isVisible && inView.reported.includes(id)),
  );
  useEffect(() => (hasLostFlags ? report() : undefined), [hasLostFlags, report]);

  return props;
};
