import type { PageSettings } from './deployments/types';

declare global {
  /** True in the test build alone: no splash, no adverts, no analytics, no configuration fetch. */
  var __TEST__: boolean;
  /** The build record: set once by build.ts, never changed. */
  var __APP__: { name: string; env: string; googlePlayServices: boolean };
  /** What the browser's page or a phone's bundle was given; absent in a plain phone build and in unit tests. */
  var deployment: PageSettings | undefined;
}
