import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, useFirstEdit } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateBack, navigateTo, RouteActions, type ScreenProps } from '../../navigation';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { OrvoModal } from '../../ui/ui';
import { FormTextField } from '../components/fields';
import { Notice } from '../components/Notice';
import { PlenvoFooter } from '../components/PlenvoFooter';
import { smallText } from '../components/style';
import { validatePromotion } from '../flow/actions';
import { getPaywallId } from '../products/selectors';

const STYLE = ThemeManager.defineComponent('EnterPromoCodeModal', {
  label: { ...smallText, marginTop: 8, marginBottom: 6, marginLeft: 17, color: Themed.Colors.separator },
});

export const EnterPromoCodeModal = ({ navigation }: ScreenProps) => {
  const { t } = useTranslation('promotions');
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const paywallId = useSelector(getPaywallId);
  const [promoCode, setPromoCode] = useState('');
  const [check, setCheck] = useState<'none' | 'running' | 'failed'>('none');
  const noteEdit = useFirstEdit(AnalyticsEvents.PROMO_INTERACT);

  const onChangeText = (text: string) => {
    noteEdit();
    setPromoCode(text.toLowerCase());
    if (check === 'failed') setCheck('none');
  };

  const successAction = () => {
    setCheck('none');
    // A reader who has closed the dialog meanwhile isn't led on.
    if (!navigation.isFocused()) return;
    navigateBack();
    navigateTo(RouteActions.Subscribe(undefined, promoCode));
  };

  const submit = () => {
    setCheck('running');
    const failedAction = () => setCheck('failed');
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
            loading: check === 'running',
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
              errorMessage={check === 'failed' ? t('Invalid or expired promo code.') : ''}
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
