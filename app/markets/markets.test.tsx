/*
 * Runs the market cards and farm pages in a started app against prepared network answers. A test
 * sets its answers first, because a page in view asks as soon as it is rendered, then waits and
 * checks the texts drawn, the calls made or the state of the store.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { deployment } from '../../deployments';
import { network, startApp, wait } from '../../start/testing';
import '../../start/screens/urlViews';
import { type Action, connectionChanged } from '../core';
import { ArticleStreamActions, StreamType } from '../streams';
import { articles } from '../streams/testing';
import { ArticleStreamContext, URLView } from '../streams/ui';
import { MarketTypes } from '.';
import { AfgriMarkets } from './agricultural/AfgriMarkets';
import { AmtMarkets } from './agricultural/AmtMarkets';
import { AuctionMarkets } from './agricultural/AuctionMarkets';
import { Markets } from './Markets';
import type { MarketSite } from './marketSites';

const CURRENCIES = 'GET /v1/currencies';
const GRAIN = 'GET /v1/commodities/afgri';
const MEAT = 'GET /v1/commodities/amt';

/**
 * The texts on screen in the order of the tree. The pattern needs at least one character, so empty
 * cells are missing from the expected lists. Children come as they were passed: a number stays a
 * number, as with 5000 below.
 */
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children);

test('a card asks once it is in view and the connection is known, and draws what it can of the answer', async () => {
  network.answer(CURRENCIES, {
    data: [
      { description: 'Dollar', price: '17.62', movement: -1.2, movementDescription: '-1.20' },
      null,
      { description: 'Yen' },
    ],
  });
  // Null means that the connection isn't known yet, which must hold the request back even for a
  // card in view.
  const app = await startApp({ online: null });
  const card = (isActive: boolean) => <Markets isActive={isActive} stream={MarketTypes.CURRENCY} />;
  app.render(card(true));
  await wait();
  expect(network.calls(/currencies/)).toEqual([]);
  // The connection now becomes known while the card is out of view, so that each condition is
  // tested without the other.
  screen.rerender(card(false));
  app.dispatch(connectionChanged(true));
  await wait();
  expect(network.calls(/currencies/)).toEqual([]);
  screen.rerender(card(true));
  await wait();
  expect(network.calls(/currencies/)).toHaveLength(1);
  // The null entry is skipped. Yen has neither price nor movement: its movement falls back to 0,
  // drawn as a dash, and its empty texts don't show up here. The fall of the Dollar is a drawing,
  // not a text.
  expect(shown()).toEqual([
    'Dollar',
    '17.62',
    '(-1.20%)',
    'Yen',
    '-',
    'All JSE data delayed by at least 15 minutes',
    'iress',
  ]);
});

test('the figures are asked for once more with the stories that come after an absence, unless the page was opened meanwhile', async () => {
  const name = MarketTypes.CURRENCY;
  const app = await startApp();
  // Returns the number of calls since the start, so the expectations below are running totals: 1,
  // 1, 2, 2 means that only the third action caused a request.
  const tell = async (action: Action) => {
    act(() => void app.dispatch(action));
    await wait();
    return network.calls(/currencies/).length;
  };
  const card = (isActive: boolean) => (
    <ArticleStreamContext value={{ name, type: StreamType.CATEGORY }}>
      <Markets isActive={isActive} stream={name} />
    </ArticleStreamContext>
  );
  await tell(ArticleStreamActions.streamLoadReceived(name, articles(1)));
  app.render(card(true));
  // On a line that has just died the answer would be a failure, and an empty card.
  expect(await tell(ArticleStreamActions.streamsOutdated())).toBe(1);
  expect(await tell(ArticleStreamActions.streamLoadTimeOut({ stream: name }))).toBe(1);
  expect(await tell(ArticleStreamActions.streamRefreshReceived(name, articles(2)))).toBe(2);
  // A further page of stories is no return after an absence, so the total stays at 2.
  expect(await tell(ArticleStreamActions.streamNewPageReceived(name, articles(3)))).toBe(2);

  // The other order of events: the stream goes out of date while the card is hidden, opening the
  // card asks at once, and the stories that arrive afterwards must not ask a second time.
  screen.rerender(card(false));
  await tell(ArticleStreamActions.streamsOutdated());
  screen.rerender(card(true));
  await wait();
  expect(network.calls(/currencies/)).toHaveLength(3);
  expect(await tell(ArticleStreamActions.streamRefreshReceived(name, articles(4)))).toBe(3);
});

