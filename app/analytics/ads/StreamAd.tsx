import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';
import { prefixUrl, useSelector } from '../../core';
import { AppFeatures, categoryByUrl, PlatformConstants, type SitemapEntry } from '../../core/config';
import type { StreamItem } from '../../streams';
import { getActiveStream, rowKey } from '../../streams';
import { VisibilityListener } from '../../streams/list/ui';
import type { AdKeywords } from '../adConfig';
import { AdEntry } from './AdEntry';
import { AdManager, AdPageTypes } from './adManager';
import { makeDefaultContentUrl } from './contentUrl';
import { failingQuietly } from './failingQuietly';
import type { AdEntryProps } from './types';

interface StreamAdProps extends AdEntryProps {
  stream: Pick<SitemapEntry, 'url' | 'adZone' | 'contentUrl'>;
  name: string;
  /** Waits until the list reports it visible, in builds that load adverts only then. */
  requiresVisibility?: boolean;
  /** What the list calls it. */
  adKey?: string;
}

const placeHolder = { height: 1 };
/** Half of the gap to the next card: the cards have margins of their own. */
const betweenCards = { marginTop: 4, marginBottom: 4 };

const BareStreamAd = ({ stream, name, keywords, requiresVisibility = false, adKey, ...slot }: StreamAdProps) => {
  const unit = AdManager.resolveAdZone(stream.adZone);
  const slotId = adKey ?? `${name}-${unit}`;
  const activeStream = useSelector(getActiveStream);
  const [isLoaded, setIsLoaded] = useState(false);

  const shown = categoryByUrl(activeStream);
  const isHomepage = Boolean(shown?.isHomepage);
  const isLifestyle = Boolean(shown?.isLifestyle);
  const { siteBaseUrl } = PlatformConstants.instance;
  const page = prefixUrl(stream.contentUrl || siteBaseUrl + stream.url);
  const correlator = AdManager.getCorrelatorString();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new correlator means a new page view, with keywords of its own.
  const targeting = useMemo<AdKeywords>(
    () => [
      ...AdManager.getKeywords(),
      ['adname', name],
      ['section', stream.url],
      ['breadcrumb', stream.url],
      ['pagename', page],
      ['pagetype', isHomepage ? AdPageTypes.Homepage : AdPageTypes.Category],
      ['is-lifestyle', String(isLifestyle)],
      ...(keywords ?? []),
    ],
    [isHomepage, isLifestyle, keywords, name, page, stream.url, correlator],
  );
  if (!activeStream || activeStream !== stream.url) return null;

  const entry = (autoLoad?: boolean) => (
    <AdEntry
      key={slotId}
      unit={unit}
      {...slot}
      autoLoad={autoLoad}
      contentUrl={stream.contentUrl || slot.contentUrl}
      keywords={targeting}
    />
  );
  if (!AppFeatures.ADVERTS_LOAD_ONLY_WHEN_IN_VIEW) return entry(true);
  if (!requiresVisibility) return entry();
  const onVisible = (isVisible: boolean) => {
    if (isLoaded) return;
    AdManager.logAdvertRequested(`Advert requested: ${name}-${unit}`);
    setIsLoaded(isVisible);
  };
  return (
    <VisibilityListener id={slotId} visibilityChange={onVisible}>
      {isLoaded ? entry(true) : <View style={placeHolder} />}
    </VisibilityListener>
  );
};

/** A banner among a stream's articles, or at its top. It is there while the reader looks at that stream. */
export const StreamAd = failingQuietly(BareStreamAd);

/** For a stream that is no section of the site tree. */
const standIn = (url: string) => ({
  id: url.toLowerCase().replaceAll('/', ''),
  name: url,
  url,
  adZone: url,
  contentUrl: makeDefaultContentUrl(url),
});

interface AdContainerProps {
  /** An advert of a stream's layout: the stream, the slot's name as its key, and properties of the slot. */
  item: StreamItem & AdEntryProps;
  streamIndex: number;
}

/** The place of a banner between a stream's articles. Scrolling never draws it again; its slot follows the store. */
export const AdContainer = memo(
  ({ item, streamIndex }: AdContainerProps) => {
    const { stream, key, type: _type, ...slot } = item;
    const url = String(stream);
    return (
      <StreamAd
        containerCustomStyles={betweenCards}
        {...slot}
        adKey={rowKey(item, streamIndex)}
        cacheKey={`sid:${streamIndex}`}
        name={key}
        requiresVisibility={key !== 'sticky'}
        stream={categoryByUrl(url) ?? standIn(url)}
      />
    );
  },
  () => true,
);
