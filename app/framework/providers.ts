import { devMenu } from '../../platform/devMenu';
import { socialSignIn } from '../../platform/socialSignIn';
import { finishSignOut } from '../auth/reader';
import { setAuthListeners } from './auth/listener';
import { EnvironmentSpecifications } from './environmentSpecifications';

interface Provider {
  init: () => Promise<void>;
}

const createGoogleSignInProvider = (): Provider => ({
  init: async () => socialSignIn.google.configure({ scopes: ['https://www.googleapis.com/auth/userinfo.email'] }),
});

/** It listens until the process ends. */
const createFirebaseAuthProvider = (): Provider => ({
  init: async () => {
    await finishSignOut();
    setAuthListeners();
  },
});

const createDebugMenuProvider = (): Provider => ({
  init: async () => {
    if (!EnvironmentSpecifications.isDevelopmentEnvironment()) return;
    devMenu.addItem('(*) Debug', () => devMenu.setRemoteDebugging(true));
    devMenu.addItem('(*) Stop Debugging', () => devMenu.setRemoteDebugging(false));
  },
});

const orvoProviders = [createGoogleSignInProvider(), createFirebaseAuthProvider(), createDebugMenuProvider()];

/** Starts the framework, once the stored state is back. A provider that fails doesn't keep the next from running. */
export const initOrvoApp = async () => {
  for (const provider of orvoProviders) await provider.init().catch((error) => console.error(error));
};
