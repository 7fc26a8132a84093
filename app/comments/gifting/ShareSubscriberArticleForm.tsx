/*
 * Takes an e-mail address and sends the open article to it, while it keeps count of the gifts
 * left. Typing and pressing go through the reducer in `formState`; `send` returns nothing, so the
 * outcome comes back later as `hasSucceeded` or `hasFailed`, and the effects then unlock the form,
 * empty it or give the gift back. The number on show is the form's own copy: it falls at the press
 * and follows `numberOfShares` when that changes or a gift fails.
 */
import { useEffect, useReducer } from 'react';
import { Keyboard, Text, useWindowDimensions, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, generateArticleAnalyticsParams } from '../../analytics';
import { errorMap, isValidEmailAddress } from '../../auth';
import { extractSiteNameFromBreadcrumb } from '../../core';
import type { ArticleModel } from '../../framework';
import { Trans, useTranslation } from '../../i18n';
import { createIdFromPrefix, subscriptionFlowTestIds as ids, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { AnimatedTextField, Button, Heading, Space } from '../../ui/ui';
import * as Form from './formState';
import { ShareIllustration } from './ShareIllustration';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Only holds the button back: two characters keep it off, the third turns it on. Whether the text
 * is an address is checked at the press.
 */
const SHORTEST_ADDRESS = 3;
/** The title stands on two lines, and grows only as far as its longest word fits the dialog. */
const TITLE_WIDTH = 220;
/**
 * Limits the letters and the width alike, so that they grow together: a font scale of 1 gives a
 * width of 220, 1.15 gives 253, and 2 stops at 286.
 */
const TITLE_GROWTH = 1.3;

const STYLE = ThemeManager.defineComponent('ShareSubscriberArticleForm', {
  container: { width: '100%', maxWidth: 420, alignSelf: 'center', paddingHorizontal: 20 },
  picture: { alignItems: 'center' },
  title: { ...FontStyles.bold, alignSelf: 'center', marginVertical: 12, fontSize: 24, lineHeight: 30 },
  intro: { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 22, textAlign: 'center', color: Colors.textDark },
  highlight: { ...FontStyles.bold, color: Colors.accent },
  field: { marginTop: 30 },
  error: { ...FontStyles.bold, marginTop: 12, fontSize: FontSizes.h6, textAlign: 'center', color: Colors.error },
  submit: { marginTop: 24 },
  notReady: { opacity: 0.5, backgroundColor: Colors.accent },
  submitText: { color: Colors.onAccent },
});

/**
 * Without an article the ids are empty strings instead of an error. The category's own site name
 * goes before the one drawn from the breadcrumb; in the tests `/News/local` gives `news`.
 */
const prepareDataForShareSubscriberArticle = (article?: ArticleModel) => {
  const breadcrumb = article?.categoryBreadcrumb ?? '';
  return {
    permatitle: article?.permatitle ?? '',
    siteName: article?.category?.siteName ?? extractSiteNameFromBreadcrumb(breadcrumb),
    analyticsData: { articleId: article?.id ?? '', breadcrumb },
  };
};

interface ShareFormProps {
  send: (address: string, permatitle: string, site: string, analyticsData: Record<string, unknown>) => void;
  /**
   * NaN while the number isn't known. NaN <= 0 is false and NaN - 1 is NaN, so the form then hides
   * the sentence with the number but still lets a gift be sent.
   */
  numberOfShares: number;
  article?: ArticleModel;
  /**
   * Each outcome is expected to be true for a moment only: the effect below runs when it changes,
   * so one that stayed true would hide the next.
   */
  hasFailed?: boolean;
  hasSucceeded?: boolean;
}

export const ShareSubscriberArticleForm = (props: ShareFormProps) => {
  const { send, numberOfShares, article, hasFailed = false, hasSucceeded = false } = props;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { fontScale } = useWindowDimensions();
  const { t } = useTranslation('subscriptionFlow');
  const [state, change] = useReducer(Form.formReducer, numberOfShares, Form.initState);
  const { numShares, email, error, disableButton, hasInteracted, isLoading } = state;
  // The field holds its text itself. To empty it, it gets another key and is drawn anew.
  const [fieldKey, emptyField] = useReducer((key: number) => key + 1, 0);
  const invalidAddress = errorMap['auth/invalid-email'];
  const hasNoneLeft = numShares <= 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the press has already taken one off the number, and a failure (`hasFailed`) gives it back.
  useEffect(() => change(Form.setNumShares(numberOfShares)), [numberOfShares, hasFailed]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the outcome of a gift is a reason to change the form.
  useEffect(() => {
    // `isLoading` is the value of this draw, so the check below still sees true in the form that
    // sent the gift, although it is being set to false here.
    if (hasSucceeded || hasFailed) change(Form.setIsLoading(false));
    // A gift can outlast the form that it was sent from.
    if (!hasSucceeded || !isLoading) return;
    // Only a success comes this far; after a failure the address stays for another try. With the
    // flag down, the next address that is typed is logged again.
    change(Form.setHasInteracted(false));
    change(Form.setEmail(''));
    emptyField();
  }, [hasSucceeded, hasFailed]);

  const onChangeText = (text: string) => {
    // Logged at the first change only, not at each letter.
    if (!hasInteracted) {
      const params = generateArticleAnalyticsParams(article);
      Analytics.logEvent(new AnalyticsData(AnalyticsEvents.ARTICLE_LOCKED_SHARE_INTERACTED, params));
      change(Form.setHasInteracted(true));
    }
    change(Form.setError(''));
    change(Form.setEmail(text));
    change(Form.setDisableButton(text.length < SHORTEST_ADDRESS));
  };

  // Called by the button and by the keyboard's done key, which doesn't look at the button's
  // `disabled`; so a second gift while one is on its way has to be held back here too.
  const shareSubscribeArticleWithVerify = () => {
    if (isLoading) return;
    if (!isValidEmailAddress(email)) return change(Form.setError(invalidAddress));
    // Three left shows as two at once. Zero stays zero, so the number doesn't go below it.
    if (numShares !== 0) change(Form.setNumShares(numShares - 1));
    // Also marks this form as the sender: without it a success wouldn't empty the field.
    change(Form.setIsLoading(true));
    Keyboard.dismiss();
    const { permatitle, siteName, analyticsData } = prepareDataForShareSubscriberArticle(article);
    send(email, permatitle, siteName, analyticsData);
  };

  return (
    <View style={styles.container}>
      <Space height={40} />
      <View style={styles.picture}>
        <ShareIllustration />
      </View>
      <Heading
        maxFontSizeMultiplier={TITLE_GROWTH}
        style={[styles.title, { maxWidth: TITLE_WIDTH * Math.min(fontScale, TITLE_GROWTH) }]}
        testID={createIdFromPrefix(ids.SHARE_HEADER)}
        type="one"
      >
        {t('Share your Subscriber Articles')}
      </Heading>
      {Number.isFinite(numShares) ? (
        <Text style={styles.intro} testID={createIdFromPrefix(ids.SHARE_INFO_TEXT)}>
          <Trans
            components={{ 2: <Text style={styles.highlight} /> }}
            i18nKey="You have <2>{{numShares}} article{{pluralMarker}} left</2> to share this month. Send this story to a friend!"
            t={t}
            values={{ numShares, pluralMarker: numShares === 1 ? '' : 's' }}
          />
        </Text>
      ) : null}
      <View style={styles.field}>
        <AnimatedTextField
          autoCapitalize="none"
          autoCorrect={false}
          editable={!isLoading}
          error={error === invalidAddress || hasNoneLeft}
          key={fieldKey}
          keyboardType="email-address"
          onChangeText={onChangeText}
          onSubmitEditing={shareSubscribeArticleWithVerify}
          placeholder={t('Recipient email address')}
          placeholderTextColor={error ? colors.error : colors.separator}
          returnKeyType="done"
          testID={createIdFromPrefix(ids.EMAIL_INPUT)}
        />
      </View>
      {error ? (
        <Text accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      ) : null}
      <Button
        analyticsName={AnalyticsEvents.ARTICLE_LOCKED_SHARE_SUBMIT}
        analyticsParams={generateArticleAnalyticsParams(article)}
        backgroundColor={colors.accent}
        containerStyle={styles.submit}
        disabled={isLoading || hasNoneLeft || disableButton}
        disabledStyle={styles.notReady}
        isErrored={hasNoneLeft}
        loading={isLoading}
        onPress={shareSubscribeArticleWithVerify}
        testID={createIdFromPrefix(ids.SHARE_SUBMIT_BUTTON)}
        textStyle={styles.submitText}
      >
        {t('Share this article')}
      </Button>
      <Space height={40} />
    </View>
  );
};
