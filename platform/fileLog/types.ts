/** The app's lines and the framework's stand in files of their own. */
export type LogKind = 'app' | 'framework';

export interface FileLogPort {
  /** Adds one entry to today's log file of that kind, which is the app's unless it says otherwise. */
  write: (level: 'WARN' | 'ERROR', text: string, kind?: LogKind) => void;
  /** The kept log files of both kinds, newest first, ready to be mailed. */
  files: () => Promise<string[]>;
}
