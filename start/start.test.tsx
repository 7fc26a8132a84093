/*
 * Starts the app with the network silent and the device, cookie, analytics and advert calls
 * failing, and checks that the loading screen still gives way to the news.
 */
import { screen } from '@testing-library/react-native';
import { device } from '../platform/device';
import { firebaseAnalytics } from '../platform/firebaseAnalytics';
import { mobileAds } from '../platform/mobileAds';
import { AppLoading } from './AppLoading';
import { network, startApp, wait } from './testing';

jest.mock('../app/navigation/ui', () => ({ Navigator: () => 'The news' }));
jest.mock('../platform/cookies', () => ({
  cookies: { set: async () => Promise.reject(new Error('no cookies')) },
}));
jest.mock('../platform/animation', () => ({ Animation: () => null }));

test('with a silent server and a device that can do nothing, the app opens after five seconds', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const fails = async () => Promise.reject(new Error('not on this device'));
  for (const call of ['uniqueId', 'lockToPortrait', 'screenReaderOn'] as const)
    jest.spyOn(device, call).mockImplementation(fails);
  jest.spyOn(firebaseAnalytics, 'setUserProperty').mockImplementation(fails);
  jest.spyOn(mobileAds, 'setRequestConfiguration').mockImplementation(fails);
  // The pattern fits any text with a character in it, so requests stay unanswered instead of
  // failing.
  network.hold(/./);

  const app = await startApp({ config: null });
  app.render(<AppLoading />);
  // The two waits close in on the limit: 4,990 ms is still short of five seconds, and 4,990 + 20 =
  // 5,010 ms is just past it.
  await wait(4_990);
  expect(screen.toJSON()).not.toBe('The news');
  await wait(20);
  expect(screen.toJSON()).toBe('The news');
});
