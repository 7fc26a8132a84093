import { useContext, useEffect, useRef } from 'react';
import { useConnectionReturn, useSelector } from '../../core';
import { ArticleStreamContext } from '../cards/ArticleCardContainer';
import { getStream } from '../state/selectors';

/**
 * Asks for what a row shows besides the stories, and once more with those that come after an absence, unless the row has
 * asked meanwhile. Another `ask` is another request.
 */
export const useWithStories = (ask: () => void) => {
  const stream = useContext(ArticleStreamContext)?.name ?? '';
  const isOutdated = useSelector((state) => getStream(state, stream).isOutdated);
  /** What the row shows the answer to. Nothing, once it is as old as the stories. */
  const asked = useRef<() => void>(undefined);

  // What was asked for on a dead line has failed.
  useConnectionReturn(() => {
    if (isOutdated) asked.current = undefined;
  });
  useEffect(() => {
    if (asked.current !== ask) {
      asked.current = ask;
      ask();
    } else if (isOutdated) asked.current = undefined;
  }, [ask, isOutdated]);
};
