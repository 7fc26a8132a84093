/*
 * Checks both directions of the links: which sites the app's configuration claims for itself, and
 * which way a link leaves on each system. Both depend on the deployment's addresses, which goLive
 * turns into https ones for a single test.
 */
import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { deployment } from '../../deployments';
import { device } from '../device';
import { links } from '.';

jest.mock('expo-web-browser', () => ({
  getCustomTabsSupportingBrowsersAsync: async () => ({ servicePackages: ['a.browser'] }),
  openBrowserAsync: jest.fn(),
}));
// The configuration's own loads go through Jest, with paths counted from the project's root, so it
// sees the addresses that goLive replaces.
jest.mock('tsx/cjs/api', () => ({ require: (path: string) => require(`../../${path}`) }));

const configure = () => require('../../app.config')({ config: { plugins: [] } });

const goLive = () => {
  jest.replaceProperty(deployment.addresses, 'site', 'https://www.zentora.example');
  jest.replaceProperty(deployment.sites, 'mercora', 'https://mercora.example');
  jest.replaceProperty(deployment.sites, 'stelvon', 'https://stelvon.example');
};

// Restoring puts the addresses, the system and openURL back; clearing forgets the calls of
// openBrowserAsync, which the next case would count as its own.
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

test("links of the deployment's own https sites open the app; the local services have none", () => {
  expect(Object.keys(configure())).toEqual(['plugins']);
  goLive();
  const { android, ios } = configure();
  expect(ios.associatedDomains).toEqual(['applinks:www.zentora.example', 'applinks:mercora.example']);
  expect(android.intentFilters).toMatchObject([
    { autoVerify: true, data: [{ scheme: 'https', host: 'www.zentora.example' }] },
    { autoVerify: true, data: [{ scheme: 'https', host: 'mercora.example' }] },
  ]);
});

// stelvon has an https site too, but isn't among the hosts that open the app, so its link can't
// come back.
test.each([
  ['android', 'https://www.zentora.example/ravelport/', 'a browser'],
  ['android', 'https://stelvon.example/', 'the system'],
  ['android', 'tel:0215550143', 'the system'],
  ['ios', 'https://www.zentora.example/ravelport/', 'the system'],
] as const)('on %s %s leaves the app through %s', async (os, link, way) => {
  goLive();
  jest.replaceProperty(device, 'os', os);
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await links.openOutside(link);
  expect(openURL.mock.calls).toEqual(way === 'the system' ? [[link]] : []);
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual(
    way === 'a browser' ? [[link, { browserPackage: 'a.browser' }]] : [],
  );
});
