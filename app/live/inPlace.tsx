import { Fragment, type ReactNode } from 'react';

/** Draws rows that have no id and never change places. */
export const inPlace = <Item,>(items: readonly Item[], draw: (item: Item, index: number) => ReactNode) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: these rows have no id and never change places.
  items.map((item, index) => <Fragment key={index}>{draw(item, index)}</Fragment>);
