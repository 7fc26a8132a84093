import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { dispatch } from '../../app/core/access';

const ACTIONS = 2000;

/** What one action costs that every effect sees and none answers, in milliseconds. */
export const StoreBench = () => {
  const [cost, setCost] = useState<number>();
  useEffect(() => {
    const measure = () => {
      const start = performance.now();
      for (let count = 0; count < ACTIONS; count += 1) dispatch({ type: 'bench/NOTHING' });
      return (performance.now() - start) / ACTIONS;
    };
    // The first round lets the engine compile what it runs.
    measure();
    setCost(measure());
  }, []);
  return cost === undefined ? null : <Text {...{ dataSet: { look: 'ready' } }}>{cost}</Text>;
};
