/*
 * Runs the comments screen and the comments under an article against the answers in `app.answers`,
 * and shows among other things that typed text outlives a new token, another page, a refusal and a
 * failed load. `open` starts the app for a subscriber with given comments and draws the screen in
 * a real stack; tests then type, press and move between pages, and change the answers to make the
 * server late or refuse. When the comments screen comes back into view, it is laid out again
 * before its fields are looked for.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answer, wait } from '../../start/testing';
import { FAILED, node, startComments, storyOf, tokenOf } from '../../start/testing/comments';
import { provideSnackbarHost } from '../core/snackbar/snackbar';
import { startInLanguage } from '../i18n';
import type { ScreenProps } from '../navigation';
import { requestComments, storeCommentSettings, tokenRefreshed, tokenRefreshFailed } from './actions';
import { CommentsFeatured } from './CommentsFeatured';
import { CommentsScreen } from './CommentsScreen';

beforeAll(startInLanguage);

/**
 * A function, because the time has to be that of the test: the editing window is 60 seconds, and a
 * comment dated when the file loads could be too old.
 */
const mine = () => node('mine', { author: { id: 'id-anna', username: 'anna' }, createdAt: new Date().toISOString() });
const field = () => screen.getByLabelText('Add a comment');
const press = async (words: string) => {
  fireEvent.press(screen.getByText(words));
  await wait();
};

/** A stack, since comments lead to other pages. */
const Stack = createStackNavigator();
/**
 * Taken from the drawn screen, so that a test can leave the page and come back; it is empty before
 * `Pages` is drawn.
 */
let navigation: ScreenProps['navigation'];
const Comments = (props: ScreenProps) => {
  navigation = props.navigation;
  return <CommentsScreen {...props} />;
};
const Pages = () => (
  <Stack.Navigator>
    <Stack.Screen component={Comments as never} name="comments" />
    <Stack.Screen component={() => null} name="article" />
  </Stack.Navigator>
);
/**
 * Tests have no layout of their own, so the box is told its place by hand, 56 from the top, and
 * its `onLayout` is called. Tests that return to the screen do this again.
 */
const layOut = () => {
  const box = screen.UNSAFE_getByProps({ testID: 'commentsScreen' });
  box.instance.measureInWindow = (tell: (x: number, y: number) => void) => tell(0, 56);
  act(() => box.props.onLayout());
  return wait(1000);
};

const open = async (nodes: () => object[]) => {
  const app = await startComments({ reader: 'subscriber' });
  const told = nodes();
  // Each article gets the same comments, and a reload brings the same ones, dates included.
  app.answers.getStory = ({ id }) => storyOf(id, told);
  app.dispatch(storeCommentSettings({ editCommentWindowLength: 60, charCount: { enabled: true, min: 3, max: 500 } }));
  await app.read('a');
  app.renderScreen(Pages);
  await layOut();
  return app;
};

// Spaces, bare markup and two letters between spaces: what counts is the text without markup and
// outer spaces, so " ab " has 2 of the 3 characters it needs.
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

test('what is being typed outlives a new token and a look at another article', async () => {
  const app = await open(() => [node('c1'), mine()]);
  await press('Reply');
  fireEvent.changeText(field(), 'Half a thought');
  app.dispatch(tokenRefreshed({ token: tokenOf('anna', 1800) }, true));
  // For a moment there is neither a form nor a note that comments are closed; the text has to
  // outlast that gap.
  expect(screen.queryByText(/POST|closed/)).toBeNull();
  await wait();
  expect(field().props.value).toBe('Half a thought');
  expect(screen.getByText('Reply to piet')).toBeTruthy();
  // 500 less the 14 characters of the text.
  expect(screen.getByText('486 characters remaining')).toBeTruthy();

  await press('EDIT');
  fireEvent.changeText(screen.getByLabelText('Comment'), 'Words to be changed');
  act(() => navigation.push('article'));
  await app.read('b');
  expect(screen.queryByText(/Words/)).toBeNull();
  act(() => navigation.goBack());
  await wait();
  await layOut();
  expect(screen.getByLabelText('Comment').props.value).toBe('Words to be changed');
  await press('CANCEL');
  expect(field().props.value).toBe('Half a thought');
  await press('POST');
  // The reply still belongs to article a, though b was read in between.
  expect(app.sent('createReply')[0]?.variables.input).toMatchObject({ storyID: 'a', parentID: 'c1' });
});

