import { View, type ViewStyle } from 'react-native';
import { AdManager, adConfig } from '../../analytics';
import { ArticleAd } from '../../analytics/ui';
import type { ArticleModel } from '../../framework';

interface BannerProps {
  article: ArticleModel;
  style: ViewStyle;
}

/** Stays above the article while it scrolls. */
export const StickyArticleBanner = ({ article, style }: BannerProps) =>
  AdManager.stickyDisabled ? null : (
    <View style={style}>
      <ArticleAd article={article} {...AdManager.stickyBannerProps} />
    </View>
  );

/** The banner at the end of the page. */
export const ArticleFooterBanner = ({ article, style }: BannerProps) => {
  const slot = AdManager.config.article?.footer;
  return slot ? (
    <View style={style}>
      <ArticleAd article={article} {...slot} />
    </View>
  ) : null;
};

/** Stands below the offer to read on. */
export const LockedArticleBanner = ({ article, style }: BannerProps) => (
  <View style={style}>
    <ArticleAd article={article} {...adConfig.lockedArticle.cta} {...AdManager.config.lockedArticle?.cta} />
  </View>
);
