/*
 * Checks which console and framework lines reach the mocked log file, and that tokens are left out
 * of them.
 */
import { OrvoLogger } from '../../app/framework';
import { fileLog } from '../../platform/fileLog';
import { captureConsole } from './fileLogger';

jest.mock('../../platform/fileLog', () => ({ fileLog: { write: jest.fn() } }));

test('the framework’s errors go to its own log file, as free of secrets as the app’s lines', async () => {
  // Silenced before captureConsole, which keeps the methods it finds as its printers.
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  captureConsole();
  const logger = OrvoLogger.get('capi.epics');
  logger.warn('dropped');
  logger.error('No answer', { status: 500, token: 'hush' });
  console.error('No answer', { token: 'hush' });
  await new Promise((resolve) => setTimeout(resolve, 50));
  // The first write is the start mark. The framework's line comes last though it was logged first,
  // hence the pause above.
  expect(jest.mocked(fileLog.write).mock.calls.slice(1)).toEqual([
    ['ERROR', 'No answer {}'],
    ['ERROR', 'capi.epics No answer {"status":500}', 'framework'],
  ]);
});
