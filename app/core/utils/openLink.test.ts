/*
 * Sends links through `openLink` while the system claims to take them all, so a refusal can come
 * only from the scheme check. `file.example:8080` counts as host and port, not as a scheme.
 */
import { Linking } from 'react-native';
import { openLink } from './openLink';

test.each([
  ['javascript:alert(1)', false],
  [' Java\nScript:alert(1)', false],
  ['data:text/html,<b>', false],
  ['FILE:///etc/hosts', false],
  ['blob:https://news.example/1', false],
  ['tel:0215550143', true],
  ['file.example:8080/a', true],
])('%j is handed to the system: %s', async (link, isOpened) => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  expect([await openLink(link), open.mock.calls.length]).toEqual([isOpened, isOpened ? 1 : 0]);
});
