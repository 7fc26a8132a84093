import { dispatch } from '../core';
import type { MadeBy } from '../core/types';
import { EPublications } from '../navigation/routes';

export const SET_DEEPLINK_TAB = 'e-publications/SET_DEEPLINK_TAB' as const;
export const setDeeplinkTab = (payload?: string) => ({ type: SET_DEEPLINK_TAB, payload });

/** Opens the e-editions, at the tab that the link names. */
export const EPublicationsTab = (link: string): true => {
  dispatch(setDeeplinkTab(new URL(link).searchParams.get('tab') ?? undefined));
  dispatch(EPublications());
  return true;
};

declare module '../core/types' {
  interface Actions {
    ePublicationsTab: MadeBy<typeof setDeeplinkTab>;
  }
}
