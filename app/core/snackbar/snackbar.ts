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
  /** Where it covers no button: for notes of the debug tools. */
  atTop?: boolean;
  textColor?: string;
  backgroundColor?: string;
  action?: { text: string; textColor?: string; onPress?: () => void };
}

type Draw = (options: SnackbarOptions) => void;
let draw: Draw | undefined;

/** The host that draws snackbars registers here. Without one there is nothing to show them on. */
export const provideSnackbarHost = (host: Draw | undefined) => {
  draw = host;
};

const looks = () => PlatformConstants.instance.style?.snackbar;

export const showSnackbar = (options: SnackbarOptions) =>
  draw?.({ duration: Duration.LENGTH_LONG, ...looks()?.bar, ...options });

/** Android draws a snackbar under a dialog that is still closing, so it comes a moment later there. */
export const showDelayedSnackbar = (options: SnackbarOptions, delay = 50) => {
  if (device.os === 'android') setTimeout(() => showSnackbar(options), delay);
  else showSnackbar(options);
};

export const showSnackbarWithDismiss = (text: string, options: Partial<SnackbarOptions> = {}) =>
  showSnackbar({
    duration: Duration.LENGTH_INDEFINITE,
    action: { text: translate('auth~DISMISS'), ...looks()?.button },
    ...options,
    text,
  });
