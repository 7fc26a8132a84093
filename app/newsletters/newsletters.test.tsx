/*
 * Runs the newsletter code in a started app against a scripted network, and checks what the reader
 * sees and which requests go out. The first test covers the failure messages, the next group the
 * screen with its switches, and the last the cards in an article. Before each test the network
 * gets working answers, which a test then overrides or holds back. Most waits let the epics and
 * the rendering settle before anything is checked.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answer, network, startApp, type TestApp, wait } from '../../start/testing';
import { signOut } from '../auth';
import { connectionChanged } from '../core';
import { SnackbarHost } from '../core/snackbar/SnackbarHost';
import { loadNewsletterSubscriptions, subscribeToNewsletter } from './actions';
import { NewslettersScreen } from './screen/NewslettersScreen';
import { NewsletterArticleWidgetEmbed } from './ui';

const SECTIONS = /components\/item/;
/**
 * The method is part of the pattern, as reads and changes share the start of their path.
 */
const SUBSCRIPTIONS = /^GET .*newsletter\/subscriptions/i;
const CHANGE = /^POST .*newsletter\/subscribe/i;
const PRODUCTS = 'subscription/SUBSCRIPTION_PRODUCTS';

/**
 * The id is padded with blanks on purpose, so finding list 1 depends on the text being turned into
 * a number. `Subscriber` stays undefined for a free list.
 */
const list = (id: number, name: string, Subscriber?: string) => ({
  name,
  property2: ` ${id} `,
  url: 'halvex',
  extendedProperties: { Button: `Join ${name}`, Subscriber },
});

beforeEach(() => {
  // The odd capitals and blanks must come out as "Daily news", and the section without items must
  // not be drawn.
  const items = [
    { name: ' dAILY News ', items: [list(1, 'Morning'), list(2, 'Evening')] },
    { name: 'Empty' },
    { name: 'Paid', property1: 'ForSubscriber', items: [list(3, 'Long', 'YES')] },
  ];
  network.answer(SECTIONS, { data: { items } });
  // Morning starts switched off and Evening on, so one press on each covers both directions.
  const collection = [
    { data: { list_id: 1, email_status: 'unsubscribed' } },
    { data: { list_id: 2, email_status: 'subscribed' } },
  ];
  network.answer(SUBSCRIPTIONS, { data: [{ collection }] });
  network.answer(CHANGE, { data: { success: true } });
});

/**
 * The bodies of the changes sent so far, in order. An empty list proves that nothing was sent.
 */
const changes = () => network.requests.filter(({ call }) => CHANGE.test(call)).map(({ body }) => body);

test('that the subscriptions failed is told until they have come, and no other message goes with it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const app = await startApp({ reader: 'registered' });
  app.render(<SnackbarHost />);
  // Collects every failure text on display, so a leftover or doubled message breaks the
  // comparison.
  const told = () => screen.queryAllByText(/^Failed to/).map(({ props }) => props.children);
  const load = async (answer: Answer) => {
    network.answer(SUBSCRIPTIONS, answer);
    app.dispatch(loadNewsletterSubscriptions('news'));
    await wait();
    return told();
  };
  const failure = ['Failed to load your newsletter subscriptions.'];
  expect(await load({ status: 500 })).toEqual(failure);
  // The second failure replaces the first message, so there is still one and not two.
  expect(await load({ status: 500 })).toEqual(failure);
  expect(await load({ data: [] })).toEqual([]);
  expect(await load({ status: 500 })).toEqual(failure);

  // The failed load of the step before is still on display here. The next successful load must
  // remove that message and leave the one about Morning.
  network.answer(CHANGE, { status: 500 });
  app.dispatch(subscribeToNewsletter({ listId: 1, newsletterTitle: 'Morning', group: 'halvex' }));
  await wait();
  expect(await load({ data: [] })).toEqual(['Failed to subscribe to Morning newsletter.']);
});

describe('the screen', () => {
  const switchOf = (name: string) => screen.getByRole('switch', { name });
  const open = async () => {
    const app = await startApp({ reader: 'registered' });
    app.renderScreen(NewslettersScreen);
    // Checked before the wait, while the answers are still on their way.
    screen.getByText('Loading. Please wait...');
    await wait();
    return app;
  };

  test('switches move at once, are locked until their own answer, and move back when it is a refusal', async () => {
    const app = await open();
    screen.getByText('Daily news');
    expect(screen.queryByText('Empty')).toBeNull();
    // Holding the requests keeps both changes open, so the switches can be looked at before any
    // answer.
    const held = network.hold(CHANGE);
    fireEvent.press(switchOf('Morning'));
    fireEvent.press(switchOf('Evening'));
    await wait();
    expect(switchOf('Morning')).toBeChecked();
    expect(switchOf('Evening')).not.toBeChecked();
    // 0 signs up and 1 cancels: Morning was off and is turned on, Evening the other way round.
    expect(changes()).toEqual([{ list_id: { 1: 0 } }, { list_id: { 2: 1 } }]);

    // The second request is answered first. Only Evening may move back, and Morning must stay
    // locked until its own answer.
    await held[1]?.answer({ data: { success: false } });
    expect(switchOf('Evening')).toBeChecked();
    expect(switchOf('Morning')).toBeDisabled();
    expect(app.snackbars).toContain('Failed to unsubscribe from Evening newsletter.');
    await held[0]?.answer({ data: { success: true } });
    expect(switchOf('Morning')).toBeChecked();
    expect(switchOf('Morning')).toBeEnabled();

    app.dispatch(connectionChanged(false));
    screen.getByText('You are currently offline');
    expect(switchOf('Morning')).toBeDisabled();
  });

  test('what failed without a connection is asked for again when it is back', async () => {
    network.answer(SECTIONS, 'no connection');
    const app = await open();
    screen.getByText('It looks like something went wrong.');
    network.answer(SECTIONS, { data: { items: [{ name: 'News', items: [list(1, 'Morning')] }] } });
    // The connection has to be lost first, since the renewed request depends on a change from
    // offline to online.
    for (const isConnected of [false, true]) app.dispatch(connectionChanged(isConnected));
    await wait();
    expect(switchOf('Morning')).toBeEnabled();
  });

  test('a section for subscribers leads others to the offer', async () => {
    const app = await open();
    fireEvent.press(switchOf('Long'));
    await wait();
    expect(app.seen).toContainEqual(expect.objectContaining({ mode: 'SUBSCRIBE', feature: 'NEWSLETTERS' }));
    expect(switchOf('Long')).not.toBeChecked();
    expect(changes()).toEqual([]);
  });

  // The second answer arrives without an error, but its `items` is no list, so the failure arises
  // while it is processed.
  test.each([{ status: 500 }, { data: { items: 'none' } }])(
    'apologises when the sections are answered %j',
    async (answer) => {
      network.answer(SECTIONS, answer);
      await open();
      screen.getByText("We're sorry.");
    },
  );
});

