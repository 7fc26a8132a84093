import { claimToPostAuthTarget, DialogStates, hasClaims, isSubscriptionTarget, showAuth } from '../auth';
import type { RootState } from '../core/types';
import { DelayNavigation, navigateComplete, PopStack } from './actions';
import type { RouteAction } from './types';

/** The dialog that stands before a route whose claims the reader lacks. It leads on to what was asked for. */
const askToSignIn = (action: RouteAction) => {
  const { route, data, options } = action.payload;
  const byClaim = options?.requiredClaims?.map(claimToPostAuthTarget).find(Boolean);
  const target = options?.postAuthTarget || byClaim;
  const isForSubscribers = target && isSubscriptionTarget(target === 'self' ? action : target);
  return showAuth({
    mode: isForSubscribers ? DialogStates.Subscribe : DialogStates.SignUpFeature,
    target: target && target !== 'self' ? target : PopStack(route),
    analyticsParams: data?.analyticsParams,
    feature: options?.feature,
  });
};

/** What becomes of a request: held, answered with the sign-in dialog, or carried out. */
export const decide = (action: RouteAction, state: RootState) => {
  if (!state.navigation.isReady) return DelayNavigation(action);
  const claims = action.payload.options?.requiredClaims ?? [];
  return claims.length > 0 && !hasClaims(state, claims) ? askToSignIn(action) : navigateComplete(action);
};
