import { act, screen } from '@testing-library/react-native';
import { useSyncExternalStore } from 'react';
import { FlatList } from 'react-native';
import { network, startApp, wait } from '../../start/testing';
import type { ArticleSummary, PostModel } from '../framework';
import { LiveArticleView } from './LiveArticleView';

const BEGUN = Date.parse('2020-01-01T00:00:00Z');

/** Newest first: "a 25" down to "a 1". */
export const postsOf = (article: string, count: number): PostModel[] =>
  Array.from({ length: count }, (_, index) => count - index).map((id) => ({
    id,
    text: `${article} ${id}`,
    postDate: new Date(BEGUN + id * 60_000).toISOString(),
  }));

/** The content service's answers for a live article. */
export const publish = (id: string, posts: unknown[], extendedProperties = {}) => {
  network.answer(`GET /v2/redacted/articles/${id}`, { data: { id, title: `Live ${id}`, extendedProperties } });
  network.answer(`GET /v2/livearticle/${id}`, { data: { items: posts.slice(0, 10) } });
  network.answer(`GET /v2/livearticle/more/${id}`, (request) => {
    const page = Number(request.query.pageNumber);
    return { data: { items: posts.slice((page - 1) * 10, page * 10) } };
  });
};

const nothing = () => {};

/** Long enough for an answer, what that asks for, and its texts. */
export const settle = async () => {
  for (let turn = 0; turn < 6; turn += 1) await wait(20);
};

/** Live articles side by side, as in the pager, the first in front. */
export const openLive = async (
  ids: string[],
  setUp?: Parameters<typeof startApp>[0],
  before = nothing,
  card: Partial<ArticleSummary> = {},
) => {
  const app = await startApp(setUp);
  before();
  let front = ids[0];
  let redraw = nothing;
  const subscribe = (listener: () => void) => {
    redraw = listener;
    return nothing;
  };
  const articles = ids.map((id): ArticleSummary => ({ id, title: id, ...card }));
  app.renderScreen(() => {
    const shown = useSyncExternalStore(subscribe, () => front);
    return articles.map((article) => (
      <LiveArticleView
        active={article.id === shown}
        article={article}
        key={article.id}
        onAccreditationPress={nothing}
        onSponsorPress={nothing}
      />
    ));
  });
  await settle();
  const turnTo = async (id: string) => {
    front = id;
    act(redraw);
    await settle();
  };
  return { app, turnTo };
};

const listAt = (index: number) => screen.UNSAFE_getAllByType(FlatList)[index]?.props;

/** What a feed holds: its posts' words, and its markers. */
export const rows = (list = 0): string[] =>
  listAt(list)?.data.map(({ type, text }: { type?: string; text: string }) => type ?? text);

/** The reader has moved the list, and it has come to rest. */
export const scroll = async (list = 0) => {
  act(() => listAt(list)?.onMomentumScrollEnd({ nativeEvent: {} }));
  await settle();
};

export const reachEnd = async (list = 0) => {
  act(() => listAt(list)?.onEndReached());
  await settle();
};
