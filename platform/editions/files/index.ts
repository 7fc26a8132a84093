/*
 * Keeps files in two folders: `stored`, among the app's documents, and `lent`, in the cache, for
 * pictures that exist only as bytes. `lend` gives the address of a stored file and has nothing to
 * release, while `lendBytes` writes a file that its `release` deletes.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { FileStore } from './types';

const stored = new Directory(Paths.document, 'editions');
const lent = new Directory(Paths.cache, 'editions');
let lentCount = 0;

const removeFile = (file: File | Directory) => {
  if (file.exists) file.delete();
};

const writeFile = (folder: Directory, name: string, bytes: Uint8Array) => {
  if (!folder.exists) folder.create({ intermediates: true });
  const file = new File(folder, name);
  try {
    file.write(bytes);
  } catch (error) {
    // A write that breaks off, on a full disk for instance, could leave part of a file, which
    // `has` would report as stored.
    removeFile(file);
    throw error;
  }
  return file;
};

const addressOf = async (name: string) => {
  const file = new File(stored, name);
  return file.exists ? file.uri : undefined;
};

export const files: FileStore = {
  write: async (name, bytes) => void writeFile(stored, name, bytes),
  has: async (name) => new File(stored, name).exists,
  names: async () => (stored.exists ? stored.list().map(({ name }) => name) : []),
  remove: async (name) => removeFile(new File(stored, name)),
  addressOf,
  lend: async (name) => {
    const uri = await addressOf(name);
    return uri ? { uri, release: () => {} } : undefined;
  },
  lendBytes: (bytes) => {
    // What was on the screen when the app last ended.
    if (lentCount === 0) removeFile(lent);
    // Raised before the write, so the folder is emptied once per run even if that write fails. It
    // also tells apart two pictures lent in the same millisecond.
    lentCount += 1;
    // The picture view remembers pictures by their address, so none is used twice.
    const file = writeFile(lent, `${Date.now()}-${lentCount}.jpg`, bytes);
    return { uri: file.uri, release: () => removeFile(file) };
  },
};
