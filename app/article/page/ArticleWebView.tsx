import { useMemo } from 'react';
import type { PageRequest } from '../../../platform/webView';
import { type ArticleSummary, isMetaUrl } from '../../framework';
import { Headers, requiresIsAppQueryString } from '../WebDomainCookies';
import { KorvaneWebView } from '../web/KorvaneWebView';
import { useArticleViewStyle } from './ArticleError';
import { ArticlePlaceholder } from './ArticlePlaceholder';

/** Links that would open a window of their own stay in the page's, where they are watched. */
export const openLinksInPage = `for (const link of document.querySelectorAll('a')) link.removeAttribute('target');`;

const addressOf = (article: ArticleSummary) =>
  (isMetaUrl(article) ? article.association?.associatedUrl : article.articleUrl) ?? '';

interface ArticleWebViewProps {
  article: ArticleSummary;
  active: boolean;
  /** In the place of the article's own address. */
  url?: string;
  injectedScript?: string;
  onNavigationRequest?: (request: PageRequest) => boolean;
}

/** An article that the app doesn't draw itself, as its web page. */
export const ArticleWebView = (props: ArticleWebViewProps) => {
  const { article, active, url, injectedScript, onNavigationRequest } = props;
  const styles = useArticleViewStyle();
  const source = useMemo(
    () => ({ uri: url || requiresIsAppQueryString(addressOf(article)), headers: Headers }),
    [article, url],
  );
  const placeholder = <ArticlePlaceholder active={active} articleSummary={article} />;
  if (!active) return placeholder;
  return (
    <KorvaneWebView
      injectedJavaScript={injectedScript}
      onNavigationRequest={onNavigationRequest}
      source={source}
      startInLoadingState={false}
      style={styles.flexOne}
      title={article.title}
      waiting={placeholder}
    />
  );
};
