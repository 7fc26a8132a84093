import { useCallback, useEffect, useRef, useState } from 'react';
import { deployment } from '../../deployments';
import type { Recommendation, RecommendationsPage, WidgetRequest } from './types';

const isRecommendation = (item: Partial<Recommendation> | null) =>
  [item?.title, item?.url, item?.picture, item?.source].every((text) => typeof text === 'string') &&
  /^https?:\/\//.test(item?.url ?? '');

const fetchPage = async (address: string, signal: AbortSignal): Promise<RecommendationsPage> => {
  const response = await fetch(address, { signal });
  if (!response.ok) throw new Error(`The service answered ${response.status}`);
  const { items, hasMore } = await response.json();
  return { items: items.filter(isRecommendation), hasMore: hasMore === true };
};

/** The widget is taken down while screens move. It comes back as long as it was, so that the reader keeps the place. */
const remembered = new Map<string, RecommendationsPage[]>();
const REMEMBERED_ARTICLES = 5;

const remember = (address: string, pages: RecommendationsPage[]) => {
  remembered.delete(address);
  remembered.set(address, pages);
  for (const oldest of [...remembered.keys()].slice(0, -REMEMBERED_ARTICLES)) remembered.delete(oldest);
};

/** The pages so far of the request that the widget began with. The first is asked for at once. */
export const usePages = ({ url, widgetId, installationKey: key, userId: user }: WidgetRequest) => {
  const [address] = useState(
    () =>
      `${deployment.addresses.recommendations}/recommendations?${new URLSearchParams({ url, widgetId, key, user })}`,
  );
  const [pages, setPages] = useState(() => remembered.get(address) ?? []);
  const [isLoading, setIsLoading] = useState(false);
  const request = useRef<AbortController>(undefined);

  const loadMore = useCallback(async () => {
    if (request.current || pages.at(-1)?.hasMore === false) return;
    const own = new AbortController();
    request.current = own;
    setIsLoading(true);
    try {
      const grown = [...pages, await fetchPage(`${address}&page=${pages.length + 1}`, own.signal)];
      remember(address, grown);
      setPages(grown);
    } catch (error) {
      if (own.signal.aborted) return;
      console.warn('No recommendations', String(error));
    }
    request.current = undefined;
    setIsLoading(false);
  }, [address, pages]);

  useEffect(() => {
    if (pages.length === 0) void loadMore();
  }, [pages, loadMore]);

  useEffect(
    () => () => {
      request.current?.abort();
      request.current = undefined;
    },
    [],
  );

  return { pages, isLoading, loadMore };
};
