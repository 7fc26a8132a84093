import { navigateTo, route } from '../../app/navigation';
import { takeFromAddress } from '../../platform/links/address.web';

/** Opens what `?screen=ROUTE_NAME&params=JSON` asks for, where the deployment shows look pages. No gate is asked. */
export const openAskedScreen = () => {
  const [name, params] = ['screen', 'params'].map(takeFromAddress);
  if (!name || !globalThis.deployment?.showsLookPages) return;
  try {
    navigateTo(route(name, params ? JSON.parse(params) : null));
  } catch {
    console.warn(`The parameters for ${name} are no JSON`);
  }
};
