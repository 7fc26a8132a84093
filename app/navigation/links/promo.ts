import { DialogStates, getUser, hideAuth, isSubscribed, showAuth } from '../../auth';
import { dispatch, getState } from '../../core';
import { configGet } from '../../core/config';
import { translate } from '../../i18n';
import { clearTask, resetPromoState } from '../../subscription';
import { fromOutside } from '../actions';
import { RouteNames } from '../routeNames';
import { SubscribeEnterPromoCodeModal, SubscriptionProducts } from '../routes/subscription';
import { closeAbove } from '../service';

/** The code stands behind the word for promotions. Its place is configured, not taken from the word's length. */
const promoCodeIn = (url: string) => {
  const [path = ''] = url.split('?');
  const at = path.indexOf(translate('promotion/'));
  return at < 0 ? '' : path.slice(at + configGet().promotion.wordLength);
};

/** A promotion link: the plans with its code, or the question for a code. Subscribers are told that they are one. */
export const goToPromo = (url: string): true => {
  const user = getUser(getState());
  const promoCode = promoCodeIn(url);
  dispatch(resetPromoState());
  dispatch(clearTask());
  if (isSubscribed(user)) {
    dispatch(showAuth({ mode: DialogStates.ExistingSubscriber }));
    return true;
  }
  // An invitation to subscribe would still stand after the purchase.
  closeAbove(RouteNames.AuthDialog);
  dispatch(hideAuth());
  if (promoCode) dispatch(fromOutside(SubscriptionProducts(undefined, promoCode.toLowerCase())));
  else dispatch(SubscribeEnterPromoCodeModal());
  return true;
};
