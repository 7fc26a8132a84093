import { Analytics, AnalyticsData, type AnalyticsParameters } from '../../analytics';
import { Touchable } from './Touchable';
import type { TouchableProps } from './touchableTypes';

export interface Tracking {
  /** The event that every press logs. */
  analyticsName?: string;
  analyticsParams?: AnalyticsParameters;
}

export interface TrackedTouchableProps extends Omit<TouchableProps, 'onPress'>, Tracking {
  onPress?: () => void;
}

/** Logs its event and then does what it is for. Disabled, it does neither. */
export const TrackedTouchable = ({ analyticsName, analyticsParams, onPress, ...rest }: TrackedTouchableProps) => (
  <Touchable
    accessibilityRole="button"
    {...rest}
    onPress={() => {
      // The dispatcher completes the parameters in place: with the caller's own, each press would repeat the first.
      if (analyticsName) Analytics.logEvent(new AnalyticsData(analyticsName, { ...analyticsParams }));
      onPress?.();
    }}
  />
);
