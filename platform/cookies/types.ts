export interface WebCookie {
  name: string;
  value: string;
  path: string;
  domain: string;
  /** ISO 8601. */
  expires: string;
  secure: boolean;
}

/** The cookie store that the app's web views use. */
export interface CookiesPort {
  set: (address: string, cookie: WebCookie) => Promise<void>;
  remove: (address: string, name: string) => Promise<void>;
  clearAll: () => Promise<void>;
}
