import type { FileLogPort, LogKind } from './types';

const KEPT_LINES = 500;
const lines: Record<LogKind, string[]> = { app: [], framework: [] };

/** A page has no log folder: the last lines stay in memory and are handed out as a text file of each kind. */
export const fileLog: FileLogPort = {
  write: (level, text, kind = 'app') => {
    lines[kind].push(`${new Date().toISOString()} [${level}] ${text}`);
    if (lines[kind].length > KEPT_LINES) lines[kind].shift();
  },
  files: async () =>
    Object.values(lines)
      .filter(({ length }) => length)
      .map((kept) => URL.createObjectURL(new Blob([kept.join('\n')], { type: 'text/plain' }))),
};
