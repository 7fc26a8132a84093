/*
 * Settles for which account the subscription is bought, by e-mail address or by a social account.
 * A signed-in reader continues with the address of the account; another types one or picks a
 * provider. Both ways end in an action of the flow, which carries the selected product and rate
 * plan from the store. With a promo code, a signed-in reader's right to it is checked first, and
 * the same action travels along as the target of that check.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import {
  errorMap,
  isValidEmailAddress,
  LegacyAuthSelectors,
  someSocialAuthProvidersAreEnabled,
  useEmail,
  useUserId,
} from '../../auth';
import { SocialAuthButtons } from '../../auth/ui';
import { dispatch, useSelector } from '../../core';
import { translate, useTranslation } from '../../i18n';
import { createIdFromPrefix, subscriptionFlowTestIds as ids } from '../../ui';
import { AnimatedTextField, Button } from '../../ui/ui';
import { CurrentSignInProviderView } from '../components/CurrentSignInProviderView';
import { FlowPage } from '../components/FlowPage';
import { FormErrorMessage } from '../components/fields';
import { NotOnSale } from '../components/NotOnSale';
import { PlenvoFooter } from '../components/PlenvoFooter';
import { SelectedProductCard } from '../components/SelectedProductCard';
import { type PixelStep, StepPixels } from '../components/StepPixels';
import { useFlowStyle } from '../components/style';
import { TermsAndPrivacy } from '../components/TermsAndPrivacy';
import * as Flow from '../flow/actions';
import {
  getPromoCode,
  getPromotionValidation,
  getSubscriptionFlowState,
  getUserEligiblePromo,
} from '../flow/selectors';
import type { SubscriptionStep } from '../flow/types';
import { isNothingOnSale, selectSelectedProduct } from '../products/selectors';
import { TagType } from '../products/types';
import { PromotionCard } from '../promotions/PromotionCard';

/**
 * The keys are typed as unknown so that the tag of a plan that isn't there can be looked up too.
 * Such a tag, or one not listed, gives undefined as the step.
 */
const planPixels = new Map<unknown, PixelStep>([
  [TagType.MONTHLY, 'RatePlanMonthly'],
  [TagType.SEMI_ANNUALLY, 'RatePlanSemiAnnual'],
  [TagType.YEARLY, 'RatePlanAnnual'],
]);

/**
 * Steps at which the button doesn't spin. They count only without a promo code; with one, the
 * button follows the eligibility check instead.
 */
const atRest: (SubscriptionStep | undefined)[] = ['CaptureEmail', 'SelectPaymentMethod', 'SubscriptionFailed'];

const onEmailInteract = () => Analytics.logEvent(new AnalyticsData(AnalyticsEvents.SUBSCRIBE_INTERACT, {}));

/**
 * Returns '' when the address will do. Emptiness is tested first, so that an empty field gets a
 * message of its own and not the one for an invalid address.
 */
const problemOf = (email: string) => {
  if (!email) return errorMap['auth/empty-email'];
  return isValidEmailAddress(email) ? '' : errorMap['auth/invalid-email'];
};

const SocialAccounts = () => {
  const { t } = useTranslation('subs');
  const styles = useFlowStyle();
  // The caption goes when no provider is enabled, so it never introduces an empty row.
  return (
    <View style={{ gap: 8 }}>
      {someSocialAuthProvidersAreEnabled() ? <Text style={styles.note}>{t('Or continue with')}</Text> : null}
      <SocialAuthButtons
        appleAnalyticsName={AnalyticsEvents.SUBSCRIBE_APPLE}
        applePress={() => dispatch(Flow.subscribeWithApple())}
        facebookAnalyticsName={AnalyticsEvents.SUBSCRIBE_FACEBOOK}
        facebookPress={() => dispatch(Flow.subscribeWithFacebook())}
        googleAnalyticsName={AnalyticsEvents.SUBSCRIBE_GOOGLE}
        googlePress={() => dispatch(Flow.subscribeWithGoogle())}
        isIconOnly
      />
    </View>
  );
};

