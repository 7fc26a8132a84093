import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams, getArticleLockedState } from '../../analytics';
import { AdContext } from '../../analytics/ui';
import { configGet, PlatformConstants } from '../../core/config';
import type { ArticleSummary } from '../../framework';
import { URLView } from '../../streams/ui';
import { useInert } from '../../ui';
import { ArticleError } from '../page/ArticleError';
import { ArticlePlaceholder } from '../page/ArticlePlaceholder';
import { ArticleViewSelector } from '../page/ArticleViewSelector';
import { isArticleOnSite } from '../urls';
import { ArticleActivator } from './ArticleActivator';
import { PageView } from './PageView';

const logSwipe = (articles: readonly ArticleSummary[], position: number) => {
  const article = articles[position];
  const params = {
    // The left neighbour, whichever way the reader came.
    [AnalyticsParams.SOURCE]: articles[Math.max(0, position - 1)]?.id ?? '',
    [AnalyticsParams.ARTICLE_ID]: article?.id ?? '',
    [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
    [AnalyticsParams.PERMATITLE]: article?.permatitle ?? '',
    [AnalyticsParams.BREADCRUMB]: article?.categoryBreadcrumb ?? '',
  };
  Analytics.logEvent(new AnalyticsData(AnalyticsEvents.ARTICLE_SWIPE, params));
};

/** Calls `run` when the screen gains and loses the focus. A component of its own, so that no page is drawn again. */
const OnFocusChange = ({ run }: { run: () => void }) => {
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of focus is a reason to run; `run` is new at every drawing.
  useEffect(run, [isFocused]);
  return null;
};

const adverts = { disabled: false };
const advertsBeside = { disabled: false, isBeside: true };

const Page = ({ active, children }: { active: boolean; children: ReactNode }) => {
  const backgroundColor = PlatformConstants.instance.style.article.viewSelector?.backgroundColor;
  return (
    <View ref={useInert(!active)} style={{ flex: 1, backgroundColor }}>
      <AdContext value={active ? adverts : advertsBeside}>{children}</AdContext>
    </View>
  );
};

interface ArticleTabsViewProps {
  articles: readonly ArticleSummary[];
  /** The one that was tapped. */
  selected?: number;
  onDisplayArticle: (index: number) => void;
}

/** The articles of a list as pages. The one that is read and its neighbours are drawn, the others wait. */
export const ArticleTabsView = ({ articles, selected = 0, onDisplayArticle }: ArticleTabsViewProps) => {
  const [current, setCurrent] = useState(selected);
  const [hasTurned, setHasTurned] = useState(false);
  useEffect(() => setCurrent(selected), [selected]);

  const selectPage = (position: number) => {
    setCurrent(position);
    setHasTurned(true);
    onDisplayArticle(position);
    if (position !== selected) logSwipe(articles, position);
  };

  const reach = configGet().articles?.offscreenLimit ?? 0;
  const renderPage = (index: number) => {
    const article = articles[index];
    if (!article) return null;
    const active = index === current;
    const { articleUrl = '' } = article;
    // By its address alone a story is only found while a stream still has it.
    const drawArticle = () =>
      isArticleOnSite(articleUrl) ? (
        <ArticleViewSelector active={active} articleSummary={article} isAskedFor={!hasTurned && index === selected} />
      ) : (
        <URLView active={active} url={articleUrl} />
      );
    return (
      <Page active={active}>
        <ArticleActivator
          active={active}
          articleSummary={article}
          renderError={() => <ArticleError articleSummary={article} />}
        >
          {Math.abs(index - current) <= reach ? (
            drawArticle()
          ) : (
            <ArticlePlaceholder active={active} articleSummary={article} />
          )}
        </ArticleActivator>
      </Page>
    );
  };

  return (
    <>
      <OnFocusChange run={() => onDisplayArticle(selected)} />
      <PageView count={articles.length} index={current} onPageSelected={selectPage} renderPage={renderPage} />
    </>
  );
};
