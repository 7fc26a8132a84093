/** @jest-environment node */
import axios from 'axios';
import { startServices } from './testing';

let services: Awaited<ReturnType<typeof startServices>>;

beforeAll(async () => {
  services = await startServices();
}, 60_000);
afterAll(() => services.stop());

// A localhost origin passes on another port, and so does a subdomain of localhost as host. Names
// that merely begin or end like a local one do not. The origin "null", which browsers send for
// sandboxed pages, may read the site and the ads, but may not post to the site or reach the remote
// config or the control service.
it.each([
  ['GET', 'remoteConfig', '', { origin: 'http://localhost:8100' }, 200],
  ['GET', 'site', '/style.css', { host: 'stelvon.localhost:4119' }, 200],
  ['GET', 'site', '/style.css', { origin: 'null' }, 200],
  ['GET', 'ads', '/banner?size=300x250', { origin: 'null' }, 200],
  ['POST', 'site', '/style.css', { origin: 'null' }, 403],
  ['GET', 'remoteConfig', '', { origin: 'null' }, 403],
  ['PUT', 'remoteConfig', '', { origin: 'https://elsewhere.example' }, 403],
  ['OPTIONS', 'remoteConfig', '', { origin: 'http://localhost.elsewhere.example' }, 403],
  ['GET', 'identity', '/emulator/v1/projects/demo-zentora/oobCodes', { origin: 'http://notlocalhost' }, 403],
  ['GET', 'site', '/style.css', { host: 'elsewhere.example' }, 403],
  ['GET', 'control', '/readers', { host: '127.0.0.1.elsewhere.example' }, 403],
  ['POST', 'control', '/reset', { origin: 'null' }, 403],
] as const)('%s %s%s with %j is answered %i', async (method, service, path, headers, status) => {
  const url = (service === 'control' ? services.control : services.addresses[service]) + path;
  // Axios rejects on a 403 by default, so each status is accepted here in order to compare it.
  expect((await axios.request({ method, url, headers, validateStatus: () => true })).status).toBe(status);
});

it('lists a request with the environment that it reached, and without its passwords', async () => {
  // One password sits deep in the body and one in the query, so both places are covered.
  const body = { name: 'Anna', change: { newPassword: 'Kudu-1' } };
  const address = `${services.addresses.services.profile.qa}/nowhere?password=Kudu-2&passwordless=true`;
  await axios.post(address, body, { validateStatus: () => true });
  const [latest] = await services.ask<object[]>('/requests/latest');
  // "passwordless" has to survive, which shows that a name merely beginning with "password" is not
  // removed.
  expect(latest).toMatchObject({ environment: 'qa', status: 404, query: { passwordless: 'true' } });
  // The lookahead fails if "Kudu" occurs anywhere in the list, and "Anna" proves that the body was
  // listed at all.
  expect(JSON.stringify(await services.ask('/requests'))).toMatch(/^(?!.*Kudu).*Anna/);
});
