import { prefixUrl } from '../../core';
import { PlatformConstants } from '../../core/config';
import type { ArticleModel } from '../../framework';
import type { AdKeywords } from '../adConfig';
import { AdEntry } from './AdEntry';
import { AdManager, AdPageTypes } from './adManager';
import { failingQuietly } from './failingQuietly';
import type { AdEntryProps } from './types';

interface ArticleAdProps extends AdEntryProps {
  article?: ArticleModel;
  /** Stands in a live article. */
  live?: boolean;
}

/** Over the text's own margins, and as far from the next paragraph as from the one before. */
const amongText = { marginHorizontal: -16, marginBottom: 24 };

/** What is asked for an article, beside what every request tells. What the article hasn't is left out. */
export const articleKeywords = (article: ArticleModel | undefined, name: string, page: string, live = false) => {
  const { id, accreditationName, categoryBreadcrumb, lockStatus, hasYoutubeEmbed, keywords } = article ?? {};
  const section = categoryBreadcrumb?.toLowerCase();
  const pairs: [string, string | undefined][] = [
    ['artid', id],
    ['adname', name],
    ['accreditation', accreditationName],
    ['section', section],
    ['breadcrumb', section],
    ['pagename', page],
    ['pagetype', AdPageTypes.Article],
    ['plenvo', lockStatus?.isLocked ? 'y' : 'n'],
    ['live', String(live)],
    ['YTembed', hasYoutubeEmbed ? 'y' : 'n'],
    ...Object.entries(keywords ?? {}).flatMap(([group, values]) =>
      (values ?? []).map((value): [string, string] => [group.toLowerCase(), value]),
    ),
  ];
  return pairs.filter((pair): pair is [string, string] => Boolean(pair[1]));
};

const BareArticleAd = ({ article, name = '', live, keywords, zoneSuffix = '', ...slot }: ArticleAdProps) => {
  const zone = `${article?.category?.adSettings?.dfpZone ?? ''}/${zoneSuffix.replaceAll('/', '')}`;
  const page = prefixUrl(article?.articleUrl || PlatformConstants.instance.siteBaseUrl);
  const targeting: AdKeywords = [
    ...AdManager.getKeywords(),
    ...articleKeywords(article, name, page, live),
    ...(keywords ?? []),
  ];
  return (
    <AdEntry
      containerCustomStyles={amongText}
      key={`${zone}-${name}`}
      unit={AdManager.resolveAdZone(zone)}
      {...slot}
      autoLoad
      contentUrl={page}
      keywords={targeting}
    />
  );
};

/** A banner's place in an article. */
export const ArticleAd = failingQuietly(BareArticleAd);
