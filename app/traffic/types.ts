import type { Province, TrafficIncident } from '../framework';

export const STATE_KEY = 'traffic';

/** A saved area: a region, or a whole province. */
export interface TrafficLocation {
  id: string;
  name: string;
  alerts?: boolean;
  persistedToServer: boolean;
}

export type TrafficProvince = Province;

/** With `single` its card stands alone, under the camera's picture. */
export type ShownIncident = TrafficIncident & { single?: boolean };

/** Areas and provinces by id. Plain records on purpose: their order, whole numbers first, is the order on the screen. */
export interface TrafficState {
  locations: Record<string, TrafficLocation>;
  provinces: Record<string, TrafficProvince>;
  /** What has become of the request for the reader's areas, while none is held. */
  listRequest?: 'running' | 'failed';
}

declare module '../core/types' {
  interface RootState {
    traffic: TrafficState;
  }
}
