/*
 * Shows what went wrong with an article, from the failure stored under its key. A network error
 * leads to the offline view with a retry; other cases lead to an error view with details for an
 * email and, if an address is known, a button to the web page.
 */
import { redactError, useDispatch, useSelector } from '../../core';
import { type ArticleSummary, createArticleId } from '../../framework';
import { useTranslation } from '../../i18n';
import { Offline } from '../../streams/ui';
import { ThemeManager, useStyle } from '../../ui';
import { Button, ErrorView, Space } from '../../ui/ui';
import { fetchArticle } from '../articles/actions';
import { ArticlesSelectors, UNKNOWN } from '../articles/slice';
import { isNetworkError, openOnWeb } from '../web/failures';

const STYLE = ThemeManager.defineComponent('ArticleViewSelector', {
  flexOne: { flex: 1 },
  errorButton: { paddingHorizontal: 8, minWidth: 320 },
});

/**
 * `ArticleWebView` uses this hook too, for `flexOne`.
 */
export const useArticleViewStyle = () => useStyle(STYLE);

/** In place of an article that can't be shown: a way to try again, or the ways around the app. */
export const ArticleError = ({ articleSummary }: { articleSummary: ArticleSummary }) => {
  const styles = useArticleViewStyle();
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  // Has to be made as `ArticleViewSelector` makes it, or the selectors would look up another
  // entry. An empty key is fetched as `UNKNOWN`.
  const key = createArticleId(articleSummary);
  const article = useSelector((state) => ArticlesSelectors.article(key, state));
  const isLoading = useSelector((state) => ArticlesSelectors.loading(key, state));
  // Can be undefined: the error boundary also draws this component when rendering threw and no
  // fetch failed.
  const failure = useSelector((state) => ArticlesSelectors.error(key, state));

  if (isNetworkError(failure?.error)) {
    return <Offline isRetrying={Boolean(isLoading)} retry={() => dispatch(fetchArticle(key || UNKNOWN))} />;
  }
  // `||` passes over an empty address as well as a missing one.
  const address = article?.articleUrl || articleSummary.articleUrl;
  const error = failure && { message: failure.message, error: redactError(failure.error) };
  // `JSON.stringify` leaves out undefined values, so with neither an article nor a failure this is
  // `{}`.
  const details = JSON.stringify({ article, error, message: failure?.message });
  return (
    <ErrorView emailMessage={`${t('Error Info')}:\n${details}`} text={t('There was an error with this article!')}>
      <Space height={8} />
      {address ? (
        <Button
          analyticsName="ArticleViewSelector_ViewOnWeb"
          onPress={() => openOnWeb(address)}
          style={styles.errorButton}
        >
          {t('View on Web')}
        </Button>
      ) : null}
    </ErrorView>
  );
};
