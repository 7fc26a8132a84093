import { AuthProviderType } from '../reader/claims';

/** The sign-in provider that an identity token names. */
export const providerMap: Record<string, AuthProviderType> = {
  'apple.com': AuthProviderType.Apple,
  'google.com': AuthProviderType.Google,
  'facebook.com': AuthProviderType.Facebook,
  password: AuthProviderType.Email,
};

/** "Google" for "google.com". */
export const displayTextFromProviderMap = (id?: string | null): string | undefined => {
  const name = id ? providerMap[id] : undefined;
  return name && name.charAt(0).toUpperCase() + name.slice(1);
};
