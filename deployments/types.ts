/** The addresses of one endpoint, by environment. An endpoint may have a second development deployment. */
export interface EndpointAddresses {
  live: string;
  staging: string;
  qa: string;
  dev: string;
  dev2?: string;
}

export type Endpoint =
  | 'content'
  | 'profile'
  | 'subscriptions'
  | 'weather'
  | 'traffic'
  | 'sport'
  | 'markets'
  | 'configuration'
  | 'specialProjects';

/** Where everything the app talks to can be reached. On this machine the local services answer with it. */
export interface Addresses {
  /** The group's backend services. */
  services: Record<Endpoint, EndpointAddresses>;
  /** The product's web site, scheme and host, and its sister titles by site id. */
  site: string;
  sisterSites: Record<string, string>;
  /** Firebase Authentication; an address means the emulator. */
  identity: string;
  /** The remote configuration's document. */
  remoteConfig: string;
  /** Takes the calls of the outside SDKs that have no real counterpart in this build. */
  recorder: string;
  /** The comments service (GraphQL) and the hosted card-payment page. */
  comments: string;
  payments: string;
  /** Banner advertisements. */
  ads: string;
}

/** What /settings.js puts into the page of the browser build before the app's script runs. */
export interface PageSettings {
  addresses: Addresses;
  /** "google" shows the app as the Play Store ships it; otherwise it is an Android phone without Google's services. */
  store?: 'google' | 'other';
  /** The build's environment: "live" unless a development build asks for "beta". */
  build?: string;
  /** A development build lists the seeded readers beside the phone's frame. */
  readers?: { email: string; name: string; kind: string; password: string }[];
  /** Shortened waits for journeys, by name. */
  waits?: Record<string, number>;
}

/** Everything that differs from one deployment of the app to the next. */
export interface Deployment {
  addresses: Addresses;
}
