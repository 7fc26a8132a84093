/*
 * Tells the reader why a promo code could not be applied. The reason arrives as a route parameter
 * and is turned into a sentence; continuing goes back to the previous screen, and a call centre
 * button stands below the scrolling part.
 */
import { ScrollView } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { navigateBack, type RouteActions, type ScreenProps } from '../../navigation';
import { Icons } from '../../ui';
import { OrvoModal } from '../../ui/ui';
import { CallCenterButton } from '../components/CallCenterButton';
import { Notice } from '../components/Notice';
import { PromoCodeError } from '../flow/types';

export const PromoCodeErrorModal = ({ route }: ScreenProps<typeof RouteActions.SubscribePromoCodeErrorModal>) => {
  const { t } = useTranslation('promotions');
  // Built on each render so that the sentences follow the current language. A reason that isn't
  // listed gives no text, and the dialog then shows just its title and the button.
  const reasons = new Map<unknown, string>([
    [PromoCodeError.Invalid, t('Invalid or expired promo code.')],
    [PromoCodeError.UserNotEligible, t("Oops, you're not eligible for this promotion.")],
  ]);
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} headerMarginTop={8}>
      <ScrollView>
        <Notice
          action={{
            analyticsName: AnalyticsEvents.PROMO_CLAIM_ERROR_CONTINUE,
            children: t('Continue'),
            onPress: navigateBack,
          }}
          icon={{ name: Icons.close_circle_outline_thin, size: 64 }}
          text={reasons.get(route.params.promoCodeError)}
          title={t('Could not apply promo code')}
        />
      </ScrollView>
      <CallCenterButton />
    </OrvoModal>
  );
};
