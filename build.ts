// First of all: facts of this build that other files read while they load. Nothing is imported here.
// `--store` and `--build` of `npm start`, `npm run android` and `npm run ios` arrive as settings in front of the bundle.

globalThis.__TEST__ = false;
globalThis.__APP__ = {
  name: 'Zentora',
  env: globalThis.deployment?.build ?? 'live',
  googlePlayServices: (globalThis.deployment?.store ?? 'google') === 'google',
};
