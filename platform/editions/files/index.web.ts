/*
 * Keeps pictures as JPEG blobs in an IndexedDB store, under their file names. A stored blob is
 * handed out as a data address or lent as an object URL; bytes that aren't stored are lent the
 * same way.
 */
import { createStore, del, get, keys, set, type UseStore } from 'idb-keyval';
import type { FileStore, LentPicture } from './types';

let opened: UseStore | undefined;
const store = () => (opened ??= createStore('editions', 'files'));

const blobOf = (bytes: Uint8Array) => new Blob([bytes as Uint8Array<ArrayBuffer>], { type: 'image/jpeg' });
const read = (name: string) => get<Blob>(name, store());

const lendBlob = (blob: Blob): LentPicture => {
  const uri = URL.createObjectURL(blob);
  // Until this is called, the URL keeps the blob alive.
  return { uri, release: () => URL.revokeObjectURL(uri) };
};

/**
 * An object URL would end with the page, while a data address can be kept.
 */
const asDataAddress = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

export const files: FileStore = {
  write: (name, bytes) => set(name, blobOf(bytes), store()),
  has: async (name) => (await read(name)) !== undefined,
  names: () => keys<string>(store()),
  remove: (name) => del(name, store()),
  addressOf: (name) => read(name).then((blob) => blob && asDataAddress(blob)),
  lend: (name) => read(name).then((blob) => blob && lendBlob(blob)),
  lendBytes: (bytes) => lendBlob(blobOf(bytes)),
};
