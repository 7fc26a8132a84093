import { type Auth, indexedDBLocalPersistence } from '@firebase/auth';
import { connect } from './connect';

let auth: Auth | undefined;

/** The identity provider's client. It keeps the signed-in reader across starts. */
export const identity = () => (auth ??= connect(indexedDBLocalPersistence));
