/*
 * Runs the error boundary and the error view with crash reporter, mail and log files mocked, and
 * follows a failure to what each receives. Console errors are captured as well, because the first
 * test searches them for a secret.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { crashReporter } from '../../../platform/crashReporter';
import { composeMail } from '../../../platform/mail';
import { startApp, type TestApp } from '../../../start/testing';
import type { ConfigDocument } from '../../core/config';
import { ErrorBoundary } from './ErrorBoundary';
import { ErrorView } from './ErrorView';

jest.mock('../../../platform/crashReporter', () => ({ crashReporter: { log: jest.fn(), recordError: jest.fn() } }));
jest.mock('../../../platform/mail', () => ({ composeMail: jest.fn() }));
jest.mock('../../../platform/fileLog', () => ({ fileLog: { files: async () => ['today.log'] } }));

const config = { emails: { feedback: { address: 'bugs@zentora.example', subject: 'Feedback' } } };

const Broken = ({ failure }: { failure: unknown }) => {
  throw failure;
};

const log = jest.spyOn(console, 'error').mockImplementation();
let app: TestApp;
// Clearing comes after the start, so calls made while the app starts don't count. It drops
// recorded calls but keeps implementations, such as the silenced console.
beforeEach(async () => {
  app = await startApp({ config: config as Partial<ConfigDocument> });
  jest.clearAllMocks();
});
afterAll(() => log.mockRestore());

it('shows an apology in the place of what failed, and reports it without its secrets', async () => {
  // Makes the first report step throw once, so that the expectation on `recordError` also proves
  // that later steps still run.
  jest.mocked(crashReporter.log).mockImplementationOnce(() => {
    throw new Error('no reporter');
  });
  const failure = Object.assign(new Error('boom'), { config: { headers: { qduat: 'secret' } } });
  app.render(
    <ErrorBoundary errorText="No results" name="ResultsScreen">
      <Broken failure={failure} />
    </ErrorBoundary>,
  );
  expect(screen.getByText('No results')).toBeVisible();
  await waitFor(() => expect(crashReporter.recordError).toHaveBeenCalledWith(failure));
  expect(log).toHaveBeenCalledWith('Error boundary Catch: ResultsScreen');
  // Leaves out calls that carry the raw error first or a `%o` format, which is how React logs it,
  // so only the app's own output is searched.
  const ours = log.mock.calls.filter(([first]) => !(first === failure || String(first).includes('%o')));
  expect(JSON.stringify([ours, jest.mocked(crashReporter.log).mock.calls])).not.toContain('secret');
});

it('records what is thrown without being an error as text', async () => {
  render(
    <ErrorBoundary renderError={() => null}>
      <Broken failure={{ message: 'refused', password: 'secret' }} />
    </ErrorBoundary>,
  );
  // The password is gone because the record is redacted before it becomes the new error's message.
  await waitFor(() => expect(crashReporter.recordError).toHaveBeenCalledWith(new Error('{"message":"refused"}')));
});

it('mails the log files with what is known of device and failure', async () => {
  app.render(<ErrorView emailMessage="404" />);
  fireEvent.press(screen.getByText('Report a Bug'));
  // The body opens with the two empty lines of the device message. The hash stands alone, as no
  // push id is set; its own line break and the two before the description make three.
  await waitFor(() =>
    expect(composeMail).toHaveBeenCalledWith({
      recipient: 'bugs@zentora.example',
      subject: 'Feedback',
      body: expect.stringMatching(/^\n\nDevice:[\s\S]*\n#\n\n\n404$/),
      attachments: ['today.log'],
    }),
  );
});
