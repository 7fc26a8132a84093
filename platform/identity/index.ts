import { getReactNativePersistence } from '@firebase/auth';
import { protectedStorage } from '../protectedStorage';
import { connect } from './connect';

// The library keeps the reader with the refresh token, which signs in for as long as the account lives.
export const identity = connect(getReactNativePersistence(protectedStorage));

export type * from './types';
