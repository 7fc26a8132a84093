/*
 * Checks the giving of articles when the service's answers fail or come late. The network's
 * answers are scripted or held back, so that one reader can leave and another sign in between a
 * request and its answer.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { network, startApp, wait } from '../../../start/testing';
import { ShareSubscriberArticleContainer } from '../../comments/gifting/ui';
import { shareSubscriberArticle, signOut } from '../actions';
import { navToGiftArticle } from '../entryPoints';
import { numberOfShares } from '../selectors';

const ALLOWANCE = 'GET /v1/giftedarticle';
const GIVE = 'POST /v1/giftedarticle';

test('a subscriber whose allowance nobody knows may give an article all the same', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  network.answer(ALLOWANCE, { data: { count: 2, limit: 5 } });
  const app = await startApp({ reader: 'subscriber' });
  navToGiftArticle();
  await wait();
  app.render(<ShareSubscriberArticleContainer />);
  // The limit of 5 less the count of 2.
  expect(screen.getByText('3 articles left')).toBeTruthy();

  const gifts = network.hold(GIVE);
  app.dispatch(signOut());
  await wait(1000);
  // The sign-out has forgotten the first reader's 3.
  expect(screen.getByText('0 articles left')).toBeTruthy();
  network.answer(ALLOWANCE, { status: 500 });
  await app.signIn('subscriber', 'ben@readers.test');
  navToGiftArticle();
  await wait();
  // The request for the new reader's number failed, so no number is shown at all. An unknown
  // number must not look like 0, which would tell a subscriber that nothing is left.
  expect(screen.queryByText(/left/)).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Recipient email address'), 'friend@readers.test');
  fireEvent.press(screen.getByText('Share this article'));
  await wait();
  // The gift is never answered here. What counts is that it was sent.
  expect(gifts).toHaveLength(1);
});

test('the answer to a gift tells the next reader nothing', async () => {
  const gifts = network.hold(GIVE);
  const app = await startApp({ reader: 'subscriber' });
  const shareData = { permatitle: 'a-story', site: 'news', toEmailAddress: 'friend@readers.test' };
  app.dispatch(shareSubscriberArticle({ shareData }));
  await wait();
  app.dispatch(signOut());
  await app.signIn('subscriber', 'ben@readers.test');
  // Had this answer been let through, 5 less 5 would have stored a 0 for the second reader and
  // shown them the first one's success message.
  await gifts[0]?.answer({ data: { maxNumberOfArticles: 5, numberOfArticles: 5 } });
  expect([numberOfShares(app.getState()), app.snackbars]).toEqual([undefined, []]);
});
