// The local services, and the page settings that lead the app to them.
import { answerOf, fail, freePort, runQuietly, startBeside, stop } from './processes.mjs';

/** Starts the group's services on this machine. Gives their control address, the addresses and the seeded readers. */
export const startServices = async (wantedPort = 4100) => {
  const port = await freePort(wantedPort);
  const control = `http://127.0.0.1:${port}`;
  const child = startBeside(`services-${port}`, ['--import', 'tsx', 'services/local/main.mts'], {
    CONTROL_PORT: String(port),
  });
  const addresses = await (await answerOf(`${control}/settings`, 60, 'The local services')).json();
  const readers = await (await answerOf(`${control}/readers`, 60, 'The identity emulator')).json();
  return { control, addresses, readers, stop: () => stop(child) };
};

export const pageSettings = ({ addresses, readers }, { store = 'other', build, showsLookPages } = {}) => ({
  addresses,
  readers,
  store,
  build,
  showsLookPages,
});

/** The app as it is shipped to browsers, in dist/. */
export const exportForBrowser = async () => {
  const args = ['node_modules/expo/bin/cli', 'export', '-p', 'web', '--output-dir', 'dist'];
  const code = await runQuietly('export', process.execPath, args, { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' });
  if (code !== 0) fail('The app could not be built for the browser; .run/export.log says why.');
};
