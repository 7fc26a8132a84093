/*
 * Fills the place of a page with an error view whose button hands the address to openOnWeb, which
 * shows an alert if that fails too. The mail text joins the address and the raw error, and a
 * ScreenView inside takes the address along for analytics.
 */
import { AnalyticsParams, AnalyticsScreens } from '../../analytics';
import { ScreenView } from '../../analytics/ui';
import { useTranslation } from '../../i18n';
import { Button, ErrorView, Space } from '../../ui/ui';
import { openOnWeb } from './failures';
import { useWebScreenStyle } from './style';

/** In the place of a page that couldn't be loaded. */
export const WebBrowserErrorScreen = ({ error, url }: { error: string; url: string }) => {
  const styles = useWebScreenStyle();
  const { t } = useTranslation('webBrowser');
  return (
    <ErrorView emailMessage={`${t('Error Info')}:\n${url} ${error}`} text={t("Couldn't load this URL")}>
      <ScreenView
        analyticsName={AnalyticsScreens.WEBVIEW_ERROR_VIEW}
        analyticsParams={{ [AnalyticsParams.URL]: url || '' }}
      />
      <Space height={8} />
      <Button analyticsName={AnalyticsScreens.VIEW_ON_WEB} onPress={() => openOnWeb(url)} style={styles.errorButton}>
        {t('View on Web')}
      </Button>
    </ErrorView>
  );
};
