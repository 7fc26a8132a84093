/*
 * Runs the e-publications screens and buttons in a test app whose network answers are scripted,
 * and checks what a reader sees, which requests go out and what the state holds. Each test sets
 * its answers before the step that asks for them, and held requests let it decide when an answer
 * comes. Time moves through waits, so their lengths are part of the tests. Alerts are mocked, and
 * their buttons are pressed through the recorded calls. A few plain checks of page pairs and dates
 * close the suite.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { ActivityIndicator, FlatList, TextInput } from 'react-native';
import { showAlert } from '../../platform/alert';
import { network, restartApp, type TestApp, wait } from '../../start/testing';
import { Analytics } from '../analytics';
import { getUser } from '../auth';
import { signOut } from '../auth/actions';
import { ConfigActions, configGet } from '../core/config';
import * as A from './actions';
import { generateRangeOfMonths, getReaderTitleFromName } from './archive/EPubDateUtils';
import { EPublicationEditionsScreen } from './archive/EPublicationEditionsScreen';
import { PSBookmarkButton } from './bookmarks/PSBookmarkButton';
import { detailsOf, noOpenEdition } from './details';
import { PSDownloadButton } from './downloads/PSDownloadButton';
import { EPublicationsScreen } from './EPublicationsScreen';
import { EPublicationEditionReaderScreen } from './reader/EPublicationEditionReaderScreen';
import { spreadsOf } from './reader/spreads';
import {
  ask,
  config,
  editionOf,
  JPEG,
  KEY_REQUEST,
  keyAnswer,
  serveEditions,
  sliceOf,
  startReading,
  title,
} from './testing';

// Jest lifts this above the imports, so the app's own code gets the mock too. The recorded calls
// are what choose reads its buttons from.
jest.mock('../../platform/alert', () => ({ showAlert: jest.fn() }));

beforeEach(() => {
  serveEditions();
  // Clears the calls of the test before. Otherwise choose could press a button of an old alert,
  // and the check that no alert was shown would fail.
  jest.mocked(showAlert).mockClear();
  // Only log and warn are silenced, so errors still show up in the output.
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

const press = async (element: Parameters<typeof fireEvent.press>[0]) => {
  fireEvent.press(element);
  await wait(300);
};
/**
 * Presses a button of the latest alert, found by its text in the third argument, the list of
 * buttons. If there is no such button nothing is pressed, and it is the test's later checks that
 * notice.
 */
const choose = async (text: string) => {
  act(() =>
    jest
      .mocked(showAlert)
      .mock.lastCall?.[2]?.find((button) => button.text === text)
      ?.onPress?.(),
  );
  await wait(100);
};
const spinners = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length;

