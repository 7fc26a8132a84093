import { createSlot, laterPiece } from '../core';
import { getNavigator } from './service';
import { holderOf } from './tree';
import type { RouteAction } from './types';

/** Requests that wait for the later piece, in their order. */
export const heldRequests = createSlot<RouteAction[]>([]);

/** Keeps a request back while its screen may still come, or while an earlier one waits. Says whether it did. */
export const hold = (request: RouteAction) => {
  const navigator = getNavigator();
  if (laterPiece.get().status === 'there' || !navigator) return false;
  const held = heldRequests.get();
  if (held.length === 0 && holderOf(navigator, request.payload.route)) return false;
  heldRequests.fill([...held, request]);
  return true;
};
