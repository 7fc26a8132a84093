import AsyncStorage from '@react-native-async-storage/async-storage';
import { identity } from '../../../platform/identity';
import { socialSignIn } from '../../../platform/socialSignIn';
import { redactError } from '../../core';

/** Stands on the device from the moment a reader leaves until the identity service has let them go. */
const MARK = 'auth/hasLeft';

export const markLeaving = () => AsyncStorage.setItem(MARK, 'true');
export const endLeaving = () => AsyncStorage.removeItem(MARK);
export const isLeaving = async () => (await AsyncStorage.getItem(MARK)) !== null;

/**
 * Signs out a reader who had left when the app ended. Both sign-in stacks wait for it before they listen, or they would
 * be told that this reader is here.
 */
export const finishSignOut = async () => {
  try {
    if (!(await isLeaving())) return;
    // At once: on a slow line the first takes a while, and whoever presses "Google" meanwhile would lose their account.
    await Promise.all([identity.signOut(), socialSignIn.google.signOut(), socialSignIn.facebook.logOut()]);
    await endLeaving();
  } catch (error) {
    console.error('A sign-out could not be finished', redactError(error));
  }
};
