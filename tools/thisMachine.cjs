// Listening on loopback keeps other machines out, but not the web pages that the engineer visits: those send their
// Origin, or come under a name of their own that they have pointed at 127.0.0.1.

const LOCAL = /^(127\.0\.0\.1|([\w-]+\.)*localhost)(:\d+)?$/i;

/** Whether a request is meant for this machine, and comes from no page or from one that this machine serves. */
const isFromThisMachine = (/** @type {{ host?: string, origin?: string }} */ { host = '', origin }) =>
  LOCAL.test(host) && (origin === undefined || LOCAL.test(origin.replace(/^https?:\/\//, '')));

/** Answers /settings.js, which holds the readers' password. */
const sendSettings = ({ headers }, response, json) => {
  // A script element sends no Origin.
  if (!isFromThisMachine(headers) || headers['sec-fetch-site'] === 'cross-site') return response.writeHead(403).end();
  response.writeHead(200, {
    'content-type': 'text/javascript',
    'cache-control': 'no-store',
    'cross-origin-resource-policy': 'same-origin',
  });
  return response.end(`globalThis.deployment = ${json};`);
};

module.exports = { isFromThisMachine, sendSettings };
