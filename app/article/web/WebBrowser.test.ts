/*
 * Checks which addresses load in the page and which go to the system, with `Linking` mocked so
 * that no other app opens.
 */
import { Linking } from 'react-native';
import { startApp, wait } from '../../../start/testing';
import { shouldLoad } from './WebBrowser';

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
  // `shouldLoad` answers at once, but the system is asked in a promise that has to settle first.
  await wait();
  expect(open.mock.calls).toEqual(goesToTheSystem ? [[url]] : []);
});
