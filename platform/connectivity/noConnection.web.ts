import { deployment } from '../../deployments';

/** public/phone-frame.js and tools/reader.mjs write it; the browser tells of a change by the event "storage". */
export const NO_CONNECTION = 'no-connection';

const isOnLocalServices = Boolean(globalThis.deployment?.readers);

/** Whether the switch "No connection" beside the phone's frame is on. */
export const hasNoConnection = () => isOnLocalServices && localStorage.getItem(NO_CONNECTION) !== null;

/** The app's own files, and its calls to the outside SDKs, would be on the phone. */
const staysOnThePhone = (address: string) => {
  const { protocol, origin, pathname } = new URL(address, location.href);
  if (!protocol.startsWith('http') || origin === location.origin) return true;
  return origin === deployment.addresses.recorder && /^\/(record$|answers\/)/.test(pathname);
};

// The app's own requests are cut in services/http.ts. Those of the SDKs (identity, banners, events) pass no such place.
if (isOnLocalServices) {
  const send = globalThis.fetch;
  globalThis.fetch = (asked, options) =>
    hasNoConnection() && !staysOnThePhone(asked instanceof Request ? asked.url : String(asked))
      ? Promise.reject(new TypeError('Failed to fetch'))
      : send(asked, options);
}