describe('the covers', () => {
  // Nothing may be fetched until a tile is in sight, which the empty list of calls proves first.
  // The test renderer doesn't scroll or measure, so the list's own callback is called by hand with
  // the title as the one visible item.
  const showCovers = async (app: TestApp) => {
    app.renderScreen(EPublicationsScreen);
    await wait(100);
    expect(network.calls(/publications/)).toEqual([]);
    act(() => screen.UNSAFE_getByType(FlatList).props.onViewableItemsChanged({ viewableItems: [{ item: title }] }));
    await wait(1100);
  };

  test('in sight load again after a new configuration, without a scroll', async () => {
    const app = await startReading();
    await showCovers(app);
    // The same configuration counts as a new one: it empties every title's editions and covers.
    // The tile is still in sight and reports nothing new, so the loading has to start without it.
    app.dispatch(ConfigActions.configFetchedFulfilled(configGet()));
    expect(spinners()).toBe(1);
    await wait(1100);
    await wait(100);
    // Two requests for editions: one from the first showing and one after the configuration.
    expect([spinners(), network.calls(/post\/editions/).length]).toEqual([0, 2]);
    expect(screen.getByRole('button', { name: 'Latest' })).toBeEnabled();
  });

  // One key request fails outright, the other is answered with something that is no usable key.
  // Both have to end the spinner and not leave the tile waiting.
  test.each([{ status: 500 }, { data: '"%%%"' }])('show the error glyph when the key is %j', async (answer) => {
    network.answer(KEY_REQUEST, answer);
    await showCovers(await startReading());
    expect([spinners(), screen.getAllByLabelText('error').length]).toEqual([0, 1]);
  });

  test('load when they are opened again after the first key had failed', async () => {
    network.answer(KEY_REQUEST, { status: 500 });
    const app = await startReading();
    // The answer changes only after the start has used up the failing one. No key is asked for by
    // the test itself, so opening the screen has to do it.
    network.answer(KEY_REQUEST, keyAnswer('open-sesame'));
    await showCovers(app);
    expect(screen.getByRole('button', { name: 'Latest' })).toBeEnabled();
  });

  test('that come in sight while the key is renewed load with the one that there is', async () => {
    const app = await startReading();
    // Held from here on, so the first key is in use and the renewal stays open while the covers
    // load.
    const renewals = network.hold(KEY_REQUEST);
    await ask(app, A.ePublicationsApiKeyRequested());
    await showCovers(app);
    const loaded = () => {
      expect(spinners()).toBe(0);
      for (const name of ['The Post', 'Latest', 'Previous']) expect(screen.getByRole('button', { name })).toBeEnabled();
    };
    loaded();
    // The renewal's failure comes last, and the second check proves that it doesn't undo covers
    // that are already shown.
    await renewals.at(-1)?.answer({ status: 500 });
    loaded();
  });

  test('whose picture didn’t load get another try after a new configuration', async () => {
    const app = await startReading();
    await showCovers(app);
    // The data had arrived, but the image view reports that it can't draw it. This lookup demands
    // exactly one Image on the screen, so another one would break the test here.
    act(() => screen.UNSAFE_getByType(Image).props.onError());
    expect(screen.getByLabelText('error')).toBeOnTheScreen();
    app.dispatch(ConfigActions.configFetchedFulfilled(configGet()));
    await wait(1100);
    await wait(100);
    expect(screen.getByRole('button', { name: 'The Post' })).toBeOnTheScreen();
  });

  test('download nothing while the first edition is unknown', async () => {
    // With the editions refused, the title has no first edition to download, though its button is
    // there to press.
    network.answer(/post\/editions/, { status: 401 });
    const app = await startReading();
    await showCovers(app);
    await press(screen.getByLabelText('Download: The Post'));
    expect(app.typesSeen()).not.toContain(A.EDITION_DOWNLOAD_REQUESTED);
  });

  // The month is chosen in the state before the screen is drawn, because the screen gets only the
  // title as a parameter.
  const showArchive = async (app: TestApp) => {
    app.dispatch(
      A.EPublicationsSetSelectedEditionArchive({
        publicationId: 'post',
        monthTitle: 'March 2024',
        monthDate: '1-3-2024',
      }),
    );
    app.renderScreen(EPublicationEditionsScreen, { publication: title });
    await wait(100);
  };

  test('of the archive show the error glyph when they fail', async () => {
    // Only this edition's cover fails, so exactly one error glyph is expected and no spinner may
    // be left over.
    network.answer(/post-4\/cover/, { status: 500 });
    const app = await startReading();
    await showArchive(app);
    await wait(100);
    expect([spinners(), screen.getAllByLabelText('error').length]).toEqual([0, 1]);
  });

  test('of an archive month wait, fail with a way to try again, and stay while their title loads anew', async () => {
    const app = await startReading();
    // Holding the requests shows the waiting state first: a spinner, and no word yet that the
    // month is empty.
    const months = network.hold(/post\/editions/);
    await showArchive(app);
    expect([spinners(), screen.queryByText(/No editions found/)]).toEqual([1, null]);
    await months[0]?.answer({ status: 500 });
    await press(screen.getByText('Please try again'));
    // The second held request exists only because the retry was pressed. If the press did nothing,
    // there would be nothing to answer and the date below would be absent.
    await months[1]?.answer({ data: [editionOf(5)] });
    expect(screen.getByText('05 Mar 2024')).toBeOnTheScreen();
    // This empties the title's own editions, and the next line asks for them again. The archive is
    // held apart from them, so its row has to stay.
    app.dispatch(ConfigActions.configFetchedFulfilled(configGet()));
    app.dispatch(A.ePublicationEditionsDataRequested('post'));
    expect(screen.getByText('05 Mar 2024')).toBeOnTheScreen();
  });

  test.each([
    [{ reader: undefined, online: false }, 'No editions are downloaded yet.'],
    [{ reader: { zq_subscribed: 1, zq_suspended: 1 } }, 'Read e-Editions'],
  ])('give way, for %j, to "%s"', async (start, text) => {
    (await startReading(start)).renderScreen(EPublicationsScreen);
    await wait(100);
    expect(screen.getByText(text)).toBeOnTheScreen();
  });
});

