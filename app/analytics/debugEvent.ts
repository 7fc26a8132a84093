import { tap } from 'rxjs';
import { Analytics } from './dispatcher/Analytics';
import { AnalyticsDebugEvents } from './names';

type DebugEvent = keyof typeof AnalyticsDebugEvents;

export const logDebug = (event: DebugEvent, params?: Record<string, unknown>) =>
  Analytics.logDebugEvent(AnalyticsDebugEvents[event], params);

/** Notes that a step was reached, while the configuration asks for such notes. */
export const debugEvent = <T>(event: DebugEvent) => tap<T>(() => logDebug(event));
