export interface FileLogPort {
  /** Adds one entry to today's log file. */
  write: (level: 'WARN' | 'ERROR', text: string) => void;
  /** The kept log files, newest first, ready to be mailed. */
  files: () => Promise<string[]>;
}