const PlenvoSubscription = () => {
  const { t } = useTranslation('subs');
  const styles = useFlowStyle();
  const uid = useUserId();
  const { productId, ratePlanId, step, task } = useSelector(getSubscriptionFlowState);
  const plan = useSelector(selectSelectedProduct);
  const promoCode = useSelector(getPromoCode);
  const { promotion } = useSelector(getPromotionValidation);
  const { completed, success, isChecking } = useSelector(getUserEligiblePromo);
  const signInError = useSelector(LegacyAuthSelectors.error);
  const ownEmail = useEmail() ?? '';
  const [email, setEmail] = useState('');
  const [problem, setProblem] = useState('');
  // Belongs to this visit, unlike the result of the check, which lives in the store. It is set
  // only once an address has passed, so a mistyped one doesn't bring up an old failure.
  const [hasAsked, setHasAsked] = useState(false);
  const working = task?.working ?? false;
  // Once the reader is signed in, what was typed no longer counts. An account without an address
  // gives '', which keeps the button disabled.
  const address = uid ? ownEmail : email;
  // Only built here, not sent. It is made anew on every render and so holds the current address
  // and plan.
  const goOn = Flow.subscribeWithEmail({ email: address, productId, ratePlanId });

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once. This screen stays open under the later ones, and would pull the reader back.
  useEffect(() => {
    // The offer was checked on an earlier visit.
    if (promoCode && success && uid) dispatch(goOn);
  }, []);

  // Reached from the button and from the keyboard's done key. The key isn't bound by the button's
  // minimum length, so the address is checked here in either case. Storing the result before
  // returning also clears the message of an earlier attempt. A reader who isn't signed in goes
  // straight on even with a code, since the check is dispatched only for a known account.
  const onContinue = () => {
    const found = problemOf(address);
    setProblem(found);
    if (found) return;
    setHasAsked(true);
    dispatch(promoCode && uid ? Flow.validateUserPromotion({ promoCode, target: goOn }) : goOn);
  };

  // The effects clear a refused code, so without success there was no answer. An earlier visit's failure isn't shown.
  const hasCheckFailed = hasAsked && promoCode !== '' && completed && !success;
  // One message at a time: a fault in the address, which the reader can mend here, hides a failed
  // check, and that hides a sign-in error.
  const error = problem || (hasCheckFailed ? translate('error~An error has occurred. Please try again.') : signInError);

  // The field and the social accounts are left out for a signed-in reader. The button opens at
  // three characters: "a@" keeps it disabled, "a@b" enables it, and whether that is a valid
  // address is decided on pressing. Only a fault in the address marks the field itself; the other
  // errors appear just as text below it.
  return (
    <FlowPage>
      <StepPixels step="LandingPage" />
      <StepPixels step={planPixels.get(plan?.tag)} />
      <View style={styles.chosen}>
        <CurrentSignInProviderView />
        {promotion ? <PromotionCard /> : <SelectedProductCard plan={plan} />}
        <View>
          {uid ? null : (
            <View style={{ marginTop: 24, marginHorizontal: -4 }}>
              <AnimatedTextField
                autoCapitalize="none"
                autoComplete="email"
                autoCorrect={false}
                editable={!working}
                error={Boolean(problem)}
                keyboardType="email-address"
                onChangeText={setEmail}
                onFocus={onEmailInteract}
                onSubmitEditing={onContinue}
                placeholder={t('Enter your email address')}
                returnKeyType="done"
                testID={createIdFromPrefix(ids.INPUT_EMAIL_FIELD)}
                value={email}
              />
            </View>
          )}
          <FormErrorMessage message={error} />
          <Button
            analyticsName={promoCode ? AnalyticsEvents.PROMO_SUBMIT : AnalyticsEvents.SUBSCRIBE_PAY_SUBMIT}
            analyticsParams={promoCode ? { [AnalyticsParams.PROMO_CODE]: promoCode } : undefined}
            containerStyle={[styles.buttonContainer, { marginTop: uid ? 8 : 24 }]}
            disabled={working || address.length <= 2}
            disabledStyle={styles.buttonDisabled}
            loading={promoCode ? isChecking : !atRest.includes(step)}
            onPress={onContinue}
            style={styles.button}
            testID={createIdFromPrefix(ids.PLENVO_CONTINUE_BUTTON)}
          >
            {t('Subscribe using email')}
          </Button>
          <Text style={styles.note}>{t('Recurring billing. Cancel anytime.')}</Text>
        </View>
        {uid ? null : <SocialAccounts />}
        <TermsAndPrivacy />
      </View>
      <PlenvoFooter isPromotion={promoCode !== ''} />
    </FlowPage>
  );
};

/** Whose subscription it will be. A typed promo code leads here past the plans. */
export const SubscribeScreen = () => (useSelector(isNothingOnSale) ? <NotOnSale /> : <PlenvoSubscription />);
