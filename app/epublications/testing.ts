/*
 * Gives tests a small library to work with: a configuration with one newspaper title, network
 * answers for it, and helpers that start the app, read its slice and dispatch actions in turn. The
 * configuration, the editions and the answers are built on the same ids, so change them together.
 */
import { network, startApp, type TestApp, wait } from '../../start/testing';
import type { Action } from '../core/types';

export const KEY_REQUEST = 'GET /v1/pagesuite/apikey';
export const PAGES = /^GET \/v1\/editions\/[^/]+\/pages\//;
/** As JSON text. */
export const keyAnswer = (key: string) => ({ data: JSON.stringify(btoa(key)) });
export const JPEG = { data: new Uint8Array([0xff, 0xd8, 0xff]).buffer };

export const title = { id: 'post', name: 'The Post', archiveStartDate: '6-2021' };
/**
 * The day goes into both the id and the name: 5 gives post-5 and 5/3/2024.
 */
export const editionOf = (day: number) => ({
  id: `post-${day}`,
  name: `${day}/3/2024`,
  publicationGUID: title.id,
  publicationName: title.name,
});

export const config = {
  epub: {
    editionsArchiveFilterExclusionList: {},
    editionsArchiveLimit: 12,
    editionsArchiveYearRange: null,
    epublications: { newspapers: [title] },
    epublicationsTabs: [{ title: 'Newspapers', type: 'newspapers' as const }],
  },
};

/** One title, whose editions of the 5th and the 4th have eight pages each. */
export const serveEditions = () => {
  network.answer(KEY_REQUEST, keyAnswer('open-sesame'));
  network.answer('GET /v1/publications/post/editions', { data: [editionOf(5), editionOf(4)] });
  network.answer(/\/cover$/, { data: { publicationId: 'post', editionId: 'post-5', picture: 'http://covers.test/5' } });
  for (const day of [4, 5])
    network.answer(`GET /v1/editions/post-${day}`, { data: { ...editionOf(day), pageCount: 8 } });
  network.answer(PAGES, JPEG);
};

/**
 * What a test passes comes last and replaces a default whole: a config given here is not merged
 * with the one above.
 */
export const startReading = (start: Parameters<typeof startApp>[0] = {}) =>
  startApp({ config, reader: 'subscriber', ready: true, ...start });

export const sliceOf = (app: TestApp) => app.getState()['e-publications'];

/** One after the other, each with all that follows from it. */
export const ask = async (app: TestApp, ...actions: Action[]) => {
  // The wait after each dispatch lets its effects run before the next action meets the state.
  for (const action of actions) {
    app.dispatch(action);
    await wait(100);
  }
};
