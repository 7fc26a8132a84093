// First of all: facts of this build that other files read while they load. Nothing is imported here.
// The page of the browser build may say which store the app comes from (`npm start -- --store=google`).

globalThis.__TEST__ = false;
globalThis.__APP__ = {
  name: 'Zentora',
  env: globalThis.deployment?.build ?? 'live',
  googlePlayServices: globalThis.deployment ? globalThis.deployment.store === 'google' : true,
};
