/*
 * Checks the browser from the outside: where an address is sent, how a failed page recovers, and
 * how a page confined to one part of the site treats a sign-in link. The rendered tests take the
 * `WebView` element from the tree and call its handlers, as the native view would.
 */
import { act, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { deployment } from '../../../deployments';
import { WebView } from '../../../platform/webView';
import { startApp, wait } from '../../../start/testing';
import { connectionChanged } from '../../core';
import { shouldLoad, WebBrowser, WebBrowserScreen } from './WebBrowser';

test.each([
  ['https://x.test/', true, false],
  ['whatsapp://send?text=https://x.test/', false, true],
  ['mailto:desk@x.test?body=http://x.test/', false, true],
  ['about:blank?http', false, false],
])('a page that goes to %s', async (url, loads, goesToTheSystem) => {
  await startApp();
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  expect(shouldLoad({ url, navigationType: 'other' })).toBe(loads);
  await wait();
  expect(open.mock.calls).toEqual(goesToTheSystem ? [[url]] : []);
});

test('a page that failed without a connection is loaded again when it is back', async () => {
  const app = await startApp();
  app.renderScreen(WebBrowserScreen, { url: 'https://x.test/' });
  // On Android the web view is mounted only after 500 ms; before that there would be no element to
  // find.
  await wait(500);
  act(() => screen.UNSAFE_getByType(WebView).props.onError('ERR_INTERNET_DISCONNECTED'));
  expect(screen.getByText("Couldn't load this URL")).toBeVisible();
  // The connection is lost and then returns. The return clears the error, so the error screen
  // gives way to a newly mounted web view with the same address.
  for (const isConnected of [false, true]) act(() => void app.dispatch(connectionChanged(isConnected)));
  await wait(500);
  expect(screen.UNSAFE_getByType(WebView).props.source.uri).toBe('https://x.test/');
});

test('"Sign in" on a confined page opens the dialog each time it is pressed', async () => {
  const { site } = deployment.addresses;
  const app = await startApp();
  app.renderScreen(() => <WebBrowser restrictedNavUrl={`${site}/games`} url={`${site}/games`} />, {});
  await wait(500);
  const { onLoadStart, onShouldStartLoadWithRequest } = screen.UNSAFE_getByType(WebView).props;
  // A started load ends the first visit, so the requests below count as made from a page that is
  // already open.
  act(() => onLoadStart({}));
  for (const times of [1, 2]) {
    expect(onShouldStartLoadWithRequest({ url: `${site}/auth/signin`, navigationType: 'click' })).toBe(false);
    await wait(1000);
    // The count adds up over the loop: one dialog after the first press, two after the second.
    expect(app.payloadsOf('auth/SHOW_AUTH')).toHaveLength(times);
  }
});
