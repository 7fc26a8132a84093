import { device } from '../../../platform/device';
import { translate } from '../../i18n';
import { PlatformConstants } from '../config/platformConstants';

/** How long a snackbar stays; the table reads both ways. */
export enum Duration {
  LENGTH_SHORT = -1,
  LENGTH_LONG = 0,
  LENGTH_INDEFINITE = -2,
}

export interface SnackbarOptions {
  text: string;
  duration?: Duration;
  /** Where it covers no button: for notes of the debug tools. Below the header it also leaves the way back free. */
  atTop?: boolean | 'belowHeader';
  textColor?: string;
  backgroundColor?: string;
  action?: { text: string; textColor?: string; onPress?: () => void };
}

type Host = (options: SnackbarOptions) => void;
let draw: Host | undefined;
let putAway: Host | undefined;

/** The host that draws snackbars registers here. Without one there is nothing to show them on. */
export const provideSnackbarHost = (drawing: Host | undefined, puttingAway?: Host) => {
  draw = drawing;
  putAway = puttingAway;
};

const looks = () => PlatformConstants.instance.style?.snackbar;

/** Gives what puts it away, which does nothing once another snackbar has taken its place. */
export const showSnackbar = (options: SnackbarOptions) => {
  const shown = { duration: Duration.LENGTH_LONG, ...looks()?.bar, ...options };
  draw?.(shown);
  return () => putAway?.(shown);
};

/** A word on what has just happened. */
export const showShortSnackbar = (text: string) => showSnackbar({ text, duration: Duration.LENGTH_SHORT });

/** Android draws a snackbar under a dialog that is still closing, so it comes a moment later there. */
export const showDelayedSnackbar = (options: SnackbarOptions, delay = 50) => {
  if (device.os !== 'android') return showSnackbar(options);
  let end: (() => void) | undefined;
  const timer = setTimeout(() => {
    end = showSnackbar(options);
  }, delay);
  return () => {
    clearTimeout(timer);
    end?.();
  };
};

export const showSnackbarWithDismiss = (text: string, options: Partial<SnackbarOptions> = {}) =>
  showSnackbar({
    duration: Duration.LENGTH_INDEFINITE,
    action: { text: translate('auth~DISMISS'), ...looks()?.button },
    ...options,
    text,
  });
