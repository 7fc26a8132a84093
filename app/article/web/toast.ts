import { ignoreElements, tap, throttleTime } from 'rxjs';
import { ofType, showSnackbar } from '../../core';
import type { Effect, MadeBy } from '../../core/types';
import { translate } from '../../i18n';

export const STATE_KEY = 'web';
export const TOAST_FAIL_EXTERNAL_LINK = 'web/TOAST_FAIL_EXTERNAL_LINK' as const;

const QUIET = 5000;

/** An embed has tried to go where it may not. */
export const toastFailExternalLink = () => ({ type: TOAST_FAIL_EXTERNAL_LINK });

/** A page may try again and again; the reader is told once. */
const fetchActionCodeInfo: Effect = (actions) =>
  actions.pipe(
    ofType(TOAST_FAIL_EXTERNAL_LINK),
    throttleTime(QUIET),
    tap(() => showSnackbar({ text: translate('webBrowser~Failed to load external link.') })),
    ignoreElements(),
  );

declare module '../../core/types' {
  interface Actions {
    web: MadeBy<typeof toastFailExternalLink>;
  }
}

export const WebEpics = { fetchActionCodeInfo };
