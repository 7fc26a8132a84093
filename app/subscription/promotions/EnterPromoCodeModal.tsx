/*
 * Lets the reader type a promo code and has it checked before the subscribe screen opens with it.
 * Pressing the button or submitting from the keyboard dispatches the check, together with one
 * callback for success and one for failure. Whether a check is running comes from the store, while
 * the typed code and the error message are local to the dialog. A code still without an answer is
 * cleared from the store before each new check and when the dialog is removed.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, useFirstEdit } from '../../analytics';
import { dispatch, getState, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateBack, navigateTo, RouteActions, type ScreenProps } from '../../navigation';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { OrvoModal } from '../../ui/ui';
import { FormTextField } from '../components/fields';
import { Notice } from '../components/Notice';
import { PlenvoFooter } from '../components/PlenvoFooter';
import { smallText } from '../components/style';
import { resetPromoState, validatePromotion } from '../flow/actions';
import { hasPromotionCheckFailed, isPromotionUnanswered } from '../flow/selectors';
import { getPaywallId } from '../products/selectors';

const STYLE = ThemeManager.defineComponent('EnterPromoCodeModal', {
  label: { ...smallText, marginTop: 8, marginBottom: 6, marginLeft: 17, color: Themed.Colors.separator },
});

/** A code without an answer would count as an offer that the reader holds. */
const forgetUnanswered = () => {
  if (isPromotionUnanswered(getState())) dispatch(resetPromoState());
};

/**
 * The `beforeRemove` listener returns its own unsubscribe function, which the effect hands back as
 * its cleanup, so no listener outlives the dialog.
 */
export const EnterPromoCodeModal = ({ navigation }: ScreenProps) => {
  const { t } = useTranslation('promotions');
  const styles = useStyle(STYLE);
  const paywallId = useSelector(getPaywallId);
  const [promoCode, setPromoCode] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  // A code whose check has failed can still count as unanswered, so the second test is needed to
  // stop the button's loading state after a failure.
  const isChecking = useSelector((state) => isPromotionUnanswered(state) && !hasPromotionCheckFailed(state));
  const noteEdit = useFirstEdit(AnalyticsEvents.PROMO_INTERACT);

  // Who closes the dialog has given up a code that has no answer.
  useEffect(() => navigation.addListener('beforeRemove', forgetUnanswered), [navigation]);

  // Codes are kept in lower case: typing "SAVE10" submits "save10". Any edit also takes away the
  // error, which belonged to the previous text.
  const onChangeText = (text: string) => {
    noteEdit();
    setPromoCode(text.toLowerCase());
    setHasFailed(false);
  };

  // The effect that checks the code calls this first and stores the answer afterwards. So closing the dialog forgets the
  // code, as one that has no answer (above). The offer isn't lost by it: the answer brings its code along.
  const successAction = () => {
    // The dialog has to go first, since going back after opening the subscribe screen would close
    // that screen instead.
    navigateBack();
    // This is the code as it was when the check was submitted, because the callback comes from
    // that render. Typing during the check doesn't change what is passed on.
    navigateTo(RouteActions.Subscribe(undefined, promoCode));
  };

  // Clears the old error and the old unanswered code before dispatching, so that the new check
  // doesn't start from what a failed one left behind.
  const submit = () => {
    setHasFailed(false);
    forgetUnanswered();
    const failedAction = () => setHasFailed(true);
    dispatch(validatePromotion({ promo: { paywallId, promoCode }, choosesPlan: true, successAction, failedAction }));
  };

  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} headerMarginTop={8}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <Notice
          action={{
            analyticsName: AnalyticsEvents.PROMO_SUBMIT,
            analyticsParams: { [AnalyticsParams.PROMO_CODE]: promoCode },
            children: t('Continue'),
            loading: isChecking,
            onPress: submit,
          }}
          icon={{ name: Icons.icon_promo_code, size: 64 }}
          text={t('To redeem your offer, type in the promo code below')}
          title={t('Have a promo code?')}
        >
          <View>
            <Text style={styles.label}>{t('Promo code')}</Text>
            <FormTextField
              autoCapitalize="none"
              errorMessage={hasFailed ? t('Invalid or expired promo code.') : ''}
              onChangeText={onChangeText}
              onSubmitEditing={submit}
              placeholder={t('My promo code')}
            />
          </View>
        </Notice>
        <PlenvoFooter isPromoModal isPromotion />
      </ScrollView>
    </OrvoModal>
  );
};
