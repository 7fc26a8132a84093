/*
 * Keeps the stored pages of editions in memory for tests. The store's calls all work on the one
 * `disk` object, which a test can change directly to lose files or run out of room.
 */
import type { FileStore } from '../../platform/editions/files/types';

/** The device's folder of stored pages. A test may take files out, or say how many fit. */
export const disk = { files: new Map<string, Uint8Array>(), room: Number.POSITIVE_INFINITY };

/**
 * `disk` stays the same object but gets a new map, so a map taken from it earlier is out of date.
 */
export const reset = () => Object.assign(disk, { files: new Map(), room: Number.POSITIVE_INFINITY });

const addressOf = async (name: string) => (disk.files.has(name) ? `file:///editions/${name}` : undefined);

export const files: FileStore = {
  write: async (name, bytes) => {
    // Counts files, not bytes. On a full disk, writing over an existing file is refused too.
    if (disk.files.size >= disk.room) throw new Error('No space left on device');
    disk.files.set(name, bytes);
  },
  has: async (name) => disk.files.has(name),
  names: async () => [...disk.files.keys()],
  remove: async (name) => void disk.files.delete(name),
  addressOf,
  lend: (name) => addressOf(name).then((uri) => (uri ? { uri, release: () => {} } : undefined)),
  lendBytes: () => ({ uri: 'file:///cache/page.jpg', release: () => {} }),
};
