import { memo, type ReactNode, useEffect, useState } from 'react';

/** Between two batches the screen can scroll and answer touches. */
const PAUSE_MS = 16;

/** Drawn once: what stands on the screen stays as it is. */
const Batch = memo(
  ({ draw }: { draw: () => ReactNode }) => draw(),
  () => true,
);

interface GraduallyProps<Item> {
  items: Item[];
  draw: (item: Item) => ReactNode;
  /** How many at a time. */
  batch: number;
}

/** Shows the first pieces of a long text at once and adds the others while it is being read. */
export const Gradually = <Item,>({ items, draw, batch }: GraduallyProps<Item>) => {
  const [batches, setBatches] = useState([0]);
  const next = batches.length * batch;

  useEffect(() => {
    if (next >= items.length) return;
    const timer = setTimeout(() => setBatches((shown) => [...shown, next]), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [next, items.length]);

  return batches.map((from) => <Batch draw={() => items.slice(from, from + batch).map(draw)} key={from} />);
};
