/*
 * Reads facts about the signed-in reader from the store; with nobody signed in the first two hooks
 * give false and the other two undefined.
 */
import { useSelector } from '../../core';
import { isSubscribed, isSuspended } from './claims';
import { getUser } from './selectors';

export const useSubscribed = () => useSelector((state) => isSubscribed(getUser(state)));
export const useSuspended = () => useSelector((state) => isSuspended(getUser(state)));
export const useEmail = () => useSelector((state) => getUser(state)?.email);
export const useUserId = () => useSelector((state) => getUser(state)?.uid);
