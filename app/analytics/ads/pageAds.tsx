import { useMemo } from 'react';
import { prefixUrl } from '../../core';
import type { AdKeywords } from '../adConfig';
import { AdEntry } from './AdEntry';
import { AdManager, AdPageTypes } from './adManager';
import { failingQuietly } from './failingQuietly';
import type { AdEntryProps } from './types';

/** The path of a web address, in lower case. Anything else has none. */
const pathOf = (address?: string) => {
  try {
    return new URL(address ?? '').pathname.toLowerCase();
  } catch {
    return '';
  }
};

interface StickyAdProps {
  name: string;
  url?: string;
  adZone?: string;
  /** The whole unit path. */
  adUnit: string;
  contentUrl?: string;
  adPageTypeKey?: keyof typeof AdPageTypes;
}

const BareStickyAd = ({ name, url, adZone, adUnit, contentUrl = '', adPageTypeKey = 'Category' }: StickyAdProps) => {
  const keywords = useMemo<AdKeywords>(() => {
    const path = pathOf(url);
    return [
      ...AdManager.getKeywords(),
      ['kw', name],
      ['adname', 'sticky'],
      ['section', path],
      ['breadcrumb', path],
      ['pagename', prefixUrl(contentUrl)],
      ['pagetype', AdPageTypes[adPageTypeKey]],
    ];
  }, [url, name, contentUrl, adPageTypeKey]);
  return (
    <AdEntry
      key={`${adZone}-${name}`}
      {...AdManager.stickyBannerProps}
      autoLoad
      contentUrl={contentUrl}
      keywords={keywords}
      startsCollapsed={false}
      unit={adUnit}
    />
  );
};

/** The banner at the top of a page that is no stream. It keeps the keywords with which it was first drawn. */
export const StickyAd = failingQuietly(BareStickyAd);

interface ComponentAdProps extends AdEntryProps {
  name: string;
  adZone?: string;
  adUnit: string;
  section: string;
}

const edgeToEdge = { marginHorizontal: -16 };

const BareComponentAd = ({ name, adZone, adUnit, section, contentUrl = '', keywords, ...slot }: ComponentAdProps) => (
  <AdEntry
    containerCustomStyles={edgeToEdge}
    contentUrl={contentUrl}
    key={`${adZone}-${name}`}
    unit={adUnit}
    {...slot}
    autoLoad
    keywords={[
      ...AdManager.getKeywords(),
      ['adname', name],
      ['section', section],
      ['breadcrumb', section],
      ['pagename', prefixUrl(contentUrl)],
      ['pagetype', AdPageTypes.Category],
      ...(keywords ?? []),
    ]}
  />
);

/** A banner between the parts of a component page, such as a list of experts. */
export const ComponentAd = failingQuietly(BareComponentAd);
