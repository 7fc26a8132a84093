import { type ReactNode, useEffect, useState } from 'react';

/** More than a screen of text. */
const BATCH = 20;
/** Between two batches the screen can scroll and answer touches. */
const PAUSE_MS = 16;

const Batch = ({ draw }: { draw: () => ReactNode }) => {
  // Drawn once: what stands on the screen stays as it is.
  const [drawn] = useState(draw);
  return drawn;
};

/** Shows the first pieces of a long text at once and adds the others while it is being read. */
export const Gradually = <Item,>({ items, draw }: { items: Item[]; draw: (item: Item) => ReactNode }) => {
  const [batches, setBatches] = useState([0]);
  const next = batches.length * BATCH;

  useEffect(() => {
    if (next >= items.length) return;
    const timer = setTimeout(() => setBatches((shown) => [...shown, next]), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [next, items.length]);

  return batches.map((from) => <Batch draw={() => items.slice(from, from + BATCH).map(draw)} key={from} />);
};
