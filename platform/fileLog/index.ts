import { Directory, File, Paths } from 'expo-file-system';
import type { FileLogPort, LogKind } from './types';

const KEPT_DAYS = 7;
const folder = new Directory(Paths.document, 'logs');
const open: Partial<Record<LogKind, { file: File; handle: ReturnType<File['open']> }>> = {};

/** What the names of a kind's files begin with, before the day. */
const BEGINNINGS: Record<LogKind, string> = { app: '', framework: 'logs_' };

const dayOf = ({ name }: File) => name.slice(-'2027-01-01.log'.length);

const logFiles = () =>
  folder
    .list()
    .filter((entry): entry is File => entry instanceof File && entry.name.endsWith('.log'))
    .sort((one, other) => dayOf(other).localeCompare(dayOf(one)));

/** Today's file, opened at its end. The first line of a day also removes what is too old. */
const today = (kind: LogKind) => {
  const beginning = BEGINNINGS[kind];
  const name = `${beginning}${new Date().toISOString().slice(0, 10)}.log`;
  const present = open[kind];
  if (present?.file.name === name) return present.handle;
  present?.handle.close();
  if (!folder.exists) folder.create({ intermediates: true });
  const file = new File(folder, name);
  if (!file.exists) file.create();
  const ofKind = logFiles().filter((each) => each.name === beginning + dayOf(each));
  for (const old of ofKind.slice(KEPT_DAYS)) old.delete();
  const handle = file.open();
  handle.offset = file.size ?? 0;
  open[kind] = { file, handle };
  return handle;
};

export const fileLog: FileLogPort = {
  write: (level, text, kind = 'app') => {
    try {
      today(kind).writeBytes(new TextEncoder().encode(`${new Date().toISOString()} [${level}] ${text}\n`));
    } catch {
      // A full or missing disk must not stop what was being logged, and logging it would come back here.
    }
  },
  files: async () => (folder.exists ? logFiles().map((file) => file.uri) : []),
};
