/*
 * Sends events through the link handler in a started app and counts system openings against
 * network requests that mention the outside host.
 */
import { Linking } from 'react-native';
import { network, startApp, wait } from '../../../start/testing';
import type { Element } from './model/Element';
import { onEvent } from './onEvent';

test.each([
  ['a.LinkPress', 'mailto:desk@zentora.example', { bySystem: 1, byApp: 0 }],
  ['a.LinkPress', 'https://outside.example/story', { bySystem: 0, byApp: 1 }],
  ['img.Press', 'https://outside.example/story', { bySystem: 0, byApp: 0 }],
])('%s on %s opens %j', async (event, address, expected) => {
  await startApp();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Spying again on a spied method returns the same mock, so calls from an earlier row are cleared
  // before counting.
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  onEvent(event, address, {} as Element);
  await wait();
  const lookUps = network.requests.filter((request) => JSON.stringify(request).includes('outside.example'));
  expect({ bySystem: openURL.mock.calls.length, byApp: lookUps.length }).toEqual(expected);
});