describe('cards in an article', () => {
  /** Draws it anew, as a sign-in does. */
  const article = async (app: TestApp, ...ids: string[]) => {
    // Random keys make React mount new cards at each drawing, so their effects run again as on a
    // return to the article.
    app.renderScreen(() => ids.map((id) => <NewsletterArticleWidgetEmbed key={Math.random()} newsletterId={id} />));
    await wait(100);
  };
  const press = async (name: string) => {
    fireEvent.press(screen.getByText(`Join ${name}`));
    await wait();
    // The card goes away after the press, so that nothing but the stored pending state can carry
    // the press over to the next drawing.
    screen.unmount();
  };

  test('a list is signed up for once at a time, and its cards are busy meanwhile', async () => {
    const held = network.hold(CHANGE);
    const app = await startApp({ reader: 'registered' });
    // Two cards for list 1 and one for list 2, to tell apart what is shared by list and what is
    // not.
    await article(app, '1', '1', '2');
    const busy = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityState.busy);
    const [first, second, other] = screen.getAllByText(/^Join/) as [never, never, never];
    // Three of the four presses concern list 1: a double press on one card and one on its twin.
    // Only one request may come of them.
    for (const button of [first, first, second, other]) fireEvent.press(button);
    await wait();
    expect([changes(), busy()]).toEqual([
      [{ list_id: { 1: 0 } }, { list_id: { 2: 0 } }],
      [true, true, true],
    ]);
    // The answer for list 1 frees both of its cards, while list 2 is still waiting.
    await held[0]?.answer({ data: { success: true } });
    expect(busy()).toEqual([false, false, true]);
    // List 2 never gets an answer; the sign-out alone must end its busy state.
    app.dispatch(signOut());
    await wait(2000);
    expect(busy()).toEqual([false, false, false]);
  });

  test('after a sign-in only the pressed list is signed up for, once', async () => {
    const app = await startApp();
    await article(app, '1');
    await press('Morning');
    await app.signIn();
    // A card for another list must leave the pending press alone.
    await article(app, '2');
    expect(changes()).toEqual([]);
    // Both cards for list 1 find the press pending. The first to act clears it in the store, and
    // the second reads the store afresh and does nothing.
    await article(app, '1', '1', '2');
    expect(changes()).toEqual([{ list_id: { 1: 0 } }]);
    // No navigator stands in this test, so the request for the result screen waits among the
    // delayed actions, where its status can be read.
    expect(JSON.stringify(app.getState().navigation.delayedActions)).toContain('"status":true');
  });

  test('a paid list offers the products once for a press, and is signed up for when the reader has paid', async () => {
    const app = await startApp();
    await article(app, '3');
    await press('Long');
    await app.signIn();
    await article(app, '3');
    // Coming back a second time without having paid must not open the products again.
    await article(app, '3');
    expect([app.payloadsOf(PRODUCTS).length, changes()]).toEqual([1, []]);
    // The card is still mounted, so the change to a subscriber is enough to finish the sign-up
    // without a new drawing.
    await app.signIn('subscriber');
    expect([app.payloadsOf(PRODUCTS).length, changes()]).toEqual([1, [{ list_id: { 3: 0 } }]]);
  });

  test('the next reader has pressed nothing', async () => {
    const app = await startApp({ reader: 'registered' });
    await article(app, '3');
    await press('Long');
    app.dispatch(signOut());
    await wait(2000);
    // The new reader could sign up for the paid list at once, so a pending press left by the first
    // would show as a request.
    await app.signIn('subscriber', 'ben@readers.test');
    await article(app, '3');
    expect(changes()).toEqual([]);
  });

  test('an unknown list draws nothing and asks once, and the other cards come back', async () => {
    const app = await startApp();
    await article(app, '1');
    await article(app, '1', '99');
    await wait(10_000);
    expect(screen.getAllByText(/^Join/)).toHaveLength(1);
    // One load for the first article and one for the unknown id. The second load empties the
    // sections, so card 1 vanishes for a moment, but it does not ask again while that load runs.
    expect(network.calls(SECTIONS)).toHaveLength(2);
  });
});
