const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Addresses of services differ from start to start, so the page asks for them instead of having them built in.
config.server.enhanceMiddleware = (next) => (request, response, done) => {
  if (request.url !== '/settings.js') return next(request, response, done);
  response.setHeader('content-type', 'text/javascript');
  response.setHeader('cache-control', 'no-store');
  response.end(`globalThis.deployment = ${process.env.PAGE_SETTINGS ?? 'undefined'};`);
};

// The emulator's packages are no part of the app.
config.resolver.blockList = [
  /services\/identity\/node_modules\/.*/,
  /\/\.run\/.*/,
  /^(?!.*node_modules).*\/dist(-android)?\/.*/,
];

module.exports = config;
