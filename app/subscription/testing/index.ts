import { device } from '../../../platform/device';
import { catalogue } from '../../../services/local/billing/catalogue';
import { bankInformation } from '../../../services/local/billing/tables';
import { network, startApp, wait } from '../../../start/testing';
import { Analytics } from '../../analytics';
import type { SnackbarOptions } from '../../core';
import { provideSnackbarHost } from '../../core/snackbar/snackbar';
import { ProductCatalogActions } from '../products/slice';

export const CATALOGUE = 'GET /v2/subscription/products/2';

export const offer = { promoCode: 'summer49', name: 'Half price', ratePlanId: 'plan-monthly', displayPrice: 49 };

/** A phone that sells, with the local services' plans loaded, and snackbars whose button can be pressed. */
export const startShop = async (start: Parameters<typeof startApp>[0] = { reader: 'registered' }, answer = {}) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.replaceProperty(globalThis, '__APP__', { ...__APP__, googlePlayServices: false });
  jest.replaceProperty(device, 'os', 'android');
  const logEvent = jest.spyOn(Analytics, 'logEvent');
  const app = await startApp(start);
  network.answer(CATALOGUE, { data: catalogue(), ...answer });
  network.answer('GET /v1/bankinformation', { data: bankInformation });
  app.dispatch(ProductCatalogActions.productsInit());
  await wait();
  const bars: SnackbarOptions[] = [];
  const putAway: SnackbarOptions[] = [];
  provideSnackbarHost(
    (bar) => bars.push(bar),
    (bar) => putAway.push(bar),
  );
  return {
    ...app,
    events: (name: string) => logEvent.mock.calls.flat().filter(({ analyticsName }) => analyticsName === name),
    flow: () => app.getState().subscription,
    routes: () => app.payloadsOf('navigation/NAVIGATE').map(({ route }) => route),
    told: () => bars.map(({ text }) => text),
    /** The snackbar that stands now, unless its time is over. */
    bar: () => {
      const last = bars.at(-1);
      return last && putAway.includes(last) ? undefined : last;
    },
    /** The snackbars that went without their button or another's coming. */
    putAway: () => putAway.map(({ text }) => text),
    /** Presses the button of the last snackbar, and gives its words. */
    pressBar: async () => {
      const { action } = bars.at(-1) ?? {};
      action?.onPress?.();
      await wait();
      return action?.text;
    },
  };
};

export type Shop = Awaited<ReturnType<typeof startShop>>;
