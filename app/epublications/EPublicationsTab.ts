import { dispatch } from '../core';
import { fromOutside } from '../navigation';
import { EPublications } from '../navigation/routes';
import { setDeeplinkTab } from './actions';

const tabOf = (link: string) => {
  try {
    return new URL(link).searchParams.get('tab') ?? undefined;
  } catch {
    return undefined;
  }
};

/** Opens the e-editions, at the tab that the link names. */
export const EPublicationsTab = (link: string): true => {
  dispatch(setDeeplinkTab(tabOf(link)));
  dispatch(fromOutside(EPublications()));
  return true;
};