test.each(['another article', 'the page for a username'])('a reply stays one over a look at %s', async (page) => {
  const app = await open(() => [node('c1')]);
  await press('Reply');
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), 'Not so');
  // The press that leads on takes the focus first.
  fireEvent(field(), 'blur');
  // Leaving the field hides whom the reply is for, but it has to be there again on return.
  expect(screen.queryByText('Reply to piet')).toBeNull();
  act(() => navigation.push('article'));
  if (page === 'another article') await app.read('b');
  act(() => navigation.goBack());
  await wait();
  await layOut();
  expect([screen.getByText('Reply to piet'), field().props.value]).toEqual([expect.anything(), 'Not so']);
});

/**
 * An answer that arrives but holds no result; it counts as a refusal even with an empty list of
 * errors.
 */
const refusal = { data: { data: {}, errors: [] } };
/**
 * Five seconds give a test time to look at the list and type on before the answer.
 */
const late = (answer: Answer) => () => new Promise<Answer>((resolve) => setTimeout(resolve, 5000, answer));

test('a refused text returns to its form or editor as it was typed, and what has been typed since stays', async () => {
  const app = await open(() => [node('c1'), mine()]);
  for (const operation of ['createComment', 'createReply', 'editComment']) app.answers[operation] = late(refusal);

  fireEvent.changeText(field(), '<b>One</b>\ntwo ');
  await press('POST');
  expect(screen.getByText('One\ntwo')).toBeTruthy();
  fireEvent.changeText(field(), 'three');
  await wait(5000);
  // The refused text comes first, with its markup and last space, and what was typed since follows
  // on a new line.
  expect(field().props.value).toBe('<b>One</b>\ntwo \nthree');
  expect(screen.queryByText('One\ntwo')).toBeNull();

  fireEvent.changeText(field(), '');
  await press('Reply');
  fireEvent.changeText(field(), 'Not so');
  await press('POST');
  expect(screen.queryByText(/Reply to/)).toBeNull();
  await wait(5000);
  expect([screen.getByText('Reply to piet'), field().props.value]).toEqual([expect.anything(), 'Not so']);

  await press('EDIT');
  fireEvent.changeText(screen.getByLabelText('Comment'), 'Better words');
  await press('UPDATE');
  // The list shows the edit before the server has answered, and the form keeps its own reply.
  expect([screen.getByText('Better words'), field().props.value]).toEqual([expect.anything(), 'Not so']);
  await wait(5000);
  expect(screen.getByLabelText('Comment').props.value).toBe('Better words');
  await press('CANCEL');
  // The comment has its former words back once the editor with the refused ones is closed.
  expect(screen.getByText('Words of mine')).toBeTruthy();
  expect(field().props.value).toBe('Not so');
  expect(app.snackbars).toEqual([FAILED, FAILED, FAILED]);
});

test('comments that fail to load can be asked for again, and hold what came back and what was being typed', async () => {
  const app = await open(() => [node('c1'), mine()]);
  fireEvent.changeText(field(), 'Half a thought');
  app.answers.editComment = () => refusal;
  await press('EDIT');
  fireEvent.changeText(screen.getByLabelText('Comment'), 'Better words');
  await press('UPDATE');
  act(() => navigation.push('article'));
  await app.read('b');

  const { getStory } = app.answers;
  app.answers.getStory = () => ({ status: 500 });
  let bar = '';
  // Catches the text of the snackbar, and empties it when the bar is hidden.
  provideSnackbarHost(
    ({ text }) => (bar = text),
    () => (bar = ''),
  );
  act(() => navigation.goBack());
  await wait();
  expect(bar).toBe(FAILED);
  // The good answer is put back, so the second load succeeds.
  Object.assign(app.answers, { getStory });
  await press('Please try again');
  expect(bar).toBe('');
  await layOut();
  expect(screen.getByLabelText('Comment').props.value).toBe('Better words');
  await press('CANCEL');
  expect(field().props.value).toBe('Half a thought');
});

test('a text that comes back while the reader answers somebody else waits, and stays in the list', async () => {
  const app = await open(() => [node('c1'), node('c2', { author: { username: 'thandi' } })]);
  app.answers.createComment = late(refusal);
  fireEvent.changeText(field(), 'To all');
  await press('POST');
  // The second button belongs to c2, by thandi.
  fireEvent.press(screen.getAllByText('Reply').at(1) as never);
  fireEvent.changeText(field(), 'To you');
  await wait(5000);
  expect([screen.getByText('Reply to thandi'), field().props.value]).toEqual([expect.anything(), 'To you']);
  expect(screen.getByText('To all')).toBeTruthy();
  await press('POST');
  expect(app.sent('createReply')[0]?.variables.input.body).toBe('<div>To you</div>');
  // The form is free after the reply; once the field has been left, the waiting text is found in
  // it.
  fireEvent(field(), 'focus');
  fireEvent(field(), 'blur');
  expect(field().props.value).toBe('To all');
});