describe('the reader', () => {
  // The test renderer never measures, so the size that the pages wait for is sent by hand. The
  // view is absent when the edition failed to load, and then only the waits remain.
  const layOut = async () => {
    await wait(100);
    const pages = screen.queryByTestId('edition-pages');
    if (pages) fireEvent(pages, 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
    await wait(100);
  };
  const read = async (pageNumber?: number) => {
    const app = await startReading();
    app.renderScreen(EPublicationEditionReaderScreen, { edition: editionOf(5), pageNumber });
    await layOut();
    return app;
  };

  // The start page counts from 0 and the label from 1, so 4 opens page 5. Values outside the
  // edition go to the nearest end: -1 to page 1, and 999 to page 8 of 8.
  test.each([
    [-1, 1],
    [4, 5],
    [999, 8],
  ])('opens the start page %i at page %i', async (start, page) => {
    const app = await read(start);
    expect(screen.getByText(`${page}/8`)).toBeOnTheScreen();
    // The state keeps the index from 0, one less than the page in the label.
    expect(sliceOf(app).currentEditionDetails).toMatchObject({ currentPageNumber: page - 1, pageCount: 8 });
  });

  test('goes to the page typed last, stays there while a new key comes, and reports the time read', async () => {
    const app = await read(1);
    const logged = jest.spyOn(Analytics, 'logEvent');
    await press(screen.getByText('2/8'));
    const field = screen.UNSAFE_getByType(TextInput);
    // Emptying the field after the 6 must not lose it: OK still goes to page 6.
    for (const text of ['6', '']) fireEvent.changeText(field, text);
    await press(screen.getByText('OK'));
    // With 200 ms in layOut and two presses of 300 ms this makes 59,700 ms since the screen was
    // drawn, hence 59 seconds below. Longer pauses in those helpers can push it past the minute.
    await wait(58_900);
    const renewal = network.hold(KEY_REQUEST);
    await ask(app, A.ePublicationsApiKeyRequested());
    expect(screen.getByText('6/8')).toBeOnTheScreen();
    await renewal[0]?.answer(keyAnswer('renewed'));
    expect(screen.getByText('6/8')).toBeOnTheScreen();
    // Leaving the reader is what sends the time, so the check can only come after this.
    screen.unmount();
    expect(logged.mock.calls.map(([event]) => event)).toContainEqual(
      expect.objectContaining({
        analyticsName: 'epub_time_spent_reading',
        analyticsParams: expect.objectContaining({ seconds: 59 }),
      }),
    );
  });

  test('opens with the stored key while a new one is on its way, and tries again with that what was refused', async () => {
    // This first run is there to store a key, which the restart below then finds.
    await startReading();
    const renewals = network.hold(KEY_REQUEST);
    // The answer depends on the key in the header: only 'renewed' gets the edition, and the stored
    // key is refused.
    network.answer(/editions|publications/, ({ headers }) =>
      headers['x-api-key'] === 'renewed' ? { data: { ...editionOf(5), pageCount: 8 } } : { status: 401 },
    );
    const app = await restartApp({ config, ready: true });
    app.renderScreen(EPublicationEditionReaderScreen, { edition: editionOf(5) });
    await layOut();
    expect(screen.getByText('There was an error loading this edition')).toBeOnTheScreen();
    // Nobody presses anything between the error and the page: the arrival of the new key alone has
    // to start the second try.
    await renewals.at(-1)?.answer(keyAnswer('renewed'));
    await layOut();
    expect(screen.getByText('1/8')).toBeOnTheScreen();
  });

  test('asks again for a page whose refusal comes after the next key', async () => {
    // Holds the first page's request, which goes out with the old key and is refused only after a
    // new one was taken.
    const pages = network.hold(/pages\/1$/);
    const app = await read();
    await ask(app, A.ePublicationsApiKeyRequested());
    await pages[0]?.answer({ status: 401 });
    // This second request has to come by itself. Waiting for another key change would be in vain,
    // as the change is already over.
    await pages[1]?.answer(JPEG);
    expect(screen.getByLabelText('Page 1')).toBeOnTheScreen();
    expect(app.snackbars).toEqual([]);
  });

  test.each([true, false])('opens a download after a sign-out and a restart (online: %s)', async (online) => {
    // The wait that follows lets the download finish, and the sign-out must neither stop it nor
    // remove it.
    await ask(await startReading(), A.ePublicationEditionDownloadRequested('post-5'), signOut());
    await wait(2000);
    // From here the edition, its pages and the key are all refused, so what the reader shows has
    // to come from the stored download.
    network.answer(/editions|publications|apikey/, { status: 401 });
    const app = await restartApp({ config, online, ready: true });
    expect(getUser(app.getState())).toBeFalsy();
    expect(sliceOf(app).downloads).toMatchObject([{ editionId: 'post-5', downloadStatus: 'completed' }]);
    app.renderScreen(EPublicationEditionReaderScreen, { edition: editionOf(5) });
    await layOut();
    expect(screen.getByLabelText('Page 1')).toBeOnTheScreen();
    expect(app.snackbars).toEqual([]);
  });

  test('says so when the edition can’t be loaded', async () => {
    network.answer('GET /v1/editions/post-5', { status: 404 });
    const app = await read();
    expect(screen.getByText('There was an error loading this edition')).toBeOnTheScreen();
    // One message for the whole failure, beside the text on the screen.
    expect(app.snackbars).toHaveLength(1);
  });

  test('tells of a missing page once it is shown, and once', async () => {
    network.answer(/pages\/2$/, 'no connection');
    const app = await read();
    // The neighbour of the shown page is made ahead of time, so page 2 may have failed already.
    // That stays silent while page 1 is in view.
    expect(app.snackbars).toEqual([]);
    await press(screen.getByLabelText('Next page'));
    await press(screen.getByLabelText('Next page'));
    // The exact list proves both halves: the message came when page 2 was shown, and moving on to
    // page 3 added no second one.
    expect(app.snackbars).toEqual(['An Error Occurred, Please try again later.']);
    expect(screen.getByLabelText('Page 3')).toBeOnTheScreen();
  });
});

describe('the reader’s buttons', () => {
  // Both buttons belong to edition post-5, whichever edition the state says is open.
  const showButtons = async () => {
    const app = await startReading();
    const details = detailsOf(editionOf(5));
    app.render(
      <>
        <PSBookmarkButton epubDetails={details} />
        <PSDownloadButton downloadType="prompt" epubDetails={details} />
      </>,
    );
    return app;
  };
  // Puts an edition of 8 pages in the state as the open one, at an index from 0, without drawing
  // the reader.
  const openAt = (currentPageNumber: number, editionId = 'post-5') =>
    A.ePublicationCurrentEditionReset({ ...noOpenEdition(), editionId, currentPageNumber, pageCount: 8 });

  test('do nothing until this edition’s pages are known', async () => {
    const app = await showButtons();
    // Another edition is open, so its page number must not be used for this one.
    await ask(app, openAt(3, 'post-4'));
    for (const label of ['Bookmark', 'Download: The Post']) await press(screen.getByLabelText(label));
    expect(showAlert).not.toHaveBeenCalled();
    expect(app.typesSeen()).not.toContain(A.BOOKMARK_REQUESTED);
  });

  // Sideways, 8 pages make 1, 2–3, 4–5, 6–7 and 8. Index 3 is page 4, so Left is 4 and Right is 5.
  // Index 0 and index 7 stand alone, and Right can only mean that one page.
  test.each([
    [0, 'Right', 1],
    [3, 'Left', 4],
    [3, 'Right', 5],
    [7, 'Right', 8],
  ])('sideways at index %i, %s is page %i', async (index, side, page) => {
    const app = await showButtons();
    await ask(app, openAt(index), A.ePublicationDeviceOrientationChanged('LANDSCAPE'));
    await press(screen.getByLabelText('Bookmark'));
    await choose(side);
    await press(screen.getByLabelText('Download: The Post'));
    await choose('Page');
    await choose(side);
    // The same page is written in two ways: a bookmark counts from 1 with a number, a download
    // from 0 with a string. Page 5 is 5 in one and '4' in the other.
    expect(sliceOf(app)).toMatchObject({
      bookmarks: [{ pageNumber: page }],
      downloads: [{ pageNumber: String(page - 1) }],
    });
    expect(screen.getByLabelText('Remove bookmark')).toBeOnTheScreen();
  });

  test('stop the edition’s download that they began', async () => {
    const app = await showButtons();
    // One page that never arrives keeps the download running, so there is still something to stop.
    network.hold(/pages\/6$/);
    await ask(app, openAt(0));
    await press(screen.getByLabelText('Download: The Post'));
    await choose('Edition');
    await press(screen.getByLabelText('Stop download: The Post'));
    await choose('Yes');
    // A download that was stopped leaves the list altogether and doesn't stay there with a status.
    expect(sliceOf(app).downloads).toEqual([]);
  });
});

test('two pages are 2–3, 4–5; the first and the last stand alone', () => {
  // Page 3 joins 2 and page 5 joins 4. Page 6 is even, so it starts a spread of its own, and no
  // page follows to join it.
  expect(spreadsOf(6, true)).toEqual([[1], [2, 3], [4, 5], [6]]);
});

test('dates are written for readers, and an archive begins with its first month', () => {
  // The day comes first. A name without a day, or with a day that its month doesn't have, such as
  // 31 February, is shown as it came.
  expect(['5/3/2024', '3/2024', '31/2/2024'].map((name) => getReaderTitleFromName(name))).toEqual([
    '05 Mar 2024',
    '3/2024',
    '31/2/2024',
  ]);
  // The archive starts in June 2021, so that year's list begins with June, while the next year
  // begins with January.
  expect(['2021', '2022'].map((year) => generateRangeOfMonths('6-2021', year)[0]?.monthTitle)).toEqual([
    'June',
    'January',
  ]);
});
