import { useSelector } from '../../core';
import { SubscriptionContainer } from '../../subscription/prompts/ui';
import { PostAuthTarget } from '../postAuthTarget';
import { selectAuthNavigation } from '../selectors';
import type { Dialog } from './useAuthDialog';

/** The body that invites to subscribe: for this feature, or for the one that opened the dialog. */
export const subscribePanel =
  (feature?: keyof typeof PostAuthTarget) =>
  ({ dialog }: { dialog: Dialog }) => {
    const { target, analyticsParams } = useSelector(selectAuthNavigation);
    return (
      <SubscriptionContainer
        analyticsParams={analyticsParams}
        feature={feature ? PostAuthTarget[feature] : target}
        goToSignIn={dialog.goToSignIn}
      />
    );
  };