test('a reader keeps her name while its token is renewed, and a comment waits for the token', async () => {
  const app = await open(() => []);
  app.dispatch(tokenRefreshFailed(new Error()));
  fireEvent.changeText(field(), 'In good time');
  await press('POST');
  expect(screen.queryByText('Please enter a username.')).toBeNull();
  // Within this second the token is renewed, and the comment that waited goes out.
  await wait(1000);
  expect(app.sent('createComment')[0]?.variables.input.body).toBe('<div>In good time</div>');
});

test('an edit is sent without markup, and the editor closes with the window', async () => {
  // The escaped ampersand before "not" must be decoded once only: a second pass would read "&not"
  // as an entity and turn it into another sign.
  const app = await open(() => [{ ...mine(), body: '<div>1 &lt; 2, ?a=1&amp;not=2</div>' }]);
  expect(screen.queryByText('Respect')).toBeNull();
  expect(screen.getByText('1 < 2, ?a=1&not=2')).toBeTruthy();
  await press('EDIT');
  expect(screen.getByLabelText('Comment').props.value).toBe('1 < 2, ?a=1&not=2');
  fireEvent.changeText(screen.getByLabelText('Comment'), '<a href="x">One</a>\ntwo');
  await press('UPDATE');
  expect(app.sent('editComment')[0]?.variables.input.body).toBe('<div>One<br />two</div>');

  await wait(1000);
  await press('EDIT');
  expect(screen.queryByText('POST')).toBeNull();
  // The whole window of 60 seconds passes with the editor open.
  await wait(60_000);
  for (const words of ['Your editing time has run out', 'Respect', 'POST'])
    expect(screen.getByText(words)).toBeTruthy();
});

test('names and bodies bring no markup but links, and gaps show nothing', async () => {
  // In a JavaScript replacement string `$&` means the match itself, so a name put in that way
  // would come out changed.
  const name = '<a href="x">$&</a>';
  const body = '<div>See <img src="x"><h1>this</h1> <a href="https://a.example">page</a></div>';
  // This reply has no author and no date.
  const replies = { nodes: [{ id: 'r', parent: { id: 'c1' }, body }] };
  await open(() => [node('c1', { author: { username: name }, replyCount: 1, replies })]);
  expect(screen.getByText(`${name} See this page`)).toBeTruthy();
  expect(screen.queryByRole('link', { name: /\$&/ })).toBeNull();
  expect(screen.getByRole('link', { name: 'page' })).toBeTruthy();
  expect(screen.queryByText(/NaN|Invalid/)).toBeNull();
});

test('an edit under an article outlives a reload of its comments', async () => {
  const app = await startComments({ reader: 'subscriber' }, { getStory: ({ id }) => storyOf(id, [mine()]) });
  app.renderScreen(CommentsFeatured);
  await app.read('a');
  await press('EDIT');
  fireEvent.changeText(screen.getByLabelText('Comment'), 'Better wo');
  app.dispatch(requestComments({ id: 'a', clearExisting: false, type: 'story' }));
  // The comments are gone while they load, and the editor with them, although `clearExisting` is
  // false.
  expect(screen.queryByLabelText('Comment')).toBeNull();
  await wait();
  expect(screen.getByLabelText('Comment').props.value).toBe('Better wo');
});

test('under an article a closed story says so, and one that failed shows nothing', async () => {
  const app = await startComments({}, { getStory: ({ id }) => storyOf(id, undefined, { isClosed: true }) });
  app.renderScreen(CommentsFeatured);
  await app.read('a');
  expect(screen.getByText('Comments are closed.')).toBeTruthy();
  expect(screen.queryByText('Add a comment')).toBeNull();
  // No reader was given at the start, so Respect leads to signing up instead.
  await press('Respect');
  expect(app.getState().auth.navigation.mode).toBe('SIGN_UP_COMMENT');

  app.answers.getStory = () => ({ status: 500 });
  await app.read('b');
  // Neither the comments of a nor a notice may stand under b.
  expect(screen.queryByText(/comment/i)).toBeNull();
});
