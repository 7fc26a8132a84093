import { type ChildProcess, fork } from 'node:child_process';
import { randomInt } from 'node:crypto';
import { join } from 'node:path';
import Type, { type Static } from 'typebox';
import { refuse } from '../answer';
import type { Twin } from '../twin';
import { accountsAt } from './accounts';
import { newReader, type Reader, type ReaderKind, readerKinds, readersOf } from './readers';

const words = ['Karoo', 'Protea', 'Marula', 'Boerboel', 'Fynbos', 'Rooibos', 'Kudu', 'Baobab'];

/** The seeded readers' common password, made at each start. Long enough for the app's rules, short enough to type. */
const password = `${words[randomInt(words.length)]}-${randomInt(1000, 10_000)}`;

const shown = ({ email, name, kind }: Reader) => ({ email, name, kind, password });

const Wish = Type.Object(
  { kind: Type.Optional(Type.Enum([...readerKinds])), name: Type.Optional(Type.String({ minLength: 1 })) },
  { additionalProperties: false },
);

let accounts: ReturnType<typeof accountsAt>;
let given: Reader[] = [];
let seeded: Promise<void> = Promise.resolve();

/** Firebase's own emulator, in a process that ends with this one. */
export const identity: Twin = {
  name: 'identity',
  at: ['identity'],

  async run(port, world) {
    accounts = accountsAt(`http://127.0.0.1:${port}`);
    const readers = readersOf(world);
    const seed = async () => {
      given = [...readers().values()];
      await Promise.all(given.map((reader) => accounts.create(reader, password)));
    };
    // Nobody waits here: the other services are up long before the emulator.
    seeded = start(port).then(seed);
    seeded.catch((error) => console.error(`The identity emulator did not start: ${error.message}`));
    world.onReset(async () => {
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

function start(port: number): Promise<void> {
  const child: ChildProcess = fork(join(__dirname, '../../identity/start.cjs'), [], {
    env: { ...process.env, PORT: String(port) },
    execArgv: [],
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  return new Promise((resolve, reject) => {
    child.once('message', () => resolve());
    child.once('exit', (code) => reject(new Error(`it ended with ${code}`)));
  });
}
