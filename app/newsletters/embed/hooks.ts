import { useCallback, useEffect, useMemo } from 'react';
import { DialogStates, showAuth, useSubscribed, useUserId } from '../../auth';
import { asText, getState, selectIsConnected, useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { subscriptionProducts } from '../../subscription';
import {
  loadNewsletters,
  SetPendingArticleNewsletterSubscriptionState as setPending,
  subscribeToNewsletterFromArticleWidgetEmbed,
} from '../actions';
import { getNewsletterByListId, hasOfferedProducts, isSignUpPending, loadingNewsletters } from '../selectors';

export interface NewsletterWidgetInfo {
  listId: number;
  group: string;
  title: string;
  description: string;
  frequency: string;
  header: string;
  buttonTitle: string;
  forSubscriber: boolean;
}

/** What a card shows; nothing until its newsletter is found. */
export const useGetWidgetInfo = (newsletterId: string): NewsletterWidgetInfo | undefined => {
  const { t } = useTranslation('newsletter');
  const dispatch = useDispatch();
  const newsletter = useSelector((state) => getNewsletterByListId(Number(newsletterId), state));
  const asks = useSelector(selectIsConnected) && !newsletter;

  // Once, and not after each load: every load empties the sections, and an unknown id is in none of them.
  useEffect(() => {
    if (asks && !loadingNewsletters(getState())) dispatch(loadNewsletters());
  }, [asks, dispatch]);

  return useMemo(() => {
    if (!newsletter) return undefined;
    const { listId, group, name, blurb, frequency, extendedProperties: own } = newsletter;
    return {
      listId,
      group,
      title: name,
      description: blurb,
      frequency,
      header: asText(own.Header) || t('Newsletter'),
      buttonTitle: asText(own.Button) || t('Sign up'),
      forSubscriber: asText(own.Subscriber).toLowerCase() === 'yes',
    };
  }, [newsletter, t]);
};

/** Gives a card's press. Who must sign in or subscribe first is signed up on coming back to the article. */
export const useNewsletterSignUp = (info: NewsletterWidgetInfo, isFocused: boolean) => {
  const { listId, group, title, forSubscriber } = info;
  const dispatch = useDispatch();
  const reader = useUserId();
  const mustSubscribe = !useSubscribed() && forSubscriber;

  const signUp = useCallback(() => {
    if (mustSubscribe) {
      dispatch(setPending(true, listId, true));
      dispatch(subscriptionProducts());
    } else {
      dispatch(subscribeToNewsletterFromArticleWidgetEmbed({ group, listId, newsletterTitle: title }));
      dispatch(setPending(false));
    }
  }, [dispatch, group, listId, mustSubscribe, title]);

  useEffect(() => {
    // The store as it is now: another card of the same list may just have acted.
    const state = getState();
    if (!reader || !isFocused || !isSignUpPending(listId, state)) return;
    if (!mustSubscribe || !hasOfferedProducts(state)) signUp();
  }, [isFocused, listId, mustSubscribe, reader, signUp]);

  return () => {
    if (reader) return signUp();
    dispatch(setPending(true, listId));
    dispatch(showAuth({ mode: DialogStates.SignIn, showWelcomeOnSuccess: false }));
  };
};
