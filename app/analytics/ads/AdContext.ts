import { createContext } from 'react';

/** Slots below a context that is disabled draw nothing: the pages beside the one that is looked at. */
export const AdContext = createContext({ disabled: false });
