import { Directory, File, Paths } from 'expo-file-system';
import type { FileLogPort } from './types';

const KEPT_DAYS = 7;
const folder = new Directory(Paths.document, 'logs');
let open: { file: File; handle: ReturnType<File['open']> } | undefined;

const logFiles = () =>
  folder
    .list()
    .filter((entry): entry is File => entry instanceof File && entry.name.endsWith('.log'))
    .sort((one, other) => other.name.localeCompare(one.name));

/** Today's file, opened at its end. The first line of a day also removes what is too old. */
const today = () => {
  const name = `${new Date().toISOString().slice(0, 10)}.log`;
  if (open?.file.name === name) return open.handle;
  open?.handle.close();
  if (!folder.exists) folder.create({ intermediates: true });
  const file = new File(folder, name);
  if (!file.exists) file.create();
  for (const old of logFiles().slice(KEPT_DAYS)) old.delete();
  const handle = file.open();
  handle.offset = file.size ?? 0;
  open = { file, handle };
  return handle;
};

export const fileLog: FileLogPort = {
  write: (level, text) => {
    try {
      today().writeBytes(new TextEncoder().encode(`${new Date().toISOString()} [${level}] ${text}\n`));
    } catch {
      // A full or missing disk must not stop what was being logged, and logging it would come back here.
    }
  },
  files: async () => (folder.exists ? logFiles().map((file) => file.uri) : []),
};
