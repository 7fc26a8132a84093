import { type ReactElement, useCallback, useEffect, useState } from 'react';
import { redactError } from '../../app/core';
import { PieceFailed } from '../../app/ui/errors/LaterPiece';
import { compileSheets, removeStillLogo } from './page.web';

/** What follows the splash, once it can be drawn. It is asked for when the splash has been drawn. */
export const useHome = (): ReactElement | undefined => {
  const [home, setHome] = useState<ReactElement>();
  const load = useCallback(async () => {
    setHome(undefined);
    try {
      const { Home } = await import('./home.web');
      compileSheets();
      setHome(<Home />);
    } catch (error) {
      console.error('Home could not be loaded', redactError(error));
      setHome(<PieceFailed onRetry={load} />);
    }
  }, []);
  useEffect(() => {
    removeStillLogo();
    void load();
  }, [load]);
  return home;
};
