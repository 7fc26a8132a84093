/*
 * Follows a gift from the open article to the answer of the service: what is sent, what the reader
 * sees meanwhile, and what is left of address and number afterwards. `openForm` puts an article
 * and an allowance in place and holds the gift requests back, so that a test can look at the form
 * before it answers them. The last two tests need no form.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answer, network, startApp, wait } from '../../../start/testing';
import { Analytics } from '../../analytics';
import { activateArticle, loadArticleComplete } from '../../article';
import { navToGiftArticle } from '../../auth';
import type { ArticleSummary } from '../../framework';
import { giftArticle } from './actions';
import { ShareSubscriberArticleContainer } from './ui';

const ALLOWANCE = 'GET /v1/giftedarticle';
const GIVE = 'POST /v1/giftedarticle';
const SHARED = 'You have successfully shared this article.';
const FRIEND = 'friend@readers.test';
const article = {
  id: 'a',
  title: 'A story',
  permatitle: 'a-story',
  articleUrl: 'https://news.example/a',
  categoryBreadcrumb: '/News/local',
};
const field = () => screen.getByLabelText('Recipient email address');

const enter = (address: string) => {
  // Two events, since `onChange` and `onChangeText` have separate handlers; the form itself
  // listens to the second.
  fireEvent(field(), 'change', { nativeEvent: { text: address } });
  fireEvent.changeText(field(), address);
};
/** The form with three articles left, and the gifts that are sent from it. */
const openForm = async (opened: ArticleSummary = article) => {
  // A limit of 5 with 2 used leaves 3.
  network.answer(ALLOWANCE, { data: { count: 2, limit: 5 } });
  const gifts = network.hold(GIVE);
  const app = await startApp({ reader: 'subscriber' });
  app.dispatch(activateArticle(opened, true));
  // Asks for the allowance, which has to be there before the form is drawn.
  navToGiftArticle();
  await wait();
  app.render(<ShareSubscriberArticleContainer />);
  return { app, gifts };
};

const UNKNOWN = 'An unknown error occurred attempting to share. Please try again.';

// Each row holds the answer, the snackbar, the number left and the text in the field. In the first
// the service's own numbers, 5 - 4 = 1, replace the 2 that the press left.
test.each<[Answer | 'silence', string, string, string]>([
  [{ data: { maxNumberOfArticles: 5, numberOfArticles: 4 } }, SHARED, '1 article left', ''],
  [{ data: {} }, SHARED, '2 articles left', ''],
  [{ status: 404 }, "You've used up all your shares for this month.", '3 articles left', FRIEND],
  ['no connection', UNKNOWN, '3 articles left', FRIEND],
  ['silence', UNKNOWN, '2 articles left', FRIEND],
])('a gift that is answered with %j', async (answer, snackbar, left, address) => {
  const { app, gifts } = await openForm();
  enter(FRIEND);
  fireEvent.press(screen.getByText('Share this article'));
  await wait();
  expect(screen.getByText('2 articles left')).toBeTruthy();
  expect(gifts[0]?.body).toEqual({ permatitle: 'a-story', site: 'news', toEmailAddress: FRIEND });

  // Asked again, the allowance would now be 5 - 3 = 2. So a 3 in the table is the number from
  // before the press given back, and the 2 after silence shows that the service was asked again.
  network.answer(ALLOWANCE, { data: { count: 3, limit: 5 } });
  await (answer === 'silence' ? wait(30_000) : gifts[0]?.answer(answer));
  expect(app.snackbars).toEqual([snackbar]);
  expect(screen.getByText(left)).toBeTruthy();
  expect(field().props).toMatchObject({ value: address, editable: true });
});

test('from a card that points at another article, that article is given', async () => {
  const association = { associatedType: 'ArticleId', associatedId: 'a' } as const;
  const { app, gifts } = await openForm({
    ...article,
    id: 'card',
    permatitle: 'in-case',
    articleType: 'MetaArticle',
    association,
  });
  // The article arrives only after its card was opened, and the form has to pick it up then.
  app.dispatch(loadArticleComplete(article));
  enter(FRIEND);
  fireEvent.press(screen.getByText('Share this article'));
  await wait();
  expect(gifts[0]?.body).toMatchObject({ permatitle: 'a-story' });
});

test('a gift that arrives after its form was closed takes nothing from the form that is open by then', async () => {
  const { app, gifts } = await openForm();
  enter(FRIEND);
  fireEvent.press(screen.getByText('Share this article'));
  await wait();
  screen.unmount();
  app.render(<ShareSubscriberArticleContainer />);
  enter('mother@readers.test');
  // 5 - 3 = 2 is what the new form shows, but its address stays, as it isn't waiting for a gift
  // itself.
  await gifts[0]?.answer({ data: { maxNumberOfArticles: 5, numberOfArticles: 3 } });
  expect(app.snackbars).toEqual([SHARED]);
  expect([screen.getByText('2 articles left'), field().props.value]).toEqual([
    expect.anything(),
    'mother@readers.test',
  ]);
});

test('the allowance is asked for subscribers only', async () => {
  await startApp({ reader: 'registered' });
  navToGiftArticle();
  await wait();
  expect(network.calls(ALLOWANCE)).toEqual([]);
});

test('a gift that is opened is counted as read', async () => {
  const app = await startApp();
  const logged = jest.spyOn(Analytics, 'logEvent');
  app.dispatch(giftArticle({ article }));
  expect(JSON.stringify(logged.mock.calls)).toMatch(/article_locked_share_read.*"articleState":"locked"/);
  expect(app.getState().gifting.article).toBe(article);
});
