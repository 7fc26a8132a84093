// Stands in for expo-secure-store, with the limits of a phone's.

export const entries = new Map<string, string>();
let callsLeft = Number.POSITIVE_INFINITY;

/** After so many more calls the device refuses all. */
export const refuseAfter = (calls: number) => {
  callsLeft = calls;
};

export const reset = () => {
  entries.clear();
  refuseAfter(Number.POSITIVE_INFINITY);
};

const admit = (key: string, value = '') => {
  if (callsLeft-- <= 0) throw new Error('The keychain is locked');
  if (!/^[\w.-]+$/.test(key)) throw new Error('Invalid key');
  if (encodeURI(value).replace(/%../g, '.').length > 2048) throw new Error('Value too large');
};

export const getItemAsync = async (key: string) => {
  admit(key);
  return entries.get(key) ?? null;
};
export const setItemAsync = async (key: string, value: string) => {
  admit(key, value);
  entries.set(key, value);
};
export const deleteItemAsync = async (key: string) => {
  admit(key);
  entries.delete(key);
};
