import { indexedDBLocalPersistence } from '@firebase/auth';
import { connect } from './connect';

export const identity = connect(indexedDBLocalPersistence);

export type * from './types';
