import { useCallback, useEffect, useState } from 'react';
import { redactError } from '../../core';

export type Countries = typeof import('./countries');

let loaded: Countries | undefined;

/** The world's countries, fetched when the first field is shown. Until then, or without them, it serves South Africa. */
export const useCountries = () => {
  const [countries, setCountries] = useState(loaded);
  const [hasFailed, setHasFailed] = useState(false);

  const load = useCallback(async () => {
    setHasFailed(false);
    try {
      loaded ??= await import('./countries');
      setCountries(loaded);
    } catch (error) {
      console.warn('The countries could not be loaded', redactError(error));
      setHasFailed(true);
    }
  }, []);
  useEffect(() => void load(), [load]);

  return { countries, hasFailed, load };
};
