import type { RootState } from '../../core/types';
import { getUser } from '../reader';

/** A mailed link belongs to one account, and may be opened where somebody else is signed in. */
export const assertOwn = (email: string | null | undefined, state: RootState) => {
  if (!email || email.toLowerCase() !== getUser(state)?.email.toLowerCase())
    throw new Error('auth/invalid-action-code');
};
