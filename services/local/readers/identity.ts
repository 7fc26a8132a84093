import { randomInt } from 'node:crypto';
import Type, { type Static } from 'typebox';
import { refuse } from '../answer';
import type { Twin } from '../twin';
import { accounts } from './accounts';
import { emulatorRoutes, startEmulator } from './emulator';
import { newReader, type Reader, type ReaderKind, readerKinds, readersOf } from './readers';

const words = ['Karoo', 'Protea', 'Marula', 'Boerboel', 'Fynbos', 'Rooibos', 'Kudu', 'Baobab'];

/** The seeded readers' common password, made at each start. Long enough for the app's rules, short enough to type. */
const password = `${words[randomInt(words.length)]}-${randomInt(1000, 10_000)}`;

const shown = ({ email, name, kind, phoneNumber }: Reader) => ({ email, name, kind, phoneNumber, password });

const Wish = Type.Object(
  { kind: Type.Optional(Type.Enum([...readerKinds])), name: Type.Optional(Type.String({ minLength: 1 })) },
  { additionalProperties: false },
);

let given: Reader[] = [];
let seeded: Promise<void> = Promise.resolve();

/**
 * Firebase's own emulator with the seeded readers. A failure that only the provider knows is a fault at the control
 * address: {"operation": "signInWithPassword", "status": 400, "body": {"error": {"message": "USER_DISABLED"}}}.
 */
export const identity: Twin = {
  name: 'identity',
  at: ['identity'],

  async routes(app, world) {
    const readers = readersOf(world);
    const seed = async () => {
      given = [...readers().values()];
      await Promise.all(given.map((reader) => accounts.create(reader, password)));
    };
    // Only who asks for a reader waits: the other services are up long before the emulator.
    let isUp = false;
    seeded = startEmulator().then(() => {
      isUp = true;
      return seed();
    });
    seeded.catch((error) => console.error(`The identity emulator did not start: ${error.message}`));
    emulatorRoutes(app, world, () => seeded);
    world.onReset(async () => {
      if (!isUp) return;
      await seeded;
      await accounts.removeAll();
      await seed();
    });
  },

  control(app, world) {
    const readers = readersOf(world);
    app.get('/readers', async () => {
      await seeded;
      return given.map(shown);
    });
    // A reader of one's own, for tests that run side by side.
    app.post('/readers', { schema: { body: Wish } }, async ({ body }) => {
      await seeded;
      const { kind = 'registered', name = 'Thabo Meyer' } = body as Static<typeof Wish>;
      const uid = `reader-${randomInt(1e9)}`;
      const reader = newReader(uid, `${uid}@readers.test`, name, kind as ReaderKind);
      await accounts.create(reader, password).catch((error) => refuse(502, error.message));
      readers().set(uid, reader);
      return shown(reader);
    });
  },
};
