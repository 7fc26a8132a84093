import { initializeApp } from '@firebase/app';
import { type Auth, connectAuthEmulator, initializeAuth, type Persistence } from '@firebase/auth';
import { deployment } from '../../deployments';

export const connect = (persistence: Persistence): Auth => {
  const auth = initializeAuth(initializeApp(deployment.identity), { persistence });
  const emulator = deployment.addresses.identity;
  if (emulator) connectAuthEmulator(auth, emulator, { disableWarnings: true });
  return auth;
};
