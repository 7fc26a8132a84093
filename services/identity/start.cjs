// Firebase's Authentication emulator without its command line: it listens after two seconds instead of ten.
// This reaches into the package, so its version stays exact.
const { createServer } = require('node:http');
const { isFromThisMachine } = require('../../tools/thisMachine.cjs');
const spec = require('firebase-tools/lib/emulator/auth/apiSpec.js').default;
const { createApp } = require('firebase-tools/lib/emulator/auth/server.js');

const needed = /^\/v1\/(accounts|token)|^\/emulator|^\/v1\/projects\/\{targetProjectId\}(:queryAccounts|\/accounts)/;
for (const path of Object.keys(spec.paths)) if (!needed.test(path)) delete spec.paths[path]; // preparing them takes long

// Ends with whoever started it, also when that process is killed.
process.on('disconnect', () => process.exit());

createApp('demo-zentora').then((app) => {
  // By itself it would list the accounts for any web page.
  const server = createServer((request, response) =>
    isFromThisMachine(request.headers) ? app(request, response) : response.writeHead(403).end(),
  );
  server.listen(0, '127.0.0.1', () => {
    process.send?.(server.address().port, (error) => error && process.exit());
  });
});
