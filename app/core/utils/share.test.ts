/*
 * Checks what happens to a mail when the system's composer is not available: it leaves as a mailto
 * link, and an alert follows if that is refused.
 */
import * as MailComposer from 'expo-mail-composer';
import { Alert, Linking } from 'react-native';
import { startApp, wait } from '../../../start/testing';
import { sendEmail } from './share';

test.each([
  ['goes to another mail app', true, []],
  ['that no other app takes ends in an alert', false, ['Failed to send Email. error: Provided URL can not be handled']],
])('where the system’s composer has no account, a mail %s', async (_, hasApp, alerts) => {
  await startApp();
  jest.spyOn(MailComposer, 'isAvailableAsync').mockResolvedValue(false);
  const open = jest.spyOn(Linking, 'openURL').mockReset();
  if (!hasApp) open.mockRejectedValue(new Error('No app'));
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  sendEmail('desk@zentora.example', 'Rain & hail', 'Here?');
  // `sendEmail` returns no promise to await.
  await wait();
  // The "&" has to be encoded, or it would end the subject there.
  expect(open.mock.calls).toEqual([['mailto:desk@zentora.example?subject=Rain%20%26%20hail&body=Here%3F']]);
  expect(alert.mock.calls.map(([title]) => title)).toEqual(alerts);
});
