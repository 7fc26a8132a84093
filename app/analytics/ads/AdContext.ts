import { createContext } from 'react';

/** Slots inside a disabled context draw nothing. The pages beside the one that the reader looks at are disabled. */
export const AdContext = createContext({ disabled: false });
