/*
 * Draws the top of a live article: title, time of the last update, author, byline, picture,
 * synopsis and body. The body is worked out first, because a YouTube address in it decides whether
 * a picture is looked for at all. Both HTML texts go through the same local helper, and the press
 * handlers are passed straight on to the byline.
 */
import { Text, View } from 'react-native';
import { RenderByline } from '../../article/components';
import { NativeHtml, onEvent } from '../../article/html';
import { ZQUtils } from '../../core';
import { useIsFeatureGated } from '../../core/config';
import type { ArticleModel } from '../../framework';
import { useTranslation } from '../../i18n';
import { LiveIndicator } from '../../streams/ui';
import { Icons, useStyle } from '../../ui';
import { Icon, ImageComponent } from '../../ui/ui';
import { headerPlugins, styleSheet } from './html';
import { COMPONENTS_STYLE as STYLE } from './style';

interface HeaderProps {
  article?: ArticleModel;
  isCurrentlyLive: boolean;
  onSponsorPress: () => void;
  onAccreditationPress: () => void;
}

/** What stands over the posts of a live article. */
export const Header = ({ article, isCurrentlyLive, ...presses }: HeaderProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const showsSynopsis = useIsFeatureGated('hasSynopsisOnLiveUpdateArticle');
  // The hooks stand above this line because React needs the same hooks in each render, also before
  // there is an article.
  if (!article) return null;

  const body = ZQUtils.wrapInParagraph(article.body);
  // A film takes the picture's place.
  const image = /youtube\.com|youtu\.be/i.test(body)
    ? undefined
    : article.images?.find(({ position }) => position === 1);
  // An empty url falls through to the small one, and without either the picture and its caption
  // are both left out. A picture of 1200 by 800 gets the ratio 1.5; if a side is missing or 0, 3 /
  // 2 stands in.
  const source = image?.url || image?.smallUrl;
  // Its place is kept while it loads, or the caption would stand on the byline.
  const aspectRatio = image?.width && image.height ? image.width / image.height : 3 / 2;
  // As the key is the HTML itself, a changed text mounts a new view.
  const text = (html: string) =>
    html ? (
      <NativeHtml
        eventHandler={onEvent}
        html={html}
        key={html}
        plugins={headerPlugins}
        styleSheet={styleSheet}
        vars={{ article }}
      />
    ) : null;

  // The author is left out where it equals the byline. The picture's height is undefined so that
  // its width and aspectRatio settle it.
  return (
    <View style={styles.header}>
      {isCurrentlyLive ? <LiveIndicator title={t('LIVE')} /> : null}
      <Text accessibilityRole="header" style={styles.title}>
        {article.title}
      </Text>
      <View style={styles.updated}>
        <Icon color={styles.time.color} name={Icons.icon_time} size={12} />
        <Text style={styles.time}>{ZQUtils.getTimeStamp(article.liveUpdateLastUpdated, true)}</Text>
      </View>
      {article.author && article.author !== article.byline ? <Text style={styles.author}>{article.author}</Text> : null}
      <RenderByline {...presses} article={article} enableComments={false} styles={styles} />
      <View style={styles.introduction}>
        {source ? (
          <View style={styles.featuredImage}>
            <ImageComponent source={source} style={{ width: '100%', height: undefined, aspectRatio }} />
            {image?.caption ? (
              <View style={styles.captionBand}>
                <Text style={styles.caption}>{image.caption}</Text>
              </View>
            ) : null}
          </View>
        ) : null}
        <View>{showsSynopsis ? text(ZQUtils.wrapInParagraph(article.synopsis)) : null}</View>
        {text(body)}
      </View>
    </View>
  );
};
