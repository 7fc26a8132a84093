/*
 * Draws the opening of a locked article with a white fade over its end. The body goes through
 * `NativeHtml` with a root and a plugin list of its own, and the fade is laid over the last
 * stretch of text by a negative margin. Without the feature or a body, nothing is drawn.
 */
import { View } from 'react-native';
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg';
import { useIsFeatureGated } from '../../core/config';
import type { ArticleModel, ArticleSummary } from '../../framework';
import { ThemeManager, useStyle } from '../../ui';
import { AdInjectingRoot } from '../html/adRoot';
import { RootElement } from '../html/elements/boxes';
import { NativeHtml } from '../html/NativeHtml';
import {
  BlockQuotePlugin,
  CustomLegacyPlugin,
  CustomPlugin,
  ImagesPlugin,
  InfoBlockPlugin,
  InfoGraphPlugin,
  TwitterPlugin,
} from '../html/plugins';

/**
 * The fade's height, the amount it is pulled up by and the body's minimum height must agree: even
 * a one-line body then leaves 100 points for the fade to cover.
 */
const FADE = 100;

const STYLE = ThemeManager.defineComponent('ArticlePreview', {
  bodyContainer: { minHeight: FADE },
  linearGradient: { height: FADE, marginTop: -FADE, zIndex: 1000 },
});

/** Banners between the paragraphs only: at the end they would lie under the fade, before the offer. */
class PreviewRoot extends AdInjectingRoot {
  /**
   * Goes straight to the drawing of `RootElement`, past whatever `AdInjectingRoot` does in this
   * method; `super` would bring that back.
   */
  toNativeEl() {
    return RootElement.prototype.toNativeEl.call(this);
  }
}

/**
 * Both this and the plugin list are created once, so re-renders hand over the same objects, and
 * all previews share the plugin instances.
 */
const elements = { Root: PreviewRoot };
const plugins = [
  new TwitterPlugin(),
  new InfoGraphPlugin(),
  new BlockQuotePlugin(),
  new InfoBlockPlugin(),
  new CustomLegacyPlugin(),
  new CustomPlugin(),
  new ImagesPlugin(),
];

/** The text sinks into the page; the offer to read on follows. */
const Fade = () => (
  <Svg height={FADE} width="100%">
    <LinearGradient id="fade" x1="0.5" x2="0.5" y1="-0.25" y2="1">
      <Stop offset="0" stopColor="#fff" stopOpacity="0" />
      <Stop offset="1" stopColor="#fff" stopOpacity="0.85" />
    </LinearGradient>
    <Rect fill="url(#fade)" height={FADE} width="100%" />
  </Svg>
);

interface ArticlePreviewProps {
  article?: ArticleModel;
  articleSummary: ArticleSummary;
}

/** How a locked article begins. */
export const ArticlePreview = ({ article, articleSummary }: ArticlePreviewProps) => {
  const styles = useStyle(STYLE);
  const isOn = useIsFeatureGated('hasArticlePreview');
  // Stands after the hooks, which have to run in the same order on every render.
  if (!isOn || !article?.body) return null;
  // Keyed by the body, so a changed text mounts a new `NativeHtml` instead of updating the old
  // one. The overlay ignores touches, so links under the fade can still be pressed.
  return (
    <>
      <View style={styles.bodyContainer}>
        <NativeHtml
          baseUrl={String(article.articleUrl || articleSummary.articleUrl)}
          elements={elements}
          html={article.body}
          key={article.body}
          plugins={plugins}
          vars={{ article }}
        />
      </View>
      <View pointerEvents="none" style={styles.linearGradient}>
        <Fade />
      </View>
    </>
  );
};
