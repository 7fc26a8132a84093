/*
 * Gives the hooks of react-redux the app's own state and action types.
 */
import { useDispatch as useAnyDispatch, useSelector as useAnySelector } from 'react-redux';
import type { Action, RootState } from './types';

export const useSelector = useAnySelector.withTypes<RootState>();
export const useDispatch = useAnyDispatch as () => <A extends Action>(action: A) => A;
