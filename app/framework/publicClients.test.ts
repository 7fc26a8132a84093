/** @jest-environment node */
import { startServices } from '../../services/local/testing';
import type { ConfigDocument } from '../core/config';

let services: Awaited<ReturnType<typeof startServices>>;
/**
 * Requires a client when a test asks for it, after the services have started, and not while this
 * file loads.
 */
const load = <Client>(name: string) => (require(`./${name}`) as { default: Client }).default;

// Starting the services may take longer than Jest's usual limit, so the hook gets 60 seconds.
beforeAll(async () => {
  services = await startServices();
}, 60_000);
afterAll(() => services.stop());

/**
 * The newest request of the operation, as the services recorded it; undefined if there was none.
 */
const lastQuery = async (operation: string) => (await services.requests(operation)).at(-1)?.query;

it('asks for the weather of several places at once and answers in their order', async () => {
  const WeatherApi = load<typeof import('./WeatherApi').default>('WeatherApi');
  // An id may be a string or a number.
  const [capeTown, durban] = [await WeatherApi.forecast('12'), await WeatherApi.forecast(20)];
  expect(capeTown.dailyForecasts).toHaveLength(5);
  // The blank id is skipped and leaves no gap: three ids give two forecasts, with Durban first as
  // asked.
  expect(await WeatherApi.forecasts(['20', '', '12'])).toEqual([durban, capeTown]);
  expect(await WeatherApi.currentConditionsMultiple([])).toEqual([]);
  // One unknown place fails the whole request, so the caller gets no partial list.
  await expect(WeatherApi.currentConditionsMultiple(['12', 'nowhere'])).rejects.toMatchObject({ status: 404 });
});

it('lets the caller of a match know that a sport has none', async () => {
  const SportApi = load<typeof import('./SportApi').default>('SportApi');
  await expect(SportApi.getLiveMatchDetails('4801', 'chess')).rejects.toThrow('chess');
  expect((await SportApi.getLiveMatchDetails('4802', 'rugby')).scorecard?.homeTeam).toMatchObject({ score: 31 });
});

it('sends the market pages the language of the moment, where they take one', async () => {
  const MarketsApi = load<typeof import('./MarketsApi').default>('MarketsApi');
  // Network and clock are the real ones here, and so the store is the app's own.
  require('../../product');
  const { store } = require('../../start/store') as typeof import('../../start/store');
  const { ConfigActions } = require('../core/config') as typeof import('../core/config');
  for (const queryLanguage of ['Eng', 'Afr']) {
    // Changes the language in the store between two calls of the same client, which shows that it
    // is read for each request and not once on loading.
    store.dispatch(ConfigActions.configFetchedFulfilled({ api: { queryLanguage } } as ConfigDocument));
    await MarketsApi.listJSE();
    expect(await lastQuery('v1IndicesJSEGet')).toEqual({ language: queryLanguage });
  }
  // Still Afrikaans in the store, but this page takes no language and must send none.
  await MarketsApi.listInternational();
  expect(await lastQuery('v1IndicesInternationalGet')).toEqual({});
});

it('takes what readers type for one value', async () => {
  const ExpertsApi = load<typeof import('./ExpertsApi').default>('ExpertsApi');
  // Unescaped, the slash would start a new path segment and the question mark a query.
  expect(await ExpertsApi.searchByDomain('vitorin', 'a/b?c')).toEqual({ results: [], canLoadMore: false });
  expect((await ExpertsApi.searchByDomain('vitorin', '')).canLoadMore).toBe(true);
  // With ten to a page, the second page holds 3, so there are 13 questions in all. A third page
  // doesn't exist, which is why the last call ends in 404.
  const all = await ExpertsApi.getQuestionsByCategory('dr-ayanda-khuzwayo', '', 10, 2);
  const nights = await ExpertsApi.getQuestionsByCategory('dr-ayanda-khuzwayo', 'nights', 10, 1);
  expect([all.length, nights.length]).toEqual([3, 8]);
  await expect(ExpertsApi.getQuestionsByExpertPermatitle('dr-ayanda-khuzwayo', 10, 3)).rejects.toThrow('code 404');
});

it('asks for an election by type and year', async () => {
  const SpecialProjectsApi = load<typeof import('./SpecialProjectsApi').default>('SpecialProjectsApi');
  const { summaries } = await SpecialProjectsApi.getElectionDetailByTypeAndYear('LGE', '2021');
  expect(summaries[0]?.summaryDescription).toContain('2021');
});
