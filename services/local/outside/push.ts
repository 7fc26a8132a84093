import { createHash } from 'node:crypto';
import { join } from 'node:path';
import Type, { type Static } from 'typebox';
import type { Twin } from '../twin';
import { eventStream } from './eventStream';

/** So many messages wait for a device whose app isn't running. */
const WAITING = 5;

const Push = Type.Object(
  {
    topic: Type.Optional(Type.String({ minLength: 1 })),
    title: Type.Optional(Type.String()),
    message: Type.Optional(Type.String()),
    userdata: Type.Optional(Type.Record(Type.String(), Type.Unknown())),
  },
  { additionalProperties: false },
);
const Tags = Type.Record(Type.String({ minLength: 1 }), Type.Unknown());
const Listener = Type.Object({ hwid: Type.String({ minLength: 1 }) });

const newDevice = () => ({
  isRegistered: false,
  tags: {} as Static<typeof Tags>,
  line: eventStream(),
  waiting: [] as object[],
});

const devices = new Map<string, ReturnType<typeof newDevice>>();
const deviceOf = (hwid: string) => {
  const device = devices.get(hwid) ?? newDevice();
  devices.set(hwid, device);
  return device;
};

/**
 * The push service. A device registers, sets its tags, and listens at GET /events?hwid=….
 * At the control address POST /push sends to every registered device, or with a `topic` to those whose tag of that
 * name is 1; GET /push/devices lists them.
 */
export const push: Twin = {
  name: 'push',
  at: ['push'],
  sections: [join(__dirname, 'push.section.js')],

  routes(app, world) {
    // A running app registers once, so it stays known on a new day.
    world.onReset(async () => {
      for (const [hwid, { line }] of devices) if (line.size === 0) devices.delete(hwid);
    });

    type OfDevice = { Params: { hwid: string } };
    app.post<OfDevice>('/devices/:hwid/registration', ({ params: { hwid } }) => {
      deviceOf(hwid).isRegistered = true;
      return { token: createHash('sha256').update(hwid).digest('base64url') };
    });
    app.post<OfDevice>('/devices/:hwid/tags', { schema: { body: Tags } }, ({ params, body }, reply) => {
      const device = deviceOf(params.hwid);
      device.tags = { ...device.tags, ...(body as Static<typeof Tags>) };
      return reply.code(204).send();
    });
    app.get<{ Querystring: Static<typeof Listener> }>(
      '/events',
      { schema: { querystring: Listener } },
      ({ query }, reply) => {
        const device = deviceOf(query.hwid);
        // Only a registered app listens, also one whose registration found this service down.
        device.isRegistered = true;
        device.line.join(reply);
        for (const message of device.waiting.splice(0)) device.line.send(message);
      },
    );
  },

  control(app) {
    app.get('/push/devices', () =>
      [...devices].map(([hwid, { isRegistered, line, tags }]) => ({
        hwid,
        isRegistered,
        isListening: line.size > 0,
        tags,
      })),
    );
    app.post('/push', { schema: { body: Push } }, ({ body }) => {
      const { topic, ...message } = body as Static<typeof Push>;
      const meant = [...devices.values()].filter(
        ({ isRegistered, tags }) => isRegistered && (!topic || tags[topic] === 1),
      );
      const away = meant.filter(({ line }) => line.size === 0);
      for (const { line } of meant) line.send(message);
      for (const device of away) device.waiting = [...device.waiting, message].slice(-WAITING);
      return { receivers: meant.length - away.length, waiting: away.length };
    });
  },
};
