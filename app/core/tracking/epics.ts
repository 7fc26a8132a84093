import { catchError, delay, filter, map, tap } from 'rxjs';
import { device } from '../../../platform/device';
import { type TrackingAnswer, tracking } from '../../../platform/tracking';
import { setHasSeenATTModalAction } from '../../profile';
import { UPDATE_APP_STATE } from '../appState/slice';
import { filterAsync } from '../filterAsync';
import { ofType } from '../ofType';
import type { Effect } from '../types';
import { unhandledError } from '../unhandledError';

const ASK_AFTER = 2000;

/** The system's question whether the app may track. Only iOS knows it. */
export const AppTrackingTransparencyPlugin = {
  hasPermission: async (): Promise<TrackingAnswer> => (device.os === 'ios' ? tracking.permission() : 'unavailable'),
  requestPermission: async (): Promise<TrackingAnswer> =>
    device.os === 'ios' ? tracking.askPermission() : 'unavailable',
};

const isOpen = async () => ['unavailable', 'denied'].includes(await AppTrackingTransparencyPlugin.hasPermission());

/** Asks two seconds after each return to the app, for as long as the reader hasn't answered. */
const showATTModalEpic: Effect = (actions) =>
  actions.pipe(
    ofType(UPDATE_APP_STATE),
    filter(({ payload }) => device.os === 'ios' && payload.current === 'active'),
    delay(ASK_AFTER),
    filterAsync(isOpen),
    tap(() => void AppTrackingTransparencyPlugin.requestPermission().catch(() => {})),
    map(() => setHasSeenATTModalAction(new Date())),
    catchError(unhandledError),
  );

export const TrackingEpics = { showATTModalEpic };
