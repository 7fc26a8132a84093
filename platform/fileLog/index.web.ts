import type { FileLogPort } from './types';

const KEPT_LINES = 500;
const lines: string[] = [];

/** A page has no log folder: the last lines stay in memory and are handed out as one text file. */
export const fileLog: FileLogPort = {
  write: (level, text) => {
    lines.push(`${new Date().toISOString()} [${level}] ${text}`);
    if (lines.length > KEPT_LINES) lines.shift();
  },
  files: async () => [URL.createObjectURL(new Blob([lines.join('\n')], { type: 'text/plain' }))],
};
