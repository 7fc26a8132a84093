import { fireEvent, screen } from '@testing-library/react-native';
import { dialogs } from '../../../start/screens/dialogs';
import { startApp, wait } from '../../../start/testing';
import { addProvider } from '../../analytics/testing';
import { type Action, READY_FOR_DISPLAY } from '../../core';
import { getNavigator, RouteNames } from '../../navigation';
import { Navigator } from '../../navigation/ui';

const Empty = () => null;
const screens = { tabs: [{ name: RouteNames.StreamsTab, component: Empty }], pages: [], dialogs, forceUpdate: Empty };

/** Longer than a dialog takes to rise or to leave. */
export const SETTLED = 1000;

/** The app's real dialogs over an empty home, with the switch on. */
export const startAccount = async (start: Parameters<typeof startApp>[0] = {}) => {
  const app = await startApp({ ...start, config: { journeySwitches: { isAuthOn: true }, ...start.config } });
  app.render(<Navigator screens={screens} />);
  app.dispatch({ type: READY_FOR_DISPLAY });
  await wait(SETTLED);
  const { kept } = addProvider();
  const open = async (action: Action) => {
    app.dispatch(action);
    await wait();
    await wait(SETTLED);
  };
  /** The names of the events and views since the last call. */
  const logged = () =>
    kept
      .splice(0)
      .map(({ analyticsName }) => analyticsName)
      .filter((name) => !name.startsWith('app_dbg'));
  return { ...app, open, logged };
};

/** The open dialogs, the one in front last. */
export const openDialogs = () =>
  getNavigator()
    ?.getRootState()
    ?.routes[0]?.state?.routes.slice(1)
    .map(({ name }) => name.replace(/.*\/|Modal$/g, ''));

export const control = (name: string) => screen.getByRole('button', { name });
export const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
export const press = async (name: string) => {
  fireEvent.press(control(name));
  await wait();
  await wait(SETTLED);
};
