/*
 * Makes numbered articles for tests and holds the app's stream requests at the network, so that a
 * test decides when and how each page arrives.
 */
import { type Answer, network, wait } from '../../start/testing';
import type { ArticleSummary } from '../framework';

export const articles = (...ids: (string | number)[]) =>
  ids.map((id) => ({ id, title: `Story ${id}` }) as ArticleSummary);

interface StreamRequest {
  path: string;
  page: unknown;
  answer: (list: unknown) => Promise<void>;
  fail: () => Promise<void>;
}

const STREAM = /^GET \/v2\/articles\/category\//;

/** Keeps each request for a page of a stream until the test answers it. */
export const holdRequests = () => {
  const requests: StreamRequest[] = [];
  network.answer(
    STREAM,
    ({ call, query }) =>
      new Promise((resolve) => {
        // Waits after resolving, so that the app can work on the answer before the test goes on.
        const give = (answer: Answer) => {
          resolve(answer);
          return wait();
        };
        // What follows the matched prefix is the stream's path, still percent-encoded in the call.
        requests.push({
          path: decodeURIComponent(call.replace(STREAM, '')),
          page: query.pageNumber,
          answer: (data) => give({ data }),
          fail: () => give('no connection'),
        });
      }),
  );
  return requests;
};
