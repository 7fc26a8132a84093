/**
 * Where secrets outlive the process. Shaped like the plain key-value store, with any text as a name and values of any
 * length. Calls take effect in their order; one that the device refuses rejects.
 */
export interface ProtectedStoragePort {
  getItem: (name: string) => Promise<string | null>;
  setItem: (name: string, value: string) => Promise<void>;
  removeItem: (name: string) => Promise<void>;
}
