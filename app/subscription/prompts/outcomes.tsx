// Bodies of the sign-in dialog that end an attempt to subscribe.
import { AnalyticsEvents } from '../../analytics';
import { hideAuth } from '../../auth';
import { HtmlStripper, sendEmail, useDispatch, useSelector } from '../../core';
import { ComponentInfoSelectors, ConfigSelectors, useStrings } from '../../core/config';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, Icons, subscriptionFlowTestIds as ids } from '../../ui';
import { Notice } from '../components/Notice';

/**
 * Closing the dialog is all that the button does; the subscription itself isn't touched here.
 */
export const SubscriptionSuccessful = () => {
  const { t } = useTranslation('subs');
  const dispatch = useDispatch();
  return (
    <Notice
      action={{
        analyticsName: AnalyticsEvents.SUBSCRIBE_GET_STARTED,
        children: t('Get started'),
        containerStyle: { width: 250, marginTop: 12, alignSelf: 'center' },
        onPress: () => dispatch(hideAuth()),
      }}
      icon={{ name: Icons.icon_trophy, size: 72 }}
      text={t(
        'You can now access exclusive journalism, read and post comments, listen to articles, receive premium newsletters and more.',
      )}
      title={t("You've successfully subscribed!")}
    />
  );
};

/**
 * What happens next is up to the caller: the button only runs `onContinue` and doesn't close the
 * dialog by itself. The explanation comes from the configured strings, while the title and button
 * label are translated here.
 */
export const ExistingSubscriber = ({ onContinue }: { onContinue: () => void }) => {
  const { t } = useTranslation('subs');
  return (
    <Notice
      action={{
        analyticsName: AnalyticsEvents.SUBSCRIBED_ALREADY_CONTINUE,
        children: t('Continue'),
        onPress: onContinue,
        testID: createIdFromPrefix(ids.ALREADY_SUB_ACTION_BUTTON),
      }}
      testIDs={{
        title: createIdFromPrefix(ids.ALREADY_SUB_HEADER),
        text: createIdFromPrefix(ids.ALREADY_SUB_DESCRIPTION),
      }}
      text={useStrings().existingSubscriberText}
      title={t('You are already a subscriber')}
    />
  );
};

/**
 * Takes its texts from a configured item and falls back to built-in translations one by one, so an
 * item may fill in only some of them. The fallbacks use `||`, so empty text counts as missing too:
 * a `property1` of "Mail us" labels the button so, an empty one gives "Contact us".
 */
export const ReactivateSubscriptionDialog = () => {
  const { t } = useTranslation('featureDialogs');
  // The name has to be compared because a result alone doesn't prove that the path was found.
  // Without the comparison, the texts of a parent item could appear in this dialog.
  const found = useSelector((state) =>
    ComponentInfoSelectors.componentItemByPath(state, 'LockedStates.ArticleSuspended'),
  );
  // When this item is missing, the path gives the item above it.
  const item = found?.name === 'ArticleSuspended' ? found : undefined;
  // Address and subject come from the configuration through the store, so a change there reaches
  // the button at the next render.
  const address = useSelector(ConfigSelectors.getSubscriptionSupportAddress);
  const subject = useSelector(ConfigSelectors.getSubscriptionSupportSubject);
  // Only starts an email to support. The dialog stays open, and nothing here changes the state of
  // the subscription.
  const sendEmailToSupport = () => sendEmail(address, subject);
  return (
    <Notice
      action={{
        analyticsName: AnalyticsEvents.MY_ZENTORA_SUBSCRIPTION,
        children: item?.property1 || t('Contact us'),
        onPress: sendEmailToSupport,
      }}
      icon={{ name: Icons.warning, size: 56 }}
      text={
        HtmlStripper.strip(item?.description) ||
        t(
          'Your subscription has been paused after unsuccessful attempts at processing your last payment. If you have enquiries about payment or need to update your payment information, please get in touch with our call center or email us.',
        )
      }
      title={HtmlStripper.strip(item?.text) || t('Reactivate your subscription to continue')}
    />
  );
};
