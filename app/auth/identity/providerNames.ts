/*
 * Turns a token's provider id into a capitalised name, or undefined if unknown.
 */
import { providerMap } from '../reader/claims';

/** "Google" for "google.com". */
export const displayTextFromProviderMap = (id?: string | null): string | undefined => {
  const name = id ? providerMap[id] : undefined;
  return name && name.charAt(0).toUpperCase() + name.slice(1);
};
