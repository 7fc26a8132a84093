/** What the account's owner let us have. An address can be withheld. */
interface GoogleTokens {
  idToken: string;
  accessToken: string;
}

interface AppleAnswer {
  /** A JWT, whose claims hold the address at every authorisation. */
  identityToken: string | null;
  /** Only at the first authorisation. */
  email: string | null;
  nonce: string;
}

/** The sign-in sheets of the three makers, each as its own SDK offers it. */
export interface SocialSignInPort {
  google: {
    /** Says once what the sheet asks for. */
    configure: (options: { scopes: string[] }) => void;
    /** Whether the SDK holds an account from an earlier sign-in. */
    hasAccount: () => boolean;
    /** Shows the sheet. False: the reader closed it. */
    signIn: () => Promise<boolean>;
    tokens: () => Promise<GoogleTokens>;
    signOut: () => Promise<void>;
  };
  facebook: {
    logIn: (permissions: string[]) => Promise<{ isCancelled: boolean }>;
    accessToken: () => Promise<string | null>;
    logOut: () => Promise<void>;
  };
  apple: { request: (scopes: string[]) => Promise<AppleAnswer> };
}
