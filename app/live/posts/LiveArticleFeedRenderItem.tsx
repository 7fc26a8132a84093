/*
 * Turns an entry of a live feed into its view: a post, or a marker at the feed's start or end. The
 * exported component looks the entry up in a cache and calls build on a miss. build sends markers
 * to their bookends and posts through an error boundary to LivePostItem, which picks a frame by
 * embedType. The body inside the frame, made of HTML, link and picture, is put together alike
 * whatever the frame.
 */
import { memo, type ReactElement } from 'react';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { FittingImage, NativeHtml, onEvent } from '../../article/html';
import { ZQUtils } from '../../core';
import type { PostModel } from '../../framework';
import { translate } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { Icons } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import { isMarker, type LiveFeedItem } from '../feed/feed';
import { InstagramItem, SoundcloudItem, type StampOptions, TextItem, TwitterItem, YouTubeItem } from './frames';
import { endFlush, postPlugins, styleSheet } from './html';
import { ArticleBookEnd, ArticleBookStart, ReadMoreLink } from './pieces';
import { SportLiveItem } from './SportLiveItem';

/**
 * The values must match embedType exactly, case included. Facebook and Text have no case of their
 * own in the switch and end in its default frame.
 */
export const LiveEmbedType = {
  FACEBOOK: 'Facebook',
  INSTAGRAM: 'Instagram',
  SPORT: 'Sport',
  TEXT: 'Text',
  TWITTER: 'Twitter',
  YOUTUBE: 'Youtube',
  OOVVUU: 'Oovvuu',
  SOUNDCLOUD: 'Soundcloud',
} as const;

interface PostProps {
  articleId: string;
  item: PostModel;
}

const PostBody = ({ articleId, item }: PostProps) => {
  const { relatedUrl } = item;
  const title = item.relatedText || 'READ MORE';
  const picture = item.largeImageUrl || item.smallImageUrl;
  const html = `${ZQUtils.wrapInParagraph(item.text)} ${item.embedHtml ?? ''}`;
  // endFlush takes the last paragraph's margin away where the HTML ends the post. With a link or a
  // picture below, that margin keeps them apart.
  return (
    <>
      <NativeHtml
        atOnce
        domProcessor={relatedUrl || picture ? undefined : endFlush}
        eventHandler={onEvent}
        html={html}
        // The editors may have mended a post that "New Posts" brings once more.
        key={html}
        plugins={postPlugins}
        styleSheet={styleSheet}
        vars={{ article: { articleId } }}
      />
      {relatedUrl ? (
        <ReadMoreLink
          analyticsName={AnalyticsEvents.ARTICLE_LIVE_READ_MORE_LINK}
          analyticsParams={{
            [AnalyticsParams.NAME]: title,
            [AnalyticsParams.ARTICLE_ID]: articleId,
            [AnalyticsParams.URL]: relatedUrl,
          }}
          onPress={() => void deepLink(relatedUrl)}
          title={title}
        />
      ) : null}
      {picture ? <FittingImage source={picture} /> : null}
    </>
  );
};

const LivePostItem = ({ articleId, item, ...stamp }: PostProps & StampOptions) => {
  const body = <PostBody articleId={articleId} item={item} />;
  const date = item.postDate;
  switch (item.embedType) {
    case LiveEmbedType.TWITTER:
      return <TwitterItem date={date}>{body}</TwitterItem>;
    case LiveEmbedType.YOUTUBE:
      return <YouTubeItem date={date}>{body}</YouTubeItem>;
    case LiveEmbedType.INSTAGRAM:
      return <InstagramItem date={date}>{body}</InstagramItem>;
    case LiveEmbedType.SOUNDCLOUD:
      return <SoundcloudItem date={date}>{body}</SoundcloudItem>;
    case LiveEmbedType.SPORT:
      return <SportLiveItem eventType={item.sportEventType}>{body}</SportLiveItem>;
    case LiveEmbedType.OOVVUU:
      return null;
    // Posts without an embedType, or with one that isn't known here, still show as text. This
    // frame alone takes the stamp options.
    default:
      return (
        <TextItem {...stamp} date={date}>
          {body}
        </TextItem>
      );
  }
};

interface ItemProps extends StampOptions {
  articleId: string;
  item: LiveFeedItem;
  /**
   * The first one given is kept inside the cached view, so it has to go on working as long as the
   * entry is shown.
   */
  scrollToTop: () => void;
}

/**
 * A post that fails to draw leaves its place empty, and the other entries stay.
 */
const nothing = () => null;

const build = ({ item, scrollToTop, ...post }: ItemProps) => {
  if (!isMarker(item)) {
    return (
      <ErrorBoundary name="LivePostItem" renderError={nothing}>
        <LivePostItem {...post} item={item} />
      </ErrorBoundary>
    );
  }
  if (item.type === 'start') return <ArticleBookStart title={item.text} />;
  // The text comes from translate and not from a hook, because build runs on a cache miss and not
  // in each render, and React needs the same hooks each time.
  return (
    <ArticleBookEnd
      analyticsName={AnalyticsEvents.ARTICLE_LIVE_RETURN_TO_TOP_LINK}
      analyticsParams={{ [AnalyticsParams.ARTICLE_ID]: post.articleId }}
      buttonIconName={Icons.chevron_up}
      buttonTitle={translate('article~RETURN TO TOP')}
      onPress={scrollToTop}
    />
  );
};

/**
 * The key is the record object itself: an equal copy is built afresh, and the cache doesn't keep a
 * record alive once the feed has let it go.
 */
const rendered = new WeakMap<LiveFeedItem, ReactElement>();

/** One entry of a feed. It is built once for its record, and other properties don't change it later. */
export const LiveArticleFeedRenderItem = memo((props: ItemProps) => {
  // Handing back the same element lets React skip the whole post when the properties around it
  // change.
  const view = rendered.get(props.item) ?? build(props);
  rendered.set(props.item, view);
  return view;
});