// A server error and an answer without a list must end alike, in an empty list instead of null,
// which would mean that nothing has come yet.
test.each([{ status: 500 }, { data: { message: 'Closed' } }])(
  'a card that is answered %j holds an empty list',
  async (answer) => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    network.answer(CURRENCIES, answer);
    const app = await startApp();
    app.render(<Markets isActive stream={MarketTypes.CURRENCY} />);
    await wait();
    expect(app.getState().markets.currencies).toEqual({ indicators: [] });
  },
);

// Opening price, closing price and the cells expected. The change is worked out before rounding:
// 190.04 is drawn as 190, yet (190.04 - 200) / 200 gives -4.98%, not -5.00%. An opening price of 0
// gives no change instead of a division by zero, and prices that can't be read leave their cells
// empty.
test.each([
  [200, 210, ['200', '210', '312.5', '(5.00%)']],
  ['200', 190.04, ['200', '190', '312.5', '(-4.98%)']],
  [0, 190, ['0', '190', '312.5', '-', '(0.00%)']],
  [undefined, 'closed', ['312.5', '-', '(0.00%)']],
])('grain that opens at %j and closes at %j reads %j', async (openingPrice, lastTradedPrice, cells) => {
  const wheat = { contract: 'Wheat MAR', description: 'Wheat', openingPrice, lastTradedPrice, highVolume: 312.46 };
  // Soya comes first in the answer but second in the configuration, so this also checks that the
  // configured order decides which group is open at first.
  network.answer(GRAIN, { data: [{ ...wheat, contract: 'Soya MAY', description: 'Soya' }, wheat] });
  (await startApp()).render(<AfgriMarkets config={{ children: ['Wheat', 'Soya'] }} />);
  await wait();
  expect(shown().slice(shown().indexOf('Change') + 1, -2)).toEqual(['MAR', ...cells]);
});

test('a farm page that fails says so, loads again on request, and then never again', async () => {
  // A text where the list should be makes the conversion fail, which leads to the failure action.
  network.answer(MEAT, { data: 'no list' });
  const app = await startApp();
  app.render(<AmtMarkets />);
  await wait();
  screen.getByText(/We're sorry, but something/);
  // Pork lacks both prices, and "soon" is no date, so the second date heading is empty and missing
  // from the texts below.
  const pork = { name: 'Pork', previousDate: '2026-03-10', currentDate: 'soon' };
  network.answer(MEAT, { data: [pork, { name: 'Beef', previousPrice: 5000, currentPrice: 5250 }] });
  fireEvent.press(screen.getByText('Please try again'));
  await wait();
  app.render(<AmtMarkets />);
  await wait();
  const rows = ['Pork', '-', '(0.00%)', 'Beef', 5000, 5250, '(5.00%)'];
  // The last two texts, left off here, are the footer and the partner's logo.
  expect(shown().slice(0, -2)).toEqual(['Meat type', '03/10', 'Percentage', ...rows]);
  // One failed call and one successful one. The second render finds the list in the store and asks
  // for nothing.
  expect(network.calls(/amt/)).toHaveLength(2);
});

test('a grain entry without groups and auctions without items have no tabs', async () => {
  network.answer(GRAIN, { data: [] });
  network.answer(/components\/item/, { data: { name: 'Auctions' } });
  const app = await startApp();
  app.render(
    <>
      <AfgriMarkets config={{}} />
      <AuctionMarkets />
    </>,
  );
  await wait();
  // An empty list still counts as loaded, so neither page shows a spinner or a failure.
  expect(app.getState().markets).toMatchObject({ afgri: { indicators: [] }, auction: { indicators: [] } });
  expect(shown()).toEqual([]);
});

test('as the view of an address the markets turn by themselves, and a farm entry is a page of its own', async () => {
  const farm = (type: string) =>
    ({ id: type, name: type, type, contentUrl: `https://farm.test/${type}` }) as MarketSite;
  network.answer(MEAT, { data: [{ name: 'Pork' }] });
  const app = await startApp({ config: { markets: [farm('afgri'), farm('amt')] } });
  app.render(<URLView active url={`${deployment.sites.gravelo}/markte/`} />);
  await wait(1000);
  // The meat page isn't in view yet, and only the page in view may load.
  expect(network.calls(/amt/)).toEqual([]);
  fireEvent.press(screen.getByRole('tab', { name: /amt/i }));
  await wait(1000);
  await wait(1000);
  screen.getByText('Pork');
  // Turning to another market page must not send the page change action of the content tabs.
  expect(app.typesSeen()).not.toContain('contentTabs/PageChange');
});
