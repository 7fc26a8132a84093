import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { getState } from '../../app/core/access';
import { checkDocument } from '../../app/core/config/checkDocument';
import { layOver } from '../../app/core/store/layOver';
import { moduleList } from '../modules';
import { builtInConfig } from '../targetConfig';

const copyOf = (value: unknown) => JSON.parse(JSON.stringify(value));

const savedBookmarks = Object.fromEntries(Array.from({ length: 500 }, (_, id) => [id, { id: String(id) }]));

/** What the checks of a start cost, in milliseconds: the whole configuration, and every kept slice with 500 bookmarks. */
export const ChecksBench = () => {
  const [cost, setCost] = useState<number>();
  useEffect(() => {
    const { reducers, persistedStateKeys, persistRules } = moduleList;
    const document = copyOf(builtInConfig);
    const stored = copyOf({ ...getState(), bookmarks: { savedBookmarks, order: Object.keys(savedBookmarks) } });
    // One round only: a start has no second one either.
    const start = performance.now();
    checkDocument(document, builtInConfig);
    for (const name of persistedStateKeys)
      layOver(reducers[name]?.(undefined, { type: 'bench/NOTHING' }), stored[name], name, persistRules[name]);
    setCost(performance.now() - start);
  }, []);
  return cost === undefined ? null : <Text {...{ dataSet: { look: 'ready' } }}>{cost}</Text>;
};
