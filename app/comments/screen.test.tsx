import { act, fireEvent, screen } from '@testing-library/react-native';
import { wait } from '../../start/testing';
import { node, startComments, storyOf, tokenOf } from '../../start/testing/comments';
import { startInLanguage } from '../i18n';
import { storeCommentSettings, tokenRefreshed } from './actions';
import { CommentsFeatured } from './CommentsFeatured';
import { CommentsScreen } from './CommentsScreen';

beforeAll(startInLanguage);

const mine = () => node('mine', { author: { id: 'id-anna', username: 'anna' }, createdAt: new Date().toISOString() });
const field = () => screen.getByLabelText('Add a comment');
const press = async (words: string) => {
  fireEvent.press(screen.getByText(words));
  await wait();
};

const open = async (nodes: () => object[]) => {
  const app = await startComments({ reader: 'subscriber' });
  const told = nodes();
  app.answers.getStory = ({ id }) => storyOf(id, told);
  app.dispatch(storeCommentSettings({ editCommentWindowLength: 60, charCount: { enabled: true, min: 3, max: 500 } }));
  await app.read('a');
  app.renderScreen(CommentsScreen);
  const box = screen.UNSAFE_getByProps({ testID: 'commentsScreen' });
  box.instance.measureInWindow = (tell: (x: number, y: number) => void) => tell(0, 56);
  act(() => box.props.onLayout());
  await wait(1000);
  return app;
};

test.each([
  [' \n \n', 'Please enter your comment.'],
  ['<b></b>', 'Please enter your comment.'],
  [' ab ', 'Comments must be at least 3 characters long.'],
])('%j is refused and stays in the field', async (typed, error) => {
  const app = await open(() => []);
  fireEvent.changeText(field(), typed);
  await press('POST');
  expect(screen.getByText(error)).toBeTruthy();
  expect([field().props.value, app.sent('createComment')]).toEqual([typed, []]);
});

test('what is being typed outlives a new token, but not a change of story', async () => {
  const app = await open(() => [node('c1')]);
  await press('Reply');
  fireEvent.changeText(field(), 'Half a thought');
  app.dispatch(tokenRefreshed({ token: tokenOf('anna2') }, true));
  expect(screen.queryByText(/POST|closed/)).toBeNull();
  await wait();
  expect(field().props.value).toBe('Half a thought');
  expect(screen.getByText('Reply to piet')).toBeTruthy();
  expect(screen.getByText('486 characters remaining')).toBeTruthy();
  await app.read('b');
  expect(field().props.value).toBe('');
  expect(screen.queryByText(/Reply to/)).toBeNull();
});

test('an edit is sent without markup, and the editor closes with the window', async () => {
  const app = await open(() => [mine()]);
  expect(screen.queryByText('Respect')).toBeNull();
  await press('EDIT');
  expect(screen.getByLabelText('Comment').props.value).toBe('Words of mine');
  fireEvent.changeText(screen.getByLabelText('Comment'), '<a href="x">One</a>\ntwo');
  await press('UPDATE');
  expect(app.sent('editComment')[0]?.variables.input.body).toBe('<div>One<br />two</div>');

  await wait(1000);
  await press('EDIT');
  expect(screen.queryByText('POST')).toBeNull();
  await wait(60_000);
  for (const words of ['Your editing time has run out', 'Respect', 'POST'])
    expect(screen.getByText(words)).toBeTruthy();
});

test('names and bodies bring no markup but links, and gaps show nothing', async () => {
  const name = '<a href="x">$&</a>';
  const body = '<div>See <img src="x"><h1>this</h1> <a href="https://a.example">page</a></div>';
  const replies = { nodes: [{ id: 'r', parent: { id: 'c1' }, body }] };
  await open(() => [node('c1', { author: { username: name }, replyCount: 1, replies })]);
  expect(screen.getByText(`${name} See this page`)).toBeTruthy();
  expect(screen.queryByRole('link', { name: /\$&/ })).toBeNull();
  expect(screen.getByRole('link', { name: 'page' })).toBeTruthy();
  expect(screen.queryByText(/NaN|Invalid/)).toBeNull();
});

test('under an article a closed story says so, and one that failed shows nothing', async () => {
  const app = await startComments({}, { getStory: ({ id }) => storyOf(id, undefined, { isClosed: true }) });
  app.renderScreen(CommentsFeatured);
  await app.read('a');
  expect(screen.getByText('Comments are closed.')).toBeTruthy();
  expect(screen.queryByText('Add a comment')).toBeNull();
  await press('Respect');
  expect(app.getState().auth.navigation.mode).toBe('SIGN_UP_COMMENT');

  app.answers.getStory = () => ({ status: 500 });
  await app.read('b');
  expect(screen.queryByText(/comment/i)).toBeNull();
});
