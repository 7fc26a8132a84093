import { fireEvent, screen } from '@testing-library/react-native';
import { device } from '../../../../platform/device';
import { startApp, wait } from '../../../../start/testing';
import { deepLink } from '../../../navigation/links';
import { Web } from './Web';

// The mock has to return a promise, since `handleLoadRequest` calls `catch` on the result.
jest.mock('../../../navigation/links', () => ({ deepLink: jest.fn(async () => {}) }));

const BASE = 'https://site.test/story';

/** What the page's script tells when a link in it is tapped. */
const tap = (script: string, href: string, event = {}) => {
  const told: string[] = [];
  const preventDefault = jest.fn();
  let listen = (_: object) => {};
  const add = (_: string, listener: typeof listen) => {
    listen = listener;
  };
  const page = { tellsSize: true, ReactNativeWebView: { postMessage: (message: string) => told.push(message) } };
  // The script's globals are passed in as parameters, so it runs without a DOM; `add` keeps the
  // click listener for the call below.
  new Function('addEventListener', 'document', 'window', script)(add, { baseURI: BASE }, page);
  const target = { closest: () => ({ getAttribute: () => href }) };
  listen({ isTrusted: true, defaultPrevented: false, target, preventDefault, ...event });
  // The page's own navigation is stopped exactly when a tap is reported, so a link is never both
  // followed and told.
  expect(preventDefault).toHaveBeenCalledTimes(told.length);
  return told;
};

test('on Android a link tapped in an embed of our own opens in the app, and the embed stays', async () => {
  // Set before rendering, because `Web` injects the script only when the system is Android.
  const os = jest.replaceProperty(device, 'os', 'android');
  const app = await startApp();
  app.renderScreen(() => <Web src={{ html: '<a href="/sport/">Sport</a>', baseUrl: BASE }} title="table" />);
  await wait(2000);
  const page = screen.getByLabelText('table');
  const script = page.props.injectedJavaScript;

  // The message carries the key of this embed, so `hear` accepts it; '/sport/' was resolved
  // against `BASE`.
  for (const message of tap(script, '/sport/')) fireEvent(page, 'message', { nativeEvent: { data: message, url: '' } });
  expect(jest.mocked(deepLink).mock.calls).toEqual([['https://site.test/sport/']]);

  // A place on the page, links that the page sees to itself, and one that its script presses.
  expect(tap(script, '#prices')).toEqual([]);
  // Such a link is left to the page, as a script address has nothing to open in the app.
  expect(tap(script, 'javascript:sort()')).toEqual([]);
  expect(tap(script, '/sport/', { defaultPrevented: true })).toEqual([]);
  expect(tap(script, '/sport/', { isTrusted: false })).toEqual([]);
  os.restore();
});
