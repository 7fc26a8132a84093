/*
 * Shows the provider's card form in a web view and reports what comes of it. The signature, the
 * theme's colours and addresses from the config go into one HTML string, which is the view's
 * source. What the page posts goes through `readPageMessage`, checked against the same `baseUrl`
 * and `pageKey`, and reaches the parent as a `CardOutcome`. If the view itself ends, that is
 * reported as a failure without a response.
 */
import { type ReactNode, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { v4 as uuid } from 'uuid';
import { type PageRequest, WebView } from '../../../platform/webView';
import { selectUserAgent } from '../../article';
import { AndroidWebViewNavigationFixDecorator } from '../../article/ui';
import { showShortSnackbar, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { useTheme } from '../../ui';
import type { ZuoraSignature } from './actions';
import { zuoraEmbedHTML } from './page';
import { type CardOutcome, readPageMessage } from './pageMessage';

interface ZuoraEmbedProps {
  email: string;
  data: ZuoraSignature;
  onOutcome: (outcome: CardOutcome) => void;
  style?: StyleProp<ViewStyle>;
  waiting?: ReactNode;
}

/** The page around the provider's card form. What is typed there never reaches the app. */
export const ZuoraEmbed = AndroidWebViewNavigationFixDecorator(({ email, data, onOutcome, style }: ZuoraEmbedProps) => {
  const { t } = useTranslation('subs');
  const { colors } = useTheme();
  const { zuora, TC, privacyPolicy, callCenterNumber } = useConfig();
  const { scriptUrl = '', baseUrl = '' } = zuora?.creditCard ?? {};
  const userAgent = useSelector(selectUserAgent);
  // The initializer runs once per mount, so the key written into the page stays equal to the one
  // its messages are checked against. A new key on each render would also remake `source` and
  // empty the form.
  const [pageKey] = useState(() => uuid());
  // The view doesn't scroll by itself, so it must grow to the height that the page reports.
  const [height, setHeight] = useState(0);

  // Another `source` loads an empty form, so it is only made again when something in the page changes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page's texts are translated, so another language (`t`) is a reason to make it again.
  const source = useMemo(
    () => ({
      baseUrl,
      html: zuoraEmbedHTML({
        email,
        signature: data,
        pageKey,
        colors,
        scriptUrl,
        termsUrl: TC,
        privacyPolicyUrl: privacyPolicy,
        callCenterNumber,
      }),
    }),
    [baseUrl, email, data, pageKey, colors, scriptUrl, TC, privacyPolicy, callCenterNumber, t],
  );

  // Returning false keeps the view on the form while `deepLink` gets the address. Everything but
  // the two legal pages and `tel:` links loads in the view.
  const mayLoad = ({ url }: PageRequest) => {
    const isLegal = url === TC || url === privacyPolicy;
    if (!isLegal && !/^tel:/i.test(url)) return true;
    if (isLegal) showShortSnackbar(t('Page busy loading…'));
    void deepLink(url);
    return false;
  };

  return (
    <WebView
      allowsAlerts
      javaScriptEnabled
      onContentSizeChange={(size) => setHeight(size.height)}
      onEnded={() => onOutcome({ success: false })}
      onMessage={(text, from) => {
        const outcome = readPageMessage(text, from.url, { baseUrl, pageKey });
        // Undefined is a message that isn't our page's: it is dropped, not reported as a failed
        // card.
        if (outcome) onOutcome(outcome);
      }}
      onShouldStartLoadWithRequest={mayLoad}
      scalesPageToFit
      scrollEnabled={false}
      source={source}
      startInLoadingState
      style={[style, { minHeight: height, backgroundColor: colors.backgroundDefault }]}
      title={t('pageTitles~Credit / Debit Card')}
      userAgent={userAgent}
    />
  );
});
