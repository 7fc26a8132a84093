import { Alert } from 'react-native';
import * as mail from '../../../platform/mail';
import { startApp, wait } from '../../../start/testing';
import { sendEmail } from './share';

test('a phone without a mail app says so in an alert', async () => {
  await startApp();
  jest.spyOn(mail, 'composeMail').mockRejectedValue(new Error('No mail app'));
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  sendEmail('desk@zentora.example', 'Rain');
  await wait();
  expect(alert.mock.calls.map(([title]) => title)).toEqual([
    'Failed to send Email. error: Provided URL can not be handled',
  ]);
});
