/** A picture's address for as long as it is on the screen. */
export interface LentPicture {
  uri: string;
  release: () => void;
}

/** JPEG files in one flat folder. Callers see to it that a name is no path. */
export interface FileStore {
  /** Rejects when the storage is full, and then leaves no part of the file. */
  write: (name: string, bytes: Uint8Array) => Promise<void>;
  has: (name: string) => Promise<boolean>;
  names: () => Promise<string[]>;
  remove: (name: string) => Promise<void>;
  /** An address that outlives a restart. In the browser it holds the whole file. */
  addressOf: (name: string) => Promise<string | undefined>;
  lend: (name: string) => Promise<LentPicture | undefined>;
  /** For a picture that isn't to be stored. */
  lendBytes: (bytes: Uint8Array) => LentPicture;
}
