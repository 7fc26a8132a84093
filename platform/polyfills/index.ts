import { getRandomValues } from 'expo-crypto';

// Phones' engines have no `crypto`; random identifiers are made with it.
const crypto = { getRandomValues };
if (!globalThis.crypto) Object.assign(globalThis, { crypto });
