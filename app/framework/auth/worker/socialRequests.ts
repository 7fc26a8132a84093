import { jwtDecode } from 'jwt-decode';
import { identity } from '../../../../platform/identity';
import { socialSignIn } from '../../../../platform/socialSignIn';
import { AppleAuthErrorCreators, FacebookAuthErrorCreators } from '../errors';

const emailIn = (token: string) => {
  try {
    return jwtDecode<{ email?: string }>(token).email;
  } catch {
    return undefined;
  }
};

const performAppleAuthRequest = async () => {
  const { identityToken: token, email, nonce } = await socialSignIn.apple.request(['EMAIL', 'FULL_NAME']);
  if (!token) throw AppleAuthErrorCreators.missingIdToken();
  // The answer holds the address only at the first authorisation.
  if (!email && !emailIn(token)) throw AppleAuthErrorCreators.missingEmail();
  return { token, nonce };
};

const performGoogleAuthRequest = async () => {
  // No mapper knows this error, so it comes out as the default one.
  if (!(await socialSignIn.google.signIn())) throw new Error('The reader closed the sheet');
  return socialSignIn.google.tokens();
};

const performFacebookAuthRequest = async () => {
  const { isCancelled } = await socialSignIn.facebook.logIn(['public_profile', 'email']);
  if (isCancelled) throw FacebookAuthErrorCreators.userCancelled();
  const accessToken = await socialSignIn.facebook.accessToken();
  if (!accessToken) throw FacebookAuthErrorCreators.missingAccessToken();
  return { accessToken };
};

/** Each shows its maker's sheet, and gives what the identity service takes as proof. */
export const askFor = {
  apple: async () => {
    const { token, nonce } = await performAppleAuthRequest();
    return identity.credentials.apple(token, nonce);
  },
  google: async () => {
    const { idToken, accessToken } = await performGoogleAuthRequest();
    return identity.credentials.google(idToken, accessToken);
  },
  facebook: async () => identity.credentials.facebook((await performFacebookAuthRequest()).accessToken),
};
