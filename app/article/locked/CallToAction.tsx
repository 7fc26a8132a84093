/*
 * Shows the offer below a locked article: either to subscribe, or, for a suspended subscription,
 * to get in touch. Both variants read their words from the configured component item first and
 * fall back to translated or built-in strings. Presses are only passed on to the caller's
 * callbacks, so what happens next is decided outside.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { HtmlStripper, useSelector } from '../../core';
import { ComponentInfoSelectors, useStrings } from '../../core/config';
import { useTranslation } from '../../i18n';
import { articleTestIds, createIdFromPrefix } from '../../ui';
import { Button } from '../../ui/ui';
import { useLockedArticleStyle } from './style';

/**
 * `name` is both the last step of the path and the check on the result. If 'LockedStates.Article'
 * isn't configured, the lookup returns an item with another name; without the comparison its words
 * would appear as the offer.
 */
const useStateTexts = (name: 'Article' | 'ArticleSuspended') => {
  const item = useSelector((state) => ComponentInfoSelectors.componentItemByPath(state, `LockedStates.${name}`));
  // When this item is missing, the path gives the item above it.
  const texts = item?.name === name ? item : undefined;
  // Header and body pass through `HtmlStripper` because they land in plain `Text`, which would
  // show tags literally. The button label is used as it is configured.
  return {
    header: HtmlStripper.strip(texts?.text),
    body: HtmlStripper.strip(texts?.description),
    button: texts?.property1,
  };
};

const SuspendedCall = ({ onPress }: { onPress: () => void }) => {
  const styles = useLockedArticleStyle();
  const { t } = useTranslation('article');
  // The three texts fall back one by one, so a configured header can stand above the default body.
  const { header, body, button } = useStateTexts('ArticleSuspended');
  return (
    <View style={styles.suspendedInfo}>
      <Text accessibilityRole="header" style={styles.infoHeader}>
        {header || t('Reactivate your subscription to continue')}
      </Text>
      <Text style={styles.infoBodyRegular}>
        {body ||
          t(
            'Your subscription has been paused after unsuccessful attempts at processing your last payment. If you have enquiries about payment or need to update your payment information, please get in touch with our call center or email us.',
          )}
      </Text>
      <Button
        analyticsName={AnalyticsEvents.MY_ZENTORA_SUBSCRIPTION}
        containerStyle={styles.updateBillingButtonContainer}
        onPress={onPress}
        style={styles.updateBillingButton}
        textStyle={styles.subscribeButtonText}
      >
        {button ?? t('Contact us')}
      </Button>
    </View>
  );
};

/** Every second piece is bold. */
const Prompt = () => {
  const styles = useLockedArticleStyle();
  // Pieces alternate by position: of three, the first and third are regular and the second is
  // bold. To begin with bold text, the list needs an empty first piece. The text also serves as
  // the key, so no two pieces may be equal.
  const pieces = useStrings().lockedSubPrompt;
  return pieces.map((piece, index) => (
    <Text key={piece} style={index % 2 ? styles.infoBodyBold : styles.infoBodyRegular}>
      {piece}
    </Text>
  ));
};

const SubscribeCall = ({ onPress }: { onPress: () => void }) => {
  const styles = useLockedArticleStyle();
  const { t } = useTranslation('article');
  // A configured body replaces the whole `Prompt`, and with it the bold pieces, since stripped
  // text has a single style. An empty header, body or label counts as missing here and gives way
  // to the default.
  const { header, body, button } = useStateTexts('Article');
  return (
    <View style={styles.plenvoInfo}>
      <Text
        accessibilityRole="header"
        style={styles.infoHeader}
        testID={createIdFromPrefix(articleTestIds.LOCKED_CTA_HEADER_TEXT)}
      >
        {header || t("There's more to this story")}
      </Text>
      <Text style={styles.infoBodyRegular} testID={createIdFromPrefix(articleTestIds.LOCKED_CTA_DESC_TEXT)}>
        {body || <Prompt />}
      </Text>
      <Button
        analyticsName={AnalyticsEvents.LOCKED_ARTICLE_SUBSCRIBE}
        containerStyle={styles.subscribeButtonContainer}
        onPress={onPress}
        style={styles.subscribeButton}
        testID={createIdFromPrefix(articleTestIds.LOCKED_CTA_SUB_BUTTON)}
        textStyle={styles.subscribeButtonText}
      >
        {button || t('Subscribe')}
      </Button>
    </View>
  );
};

/**
 * Both callbacks are required, though only the one that fits `isSuspended` is handed on. When the
 * flag changes, React unmounts one variant and mounts the other, since they are different
 * components.
 */
interface CallToActionProps {
  isSuspended: boolean;
  onSubscribePress: () => void;
  onSuspendedPress: () => void;
}

/** What opens the rest of the story. */
export const CallToAction = ({ isSuspended, onSubscribePress, onSuspendedPress }: CallToActionProps) =>
  isSuspended ? <SuspendedCall onPress={onSuspendedPress} /> : <SubscribeCall onPress={onSubscribePress} />;
