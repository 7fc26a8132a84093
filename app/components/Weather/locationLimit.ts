/*
 * Decides whether the reader may add another place, judged from the store at the moment of the
 * call, and opens the sign-up dialog for those who may not.
 */
import { AnalyticsFeatured } from '../../analytics';
import { DialogStates, getUser, PostAuthTarget, showAuth } from '../../auth';
import { dispatch, getState } from '../../core';
import { weatherCards } from './selectors';

/** A signed-out reader keeps one place. */
export const mayAddLocation = () => Boolean(getUser(getState())) || weatherCards(getState()).length === 0;

export const openAuthDialog = () => {
  dispatch(
    showAuth({ mode: DialogStates.SignUpGeneral, target: PostAuthTarget.WEATHER, feature: AnalyticsFeatured.WEATHER }),
  );
};
