import { useContext, useEffect, useState } from 'react';
import { prefixUrl } from '../../core';
import { PlatformConstants } from '../../core/config';
import type { ArticleModel } from '../../framework';
import type { AdKeywords } from '../adConfig';
import { AdContext } from './AdContext';
import { AdEntry } from './AdEntry';
import { AdManager, AdPageTypes } from './adManager';
import { failingQuietly } from './failingQuietly';
import type { AdEntryProps } from './types';

interface ArticleAdProps extends AdEntryProps {
  article?: ArticleModel;
  /** Stands in a live article. */
  live?: boolean;
}

/** As wide as the screen, across the text's margins, with the same distance to the paragraphs above and below. */
const amongText = { marginHorizontal: -16, marginBottom: 24 };

/** The keywords of an article's banners, beside those of every request. What the article lacks is left out. */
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
    // To the ad server an article that doesn't say whether it is locked is free.
    ['plenvo', lockStatus?.isLocked ? 'y' : 'n'],
    ['live', String(live)],
    ['YTembed', hasYoutubeEmbed ? 'y' : 'n'],
    ...Object.entries(keywords ?? {}).flatMap(([group, values]) =>
      (values ?? []).map((value): [string, string] => [group.toLowerCase(), value]),
    ),
  ];
  return pairs.filter((pair): pair is [string, string] => Boolean(pair[1]));
};

/** A request names the article's own view, which begins only once the article's page has been drawn and is read. */
const useHasBegun = () => {
  const { isBeside } = useContext(AdContext);
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => {
    if (!isBeside) setHasBegun(true);
  }, [isBeside]);
  return hasBegun;
};

const BareArticleAd = ({ article, name = '', live, keywords, zoneSuffix = '', ...slot }: ArticleAdProps) => {
  const hasBegun = useHasBegun();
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
      autoLoad={hasBegun}
      contentUrl={page}
      keywords={targeting}
    />
  );
};

/** A banner's place in an article. */
export const ArticleAd = failingQuietly(BareArticleAd);
