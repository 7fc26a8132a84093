/** @jest-environment node */
import { get } from 'node:http';
import axios from 'axios';
import { startServices } from '../testing';

let services: Awaited<ReturnType<typeof startServices>>;

beforeAll(async () => {
  services = await startServices();
}, 60_000);
afterAll(() => services.stop());

/** The first event that an address streams once `begin` has run. */
const firstEvent = (address: string, begin: () => Promise<unknown>) =>
  new Promise<unknown>((resolve, reject) => {
    // Uses plain http because the stream stays open and its chunks must be read as they come,
    // while an ordinary axios call would wait for the end.
    const request = get(address, (response) =>
      response.setEncoding('utf8').on('data', (text: string) => {
        // The stream greets with a comment line, ': here'. Waiting for it before running begin
        // makes sure the listener has joined, or the event could be sent before anyone hears it.
        if (text.startsWith(':')) return void begin().catch(reject);
        // The server does not end the stream, so the connection is closed here once the event has
        // arrived.
        request.destroy();
        resolve(JSON.parse(text.replace('data: ', '')));
      }),
    );
  });

it('switches one gate of the remote configuration and leaves the others', async () => {
  const { remoteConfig } = services.addresses;
  // The gates are a JSON text inside the configuration and need a second parse, although the patch
  // below takes them as an object.
  const gates = async () => JSON.parse((await axios.get(remoteConfig)).data.featureGates);
  const before = await gates();
  await axios.patch(remoteConfig, { featureGates: { sportLiveArticles: false } });
  expect(await gates()).toEqual({ ...before, sportLiveArticles: false });
  await services.reset();
  expect(await gates()).toEqual(before);
});

it('tells listeners of a call as it comes', async () => {
  const { recorder } = services.addresses;
  const call = { sdk: 'analytics', call: 'logEvent', data: { name: 'share' } };
  const record = () => axios.post(`${recorder}/record`, call);
  expect(await firstEvent(`${recorder}/calls/stream`, record)).toMatchObject(call);
  expect((await axios.get(`${recorder}/calls?sdk=analytics`)).data).toMatchObject([call]);
});

it('refuses a fault of an operation that nobody has', async () => {
  const fault = services.fault({ operation: 'v1ProfilGet', status: 500 });
  await expect(fault).rejects.toMatchObject({ response: { data: { message: 'Nothing is called v1ProfilGet' } } });
});

it('answers for an SDK as a test says', async () => {
  // The SDK name contains a space, hence the %20. The address answers 404 until the PUT has stored
  // an answer.
  const address = `${services.addresses.recorder}/answers/social%20sign-in/google`;
  await expect(axios.get(address)).rejects.toMatchObject({ status: 404 });
  await axios.put(address, { outcome: 'cancel' });
  expect((await axios.get(address)).data).toEqual({ outcome: 'cancel' });
});

it.each([
  ['Zentora/profile/Weather/', '300x50'],
  ['Zentora/sport/', '300x250'],
])('fills a place of %s with a banner of %s', async (unit, size) => {
  // Both places ask for 300x250 first. The weather unit ends in /Weather/, so it gets the first
  // size at most 60 high, 300x50; sport gets the first size asked.
  const { headers } = await axios.get(`${services.addresses.ads}/banner?size=300x250&size=300x50&unit=${unit}`);
  expect(headers['x-banner-size']).toBe(size);
});

it.each([
  ['recorder', '/record', { call: 'logEvent' }, 'sdk'],
  ['ads', '/banner?size=large', undefined, 'size'],
] as const)('says what is wrong with a request to %s%s', async (service, path, body, reason) => {
  const { status, data } = await axios.request({
    url: services.addresses[service] + path,
    method: body ? 'POST' : 'GET',
    data: body,
    // Without this axios would reject on status 400, and the message could not be compared.
    validateStatus: () => true,
  });
  expect([status, data.message]).toEqual([400, expect.stringContaining(reason)]);
});

it('sends a topic’s message to the registered devices that follow it, and keeps it for one that is away', async () => {
  const { push } = services.addresses;
  const tag = (hwid: string, tags: object) => axios.post(`${push}/devices/${hwid}/tags`, tags);
  // All three follow both topics, but 'refused' is never registered and 'tired' then leaves sport.
  // That leaves 'fan' alone for the sport message, and as it is not listening the answer is no
  // receivers and one waiting.
  for (const hwid of ['fan', 'tired', 'refused']) await tag(hwid, { sport: 1, weather: 1 });
  for (const hwid of ['fan', 'tired']) await axios.post(`${push}/devices/${hwid}/registration`, {});
  await tag('tired', { sport: 0 });

  expect(await services.ask('/push', { topic: 'sport', title: 'Goal' })).toEqual({ receivers: 0, waiting: 1 });
  const storm = () => services.ask('/push', { topic: 'weather', title: 'Storm' });
  // The first event has to be the storm: the earlier goal must not have been kept for 'tired',
  // which no longer follows sport.
  expect(await firstEvent(`${push}/events?hwid=tired`, storm)).toEqual({ title: 'Storm' });
});

it('recommends other stories page by page, with a marked advert, to a known installation only', async () => {
  const ask = async (page: number, url: string, key = 'LOCALANDROIDRECOMMEND0001') => {
    const params = { url, widgetId: 'MB_10', key, page };
    return (await axios.get(`${services.addresses.recommendations}/recommendations`, { params })).data.items;
  };
  // Asking from a foreign address yields the url of a known story, which then serves as the page
  // being read.
  const [{ url: read }] = await ask(1, 'https://elsewhere.example/');
  const items: { url: string; isPaid: boolean }[] = [...(await ask(1, read)), ...(await ask(2, read))];
  // Thirteen different addresses are the story being read and twelve others, so neither page may
  // repeat an item of the other or recommend the story itself.
  expect(new Set([read, ...items.map(({ url }) => url)]).size).toBe(13);
  expect(items.filter(({ isPaid }) => isPaid)).toHaveLength(2);
  await expect(ask(1, read, 'ANOTHER')).rejects.toMatchObject({ response: { status: 401 } });
});
