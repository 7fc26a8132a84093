const { getDefaultConfig } = require('expo/metro-config');
const { sendSettings } = require('./tools/thisMachine.cjs');

const config = getDefaultConfig(__dirname);

// Addresses of services differ from start to start, so the page asks for them instead of having them built in.
config.server.enhanceMiddleware = (next) => (request, response, done) => {
  if (request.url !== '/settings.js') return next(request, response, done);
  sendSettings(request, response, process.env.PAGE_SETTINGS ?? 'undefined');
};

// A phone has no page to ask, so there the same settings stand in the bundle, before its first module runs.
// They are added when the bundle is put together: Metro's cache doesn't hold them.
if (process.env.PHONE_SETTINGS) {
  const settings = JSON.stringify(JSON.parse(process.env.PHONE_SETTINGS));
  const { getRunModuleStatement } = config.serializer;
  config.serializer.getRunModuleStatement = (...given) =>
    `globalThis.deployment = ${settings};${getRunModuleStatement(...given)}`;
}

// The emulator's packages are no part of the app.
config.resolver.blockList = [
  /services[\\/]identity[\\/]node_modules[\\/].*/,
  /[\\/]\.run[\\/].*/,
  /^(?!.*node_modules).*\/dist\/.*/,
];

module.exports = config;
