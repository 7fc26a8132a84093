import { phoneFrame } from '../../platform/phoneFrame';
import type { AppStore } from '../core/types';
import { setIsRegistering, signInWithEmail, signOut } from './actions';
import { getUser } from './selectors';

/** Lets the list beside the phone's frame sign readers in and out, over the actions of the dialog. */
export const followSeededReaders = (store: AppStore) => {
  phoneFrame.onWish((wish) => {
    if (getUser(store.getState())) store.dispatch(signOut());
    if (wish.type === 'sign-out') return;
    store.dispatch(setIsRegistering(false));
    store.dispatch(signInWithEmail(wish.email, wish.password));
  });
  let shown: string | null | undefined;
  store.subscribe(() => {
    const email = getUser(store.getState())?.email ?? null;
    if (email !== shown) phoneFrame.showReader(email);
    shown = email;
  });
};
