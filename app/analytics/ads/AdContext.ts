import { createContext } from 'react';

interface AdContextValue {
  /** Slots draw nothing. The sections beside the one that the reader looks at are disabled. */
  disabled: boolean;
  /** An article's slots keep their places, but ask for nothing until the reader has come to their page. */
  isBeside?: boolean;
}

export const AdContext = createContext<AdContextValue>({ disabled: false });
