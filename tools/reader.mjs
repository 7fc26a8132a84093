// Opens the app in a browser's page as a certain reader has it. Journeys, pictures and measurements all begin here.

/**
 * @typedef {object} Visit
 * @property {import('../services/local/readers/readers').ReaderKind} [as] Signed in as the seeded reader of this kind.
 * @property {string} [link] The link that starts the app: an address, or a path of the site.
 * @property {string} [screen] The route name of a screen to open, with `params`.
 * @property {object} [params]
 * @property {'en' | 'af'} [lang]
 * @property {'google' | 'other'} [store]
 * @property {Record<string, unknown>} [config] What changes in the remote configuration. The app asks at its first start.
 * @property {'granted' | 'denied' | 'failure' | 'ask'} [notifications] The answer to the question after the first splash: a yes, unless said otherwise. "ask" draws the question.
 * @property {boolean} [notices] With `as`: the seeded notices show. Otherwise there are none, since they cover the app.
 * @property {string} [look] A look page in place of the app.
 */

const PATIENCE = { timeout: 60_000 };

export const settingsOf = async (address) =>
  JSON.parse((await (await fetch(`${address}/settings.js`)).text()).replace(/^[^{]*|;\s*$/g, ''));

const changeConfiguration = async (address, change) => {
  const answer = await fetch((await settingsOf(address)).addresses.remoteConfig, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(change),
  });
  if (!answer.ok) throw new Error(await answer.text());
};

/** Sets what stands for the reader's press on the system's question about notifications. A new scene forgets it. */
export const answerPermission = (recorder, status = 'granted') =>
  fetch(`${recorder}/answers/notification permission/request`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ status }),
  });

const chooseStore = (page, store) =>
  page.addInitScript((chosen) => {
    let settings;
    Object.defineProperty(globalThis, 'deployment', {
      configurable: true,
      get: () => settings,
      set: (given) => {
        settings = { ...given, store: chosen };
      },
    });
  }, store);

const start = async (page, address, query) => {
  const given = Object.entries(query).filter(([, value]) => value);
  await page.goto(`${address}/?full${given.map(([key, value]) => `&${key}=${encodeURIComponent(value)}`).join('')}`);
  const screen = page.locator('[role="tablist"], [role="heading"], [role="button"], [data-look="ready"]');
  await screen.filter({ visible: true }).first().waitFor(PATIENCE);
};

/** Over the wish that the list beside the phone's frame sends. Done when the app has stored who it is. */
const signIn = async (page, address, kind) => {
  const { readers } = await settingsOf(address);
  const reader = readers.find((each) => each.kind === kind);
  if (!reader) throw new Error(`No reader is "${kind}"; there are: ${readers.map((each) => each.kind).join(', ')}.`);
  await page.evaluate(({ email, password }) => postMessage({ type: 'sign-in', email, password }, origin), reader);
  await page.waitForFunction(
    (email) => JSON.parse(localStorage.getItem('persist:auth'))?.user?.includes(email),
    reader.email,
    { ...PATIENCE, polling: 100 },
  );
};

/**
 * Flips the switch "No connection", as the page around the phone's frame does. It stays so over a restart.
 * @param {import('@playwright/test').Page} page
 * @param {string} address
 * @param {boolean} isOn
 */
export const switchNoConnection = async (page, address, isOn) => {
  // Before the first visit: any page of the app's address has its storage.
  if (!page.url().startsWith(address)) await page.goto(`${address}/phone-frame.css`);
  await page.evaluate((on) => {
    const key = 'no-connection';
    if (on) localStorage.setItem(key, 'on');
    else localStorage.removeItem(key);
    dispatchEvent(new StorageEvent('storage', { key }));
  }, isOn);
};

/**
 * Waits for the first screen. With `as` the reader has signed in on a visit before this one.
 * @param {import('@playwright/test').Page} page
 * @param {string} address
 * @param {Visit} visit
 */
export const openApp = async (page, address, visit = {}) => {
  const { as, link, screen, params, lang, store, config, notifications, notices, look } = visit;
  await answerPermission((await settingsOf(address)).addresses.recorder, notifications);
  if (as && !notices) await changeConfiguration(address, { infoModals: [] });
  if (config) await changeConfiguration(address, config);
  if (store) await chooseStore(page, store);
  if (as) {
    await start(page, address, { lang });
    await signIn(page, address, as);
  }
  await start(page, address, { lang, link, look, screen, params: params && JSON.stringify(params) });
};
