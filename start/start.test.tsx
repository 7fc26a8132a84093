import '../product';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppStateReduxModule } from '../app/core/appState/module';
import { ConfigReduxModule, FeatureGateReduxModule } from '../app/core/config/module';
import { answerWith } from '../app/core/config/testStore';
import { DeviceInfoModule } from '../app/core/deviceInfo/module';
import { AppLoadingReduxModule } from '../app/core/loading/module';
import { storeOf } from '../app/core/store/testing';
import { ProfileReduxModule } from '../app/profile/module';
import { ThemeManager, ThemeProvider, ZentoraTheme } from '../app/ui';
import { AlternativeBrandingReduxModule } from '../app/ui/branding/module';
import { device } from '../platform/device';
import { firebaseAnalytics } from '../platform/firebaseAnalytics';
import { mobileAds } from '../platform/mobileAds';
import { AppLoading } from './AppLoading';

jest.mock('../app/navigation/ui', () => ({ Navigator: () => 'The news' }));
jest.mock('../platform/cookies', () => ({
  cookies: { set: async () => Promise.reject(new Error('no cookies')) },
}));
jest.mock('../platform/animation', () => ({ Animation: () => null }));

const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('with a silent server and a device that can do nothing, the app opens after five seconds', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const fails = async () => Promise.reject(new Error('not on this device'));
  for (const call of ['uniqueId', 'lockToPortrait', 'screenReaderOn'] as const)
    jest.spyOn(device, call).mockImplementation(fails);
  jest.spyOn(firebaseAnalytics, 'setUserProperty').mockImplementation(fails);
  jest.spyOn(mobileAds, 'setRequestConfiguration').mockImplementation(fails);
  answerWith(() => new Promise(() => {}));

  ThemeManager.register('zentora', ZentoraTheme);
  const { store } = storeOf(
    AlternativeBrandingReduxModule,
    DeviceInfoModule,
    AppStateReduxModule,
    ConfigReduxModule,
    FeatureGateReduxModule,
    ProfileReduxModule,
    AppLoadingReduxModule,
  );
  await later(0);
  render(
    <Provider store={store}>
      <ThemeProvider value="zentora">
        <AppLoading />
      </ThemeProvider>
    </Provider>,
  );
  await later(4_990);
  expect(screen.toJSON()).not.toBe('The news');
  await later(20);
  expect(screen.toJSON()).toBe('The news');
});
