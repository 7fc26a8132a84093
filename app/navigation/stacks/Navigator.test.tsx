/*
 * Drives the real `Navigator` with mock screens, through the navigation service and presses, and
 * checks what lies in front, what keeps its state and what analytics gets. `start` renders it in a
 * started app and lets it settle; after that `open`, `back` or a press moves the reader. Outcomes
 * are read in two ways: `seen` lists the headings on the screen, while `inFront` asks the
 * navigation state, which changes before a closing animation ends. Tests about logged actions call
 * `since` once beforehand and drop the result, so that only later actions count.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Text, TextInput } from 'react-native';
import { deployment } from '../../../deployments';
import { ANNA, identity, startApp, wait } from '../../../start/testing';
import { type AuthUser, expireUser, getUser, signOut, userChanged } from '../../auth';
import { laterPiece, READY_FOR_DISPLAY } from '../../core';
import { outOfDateAppDetected } from '../../core/forceUpdate/slice';
import { ArticleStreamActions } from '../../streams';
import { fromOutside, route } from '../actions';
import { SiteDeepLink } from '../links/siteLinks';
import { RouteNames } from '../routeNames';
import * as RouteActions from '../routes';
import { closerOf, getNavigator, isRouteOpen, navigateBack, navigateTo } from '../service';
import { Navigator } from './Navigator';

/** Shows its name and what it was given, and keeps what is typed into it. */
function MockScreen({ route: { name, params } }: { route: { name: string; params?: { text?: string } } }) {
  // Lives in this one mounted instance. Text that is still there proves that the screen stayed
  // mounted, and an empty field that a new one was made.
  const [typed, setTyped] = useState('');
  if (params?.text === 'broken') throw new Error('No such article');
  // The match is greedy and cuts up to the last slash: 'app/HOME/ProfileTab' becomes 'ProfileTab'.
  const title = name.replace(/.*\//, '');
  return (
    <>
      <Text role="heading">{[title, params?.text].join(' ').trim()}</Text>
      <TextInput accessibilityLabel="Note" onChangeText={setTyped} value={typed} />
      <Text onPress={navigateBack}>{`Close ${title}`}</Text>
    </>
  );
}
function mockScreens(...names: string[]) {
  return names.map((name) => ({ name, component: MockScreen }));
}

/**
 * Called only when the header is drawn, so the options themselves are still computed without an
 * error.
 */
function mockBroken(): never {
  throw new Error('No such header');
}

/**
 * Two tabs are given and Discover is left out, which the test of the tabs relies on. `WebBrowser`
 * is the one page that may lie over dialogs, so it is registered in both stacks.
 * `ChangeEmailDialog` is the one dialog that closes when its reader leaves.
 */
const screens = {
  tabs: mockScreens('app/HOME/ProfileTab', 'app/HOME/StreamsTab'),
  pages: [
    {
      name: 'app/Article',
      component: MockScreen,
      // `trim` throws when the parameters are null or a bare string, or when `text` is a number.
      // The test of screens that can not be drawn uses this to make the options fail while the
      // screen itself is fine.
      options: ({ route: { params } }: { route: { params: { text: string } } }) => ({
        headerBackTitle: params.text.trim(),
        title: params.text === 'a title that is none' ? { not: 'text' } : undefined,
        header: params.text === 'a broken header' ? () => mockBroken() : undefined,
      }),
    },
    { name: 'app/WebBrowser', component: MockScreen, opensOverDialogs: true },
  ],
  dialogs: [
    ...mockScreens('app/AuthDialog', 'app/InfoModal'),
    { name: 'app/ChangeEmailDialog', component: MockScreen, closesWithReader: true },
  ],
  forceUpdate: MockScreen,
} as unknown as ComponentProps<typeof Navigator>['screens'];

/**
 * The id serves as the route's key, so two articles are two entries in the stack, and the same id
 * finds the entry that is already there.
 */
const article = (id: string, text = id) => route(RouteNames.Article, { text }, { key: id });
/**
 * Goes without a key of its own. The tests expect the route's name as its key, so there is one
 * such dialog at a time.
 */
const dialog = (text?: string) => route(RouteNames.AuthDialog, text ? { text } : null);
const open = (action: ReturnType<typeof route>) => act(() => navigateTo(action));
const back = () => act(() => navigateBack());
const inFront = () => getNavigator()?.getCurrentRoute()?.key;
/** What a reader, or a screen reader, finds. Headings of the headers are empty here. */
const seen = () =>
  screen
    .getAllByRole('heading')
    .map(({ props }) => props.children)
    .filter(Boolean);

const start = async () => {
  const started = await startApp();
  started.render(<Navigator screens={screens} />);
  started.dispatch({ type: READY_FOR_DISPLAY });
  await wait();
  return started;
};

let warn: jest.SpyInstance;
beforeEach(() => {
  // Keeps expected warnings out of the output and records them for the tests that read them.
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
});

test('an article opens under its id, and asking for it again leads back to it', async () => {
  await start();
  open(article('one'));
  open(article('two'));
  expect(inFront()).toBe('two');
  // Entry 'one' gets the new text and 'two' above it is dropped. The stack is then tabs, one, so a
  // single step back must show the tabs.
  open(article('one', 'one with comments'));
  expect(seen()).toEqual(['Article one with comments']);
  back();
  expect(seen()).toEqual(['StreamsTab']);
});

test('a dialog leaves the page beneath and its typed text alone, whatever closes it', async () => {
  await start();
  open(article('one'));
  fireEvent.changeText(screen.getByLabelText('Note'), 'read later');
  open(dialog());
  expect(inFront()).toBe(RouteNames.AuthDialog);
  expect(seen()).toEqual(['AuthDialog']);
  // The second tap comes while the dialog closes.
  const close = screen.getByText('Close AuthDialog');
  // The first press takes the dialog out of the navigation state, but its card is still on the
  // screen. If the second press got through, `navigateBack` would close article 'one' as well.
  fireEvent.press(close);
  fireEvent.press(close);
  expect(inFront()).toBe('one');
  // The heading of the closing dialog is there until its animation has ended, hence the wait.
  await waitFor(() => expect(seen()).toEqual(['Article one']));
  expect(screen.getByLabelText('Note').props.value).toBe('read later');
});

test.each([
  ['is in front', [], 'one', false],
  ['lies under a page', [() => open(route(RouteNames.WebBrowser, null))], RouteNames.WebBrowser, false],
  ['was closed', [back], 'one', false],
  ['was closed and opened anew', [back, () => open(dialog())], RouteNames.AuthDialog, true],
])('a late answer closes only the dialog that asked, which %s', async (_, steps, front, isOpen) => {
  await start();
  open(article('one'));
  open(dialog());
  // Taken while the first dialog stands, and bound to that one, not to its name. In the last row
  // another dialog of the same name is open by the time `close` runs, and it must stay.
  const close = closerOf(RouteNames.AuthDialog);
  for (const step of steps) step();
  act(close);
  expect([inFront(), isRouteOpen(RouteNames.AuthDialog)]).toEqual([front, isOpen]);
});

test.each([
  ['in front', [], 'one'],
  ['under another one', [() => open(dialog())], RouteNames.AuthDialog],
])('a dialog of the reader’s own, %s, closes when they leave', async (_, steps, front) => {
  const app = await start();
  await app.signIn();
  open(article('one'));
  open(route(RouteNames.ChangeEmailDialog, null));
  for (const step of steps) step();
  expect(isRouteOpen(RouteNames.ChangeEmailDialog)).toBe(true);
  // Leaving raises the count of departures from 0 to 1. The dialog's `navigationKey` changes with
  // it, and the library removes the dialog even from beneath another one.
  app.dispatch(signOut());
  expect([inFront(), isRouteOpen(RouteNames.ChangeEmailDialog)]).toEqual([front, false]);
});

test('a dialog that opens as its reader signs in stays', async () => {
  const app = await start();
  // Both happen in one go, so the dialog may be there already when the new reader is noticed.
  // Nobody was signed in before, so the count of departures stays 0 and the key does not change.
  // If each change of reader counted, the dialog would close at once.
  act(() => {
    const reader = { uid: 'anna', email: ANNA, claims: {}, expiration: Date.now() + 60_000 };
    app.dispatch(userChanged(reader as unknown as AuthUser));
    navigateTo(route(RouteNames.ChangeEmailDialog, null));
  });
  expect(isRouteOpen(RouteNames.ChangeEmailDialog)).toBe(true);
});

test('a double tap on the back button closes one page', async () => {
  await start();
  open(article('one'));
  open(article('two'));
  fireEvent.press(screen.getByLabelText('Back'));
  // No time has passed since the first press, so this one belongs to the same double tap. After
  // 300 ms a press counts again.
  fireEvent.press(screen.getByLabelText('Back'));
  expect(seen()).toEqual(['Article one']);
  jest.advanceTimersByTime(300);
  fireEvent.press(screen.getByLabelText('Back'));
  expect(seen()).toEqual(['StreamsTab']);
});

test('an open dialog takes new parameters and keeps what was typed; opened anew it is empty', async () => {
  await start();
  open(dialog('first'));
  fireEvent.changeText(screen.getByLabelText('Note'), 'secret');
  // Same dialog, other parameters: the open instance is updated in place and its field keeps the
  // text.
  open(dialog('second'));
  expect(seen()).toEqual(['AuthDialog second']);
  expect(screen.getByLabelText('Note').props.value).toBe('secret');
  // Closing and opening fall into one batch. Even so the dialog must be a new instance, or
  // 'secret' would still stand in its field.
  act(() => {
    navigateBack();
    navigateTo(dialog('third'));
  });
  expect(seen()).toEqual(['AuthDialog third']);
  expect(screen.getByLabelText('Note').props.value).toBe('');
});

test('a page closes the dialogs over it, but one that opens over dialogs leads back to the typed text', async () => {
  const { since } = await start();
  open(dialog());
  fireEvent.changeText(screen.getByLabelText('Note'), 'my question');
  // This page goes into the dialogs' own stack, above the open dialog, which stays mounted beneath
  // it.
  open(route(RouteNames.WebBrowser, { text: 'terms' }));
  expect(seen()).toEqual(['WebBrowser terms']);
  since();
  back();
  expect(since().map(({ payload }) => payload?.analyticsName)).toContain('nav_back');
  expect(screen.getByLabelText('Note').props.value).toBe('my question');
  // An article belongs to the app's stack, which lies under all dialogs. The dialog has to go for
  // it to be seen, and the step back then leads to the tabs.
  open(article('one'));
  expect(seen()).toEqual(['Article one']);
  back();
  expect(seen()).toEqual(['StreamsTab']);
});

test('what a link brings from outside closes the dialogs, and the pages over them', async () => {
  await start();
  const page = route(RouteNames.WebBrowser, { text: 'terms' });
  // Tried with a dialog alone, and with the very page that the link asks for already lying over
  // the dialog.
  for (const over of [[dialog()], [dialog(), page]]) {
    for (const action of over) open(action);
    // Without `fromOutside` this page would be laid over the dialog. One step back must now reach
    // the tabs.
    open(fromOutside(page));
    expect([seen(), isRouteOpen(RouteNames.AuthDialog)]).toEqual([['WebBrowser terms'], false]);
    back();
    expect(seen()).toEqual(['StreamsTab']);
  }
});

test.each([
  ['page begins anew', route(RouteNames.WebBrowser, { text: 'offer' }), ''],
  ['article is as the reader left it', article('one'), 'read on'],
])('when a link is followed again, its %s', async (_, page, typed) => {
  await start();
  open(fromOutside(page));
  const front = inFront();
  fireEvent.changeText(screen.getByLabelText('Note'), 'read on');
  // The entry in front keeps its key in both rows; only the page's content is made anew. That a
  // single step back reaches the tabs shows that no second entry was added.
  open(fromOutside(page));
  expect([inFront(), screen.getByLabelText('Note').props.value]).toEqual([front, typed]);
  back();
  expect(seen()).toEqual(['StreamsTab']);
});

test('the home tabs are reached from anywhere, and only the built ones are there', async () => {
  const { since } = await start();
  const tabs = screen.getAllByRole('tab');
  expect(tabs.map((tab) => tab.props.testID)).toEqual(['mock:id/mainTabsHomeTab', 'mock:id/profileTabIcon']);
  fireEvent.press(screen.getByText('Profile', { exact: true }));
  expect(seen()).toEqual(['ProfileTab']);
  open(article('one'));
  open(article('two'));
  open(dialog());
  open(RouteActions.Home());
  expect(seen()).toEqual(['StreamsTab']);
  open(RouteActions.Profile());
  expect(seen()).toEqual(['ProfileTab']);
  since();
  // Discover has a route but no screen here, so the reader stays where they are and a warning
  // names the route.
  open(RouteActions.Discover());
  expect(seen()).toEqual(['ProfileTab']);
  expect(warn).toHaveBeenCalledWith('No screen is registered for app/HOME/DiscoverTab');
});

test('a screen view is sent for each screen that comes to the front under another name', async () => {
  const { since, dispatch } = await start();
  const views = () => {
    // Runs the timers that are due at once before the log is read. Reading also starts the log
    // afresh, so each call returns just the views since the last one.
    act(() => jest.advanceTimersByTime(0));
    return since()
      .filter(({ type }) => type === 'analytics/SCREEN_VIEW')
      .map(({ payload }) => [payload.analyticsName, payload.analyticsParams]);
  };
  since();
  const viewed = (id: string, more = {}) =>
    route(RouteNames.Article, { text: id, analyticsName: id, analyticsParams: { page: 1 }, ...more }, { key: id });
  open(viewed('one'));
  expect(views()).toEqual([['one', expect.objectContaining({ page: 1 })]]);
  // Same route name as 'one', so no view is sent although the article is another. The page after
  // it has a new name, but asks not to be tracked.
  open(viewed('two'));
  open(route(RouteNames.WebBrowser, { analyticsName: 'hidden', excludeFromTracking: true }));
  expect(views()).toEqual([]);

  // Going back to the home tab counts as a view of the stream that it shows.
  dispatch(ArticleStreamActions.streamActivated({ stream: '/sport/' } as never));
  // Three steps: from the browser page to 'two', to 'one', to the tabs. Articles passed on the way
  // may send views too, so only the last view is compared.
  back();
  back();
  back();
  expect(views().at(-1)).toEqual(['category_view', expect.objectContaining({ breadcrumb: 'sport' })]);
  fireEvent.press(screen.getByText('Profile'));
  expect(views()).toEqual([['profile_view', expect.anything()]]);
  // A press on the tab brings the stream's own view, and there must be no second one.
  const oneOfTheStream = [['category_view', expect.objectContaining({ breadcrumb: 'zentora/topstories/mobile' })]];
  fireEvent.press(screen.getByText('Home'));
  expect(views()).toEqual(oneOfTheStream);

  // The same when the reader has gone back on another tab before.
  fireEvent.press(screen.getByText('Profile'));
  open(viewed('three'));
  back();
  // Takes the views of opening and leaving 'three' out of the log, so that the press on Home is
  // judged alone.
  views();
  fireEvent.press(screen.getByText('Home'));
  expect(views()).toEqual(oneOfTheStream);
});

test('a link to a section, opened over a story, is one view of that section, and no way back', async () => {
  const { since } = await start();
  open(article('one'));
  // Lets the article's own view go out first, so that `since` can drop it.
  act(() => jest.advanceTimersByTime(0));
  since();
  act(() => void SiteDeepLink(`${deployment.addresses.site}/sport/`));
  act(() => jest.advanceTimersByTime(0));
  expect(seen()).toEqual(['StreamsTab']);
  // Events are kept beside the views, so anything logged for leaving the article would show up
  // here as well.
  const logged = since().filter(({ type }) => type === 'analytics/SCREEN_VIEW' || type === 'analytics/LOG_EVENT');
  expect(logged.map(({ payload }) => payload.analyticsName)).toEqual(['category_view']);
});

test('the same request twice opens nothing, and its parameters stay out of the log', async () => {
  await start();
  open(dialog('secret'));
  open(dialog('secret'));
  expect(warn).toHaveBeenCalledWith('nav to same route -  discarded', expect.anything());
  // All arguments of all warnings are searched, not just the message.
  expect(JSON.stringify(warn.mock.calls)).not.toContain('secret');
});

test('a screen that can not be drawn says so and leaves a way back', async () => {
  // React reports errors thrown while rendering to the console, and here they are expected.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await start();
  open(article('one', 'broken'));
  expect(screen.getByText(/something went wrong/)).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Back'));
  expect(seen()).toEqual(['StreamsTab']);
  // None of these is a proper parameter object, so the page's options fail. The screen still shows
  // what it can: 'Article' for the first two, 'Article 7' for the last.
  for (const data of ['text', null, { text: 7 }]) {
    open(route(RouteNames.Article, data as never));
    expect(seen()).toContain(['Article', data && (data as { text?: number }).text].filter(Boolean).join(' '));
  }
  back();
  open(dialog('broken'));
  fireEvent.press(screen.getByText('Back'));
  // `toMatch` looks for a part of the text, since the library adds a random ending to the name
  // when it makes a tab's key.
  expect(inFront()).toMatch(RouteNames.StreamsTab);

  // React can not draw a plain object as text, so this title must not reach the header as it is.
  open(article('two', 'a title that is none'));
  expect(seen()).toEqual(['Article a title that is none']);
  open(article('three', 'a broken header'));
  act(() => jest.runOnlyPendingTimers());
  fireEvent.press(screen.getByText('Back'));
  expect(seen()).toEqual(['StreamsTab']);
});

test('after a sign-in the reader gets what was asked for, and back leads to the tabs', async () => {
  const { since } = await start();
  open(article('one'));
  open(dialog());
  since();
  // The article and the dialog both go, and the page asked for lies directly on the tabs.
  act(() => navigateTo(RouteActions.PopStack(RouteNames.WebBrowser)));
  expect(seen()).toEqual(['WebBrowser']);
  act(() => jest.advanceTimersByTime(500));
  expect(since().map(({ type }) => type)).toContain('navigation/popStack_COMPLETE');
  back();
  expect(seen()).toEqual(['StreamsTab']);
});

test('a screen that was asked for before the navigator stood comes with its piece, also when the token came first', async () => {
  const { dispatch, getState, render } = await startApp({ reader: 'subscriber' });
  const reader = getUser(getState());
  dispatch(expireUser());
  // This promise never settles, so no token arrives by itself and the reader comes back only with
  // `userChanged` below.
  identity.tokens.next = () => new Promise(() => {});
  laterPiece.fill({ status: 'coming', ask: () => {} });
  // Nothing is rendered yet that could take this request, so it has to be held.
  open(article('one'));
  const { rerender } = render(<Navigator screens={{ ...screens, pages: [] }} />);
  dispatch({ type: READY_FOR_DISPLAY });
  await wait();
  dispatch(userChanged(reader));

  // The pages come before the piece is reported as there: `Waiting` opens held requests on that
  // report, and the article must be registered by then.
  rerender(<Navigator screens={screens} />);
  act(() => laterPiece.fill({ status: 'there', ask: () => {} }));
  expect(seen()).toEqual(['Article one']);
});

test('an app that is out of date gives way to the demand to update it', async () => {
  const { dispatch } = await start();
  open(article('one'));
  act(() => {
    dispatch(outOfDateAppDetected());
  });
  expect(getNavigator()?.getCurrentRoute()?.name).toBe(RouteNames.ForceUpdate);
  // The demand is the only screen left in the root stack, so there is nothing to go back to.
  back();
  expect(getNavigator()?.getCurrentRoute()?.name).toBe(RouteNames.ForceUpdate);
});
