/*
 * Draws the full page of an article: banner and progress bar fixed on top, and below them one
 * scroll view with the article, its comments and a last banner. The article's box is measured on
 * layout, and that measurement serves two ends: it tells the comments press where to scroll, and
 * it gives the progress bar its full length. The scroll position comes back from
 * `ArticleScrollView` when a scroll has come to rest. Both are put into state only if the progress
 * bar is switched on.
 */
import { useRef, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { AdPageTypes } from '../../analytics';
import { Interstitial } from '../../analytics/ui';
import { useSubscribed, useSuspended } from '../../auth';
import { getCommentCount } from '../../comments';
import { CommentsFeatured } from '../../comments/ui';
import { isLocked, useSelector } from '../../core';
import { type ComponentInfoItem, useIsFeatureGated } from '../../core/config';
import type { ArticleModel, ArticleSummary } from '../../framework';
import { useTranslation } from '../../i18n';
import { useTheme } from '../../ui';
import { ProgressBar, Spinner } from '../../ui/ui';
import { LockedArticleAudio } from '../audio/LockedArticleAudio';
import { FeaturedImage, Footer, Heading, Keywords, RecipeIngredients, RelatedArticles, Synopsis } from '../components';
import { RenderByline } from '../components/RenderByline';
import { ArticleBody } from '../html/ArticleBody';
import { siteKeyOf, useShouldShowComments, useShouldShowSynopsis } from '../urls';
import { ArticleFooterBanner, StickyArticleBanner } from './ArticleBanners';
import { ArticleDecoration } from './ArticleDecoration';
import { type ArticleScrollHandle, ArticleScrollView } from './ArticleScrollView';
import { callToActionFooter, subscriberFooter } from './footerInfo';
import { PaddingContainer } from './PaddingContainer';
import { useGetRecipeCaption } from './recipeCaption';
import { ArticleForSubscribersHeader, DisplayInSubArticle } from './SubscriberHeader';
import { useNewsArticleStyle } from './style';
import { TimeRow } from './TimeRow';
import { useArticleActions } from './useArticleActions';

/**
 * Read once, when the module loads. The progress below takes it for the height of the visible
 * part.
 */
const windowHeight = Dimensions.get('window').height;

interface NewsArticleProps {
  /**
   * Title and date are taken from the card, as on the placeholder and the locked page, so they
   * don't change when the article replaces either of these.
   */
  articleSummary: ArticleSummary;
  article: ArticleModel;
  articleFooterInfo?: ComponentInfoItem;
  /**
   * Used for the footer of readers without a subscription; `subscriberFooter` doesn't get it.
   */
  lockedStatesInfo?: ComponentInfoItem;
  /**
   * Reaches the interstitial alone; the rest of the page doesn't depend on it.
   */
  active: boolean;
  onSponsorPress: () => void;
  onAccreditationPress: () => void;
  onKeywordPress: (group: string, keyword: string) => void;
  /**
   * Lays a spinner over the scrolled content and is passed on to the byline. Left out, it counts
   * as false.
   */
  isLoadingOverlayRequired?: boolean;
}

/** The page of an article that the reader may read in full. */
export const NewsArticle = (props: NewsArticleProps) => {
  const { articleSummary, article, isLoadingOverlayRequired = false } = props;
  const styles = useNewsArticleStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const isSubscribed = useSubscribed();
  const isSuspended = useSuspended();
  const commentsCount = useSelector(getCommentCount);
  // Decides three things together: whether the bar is drawn, whether rests of the scroll are
  // reported, and whether the body's height is kept in state. Without it, scrolling and layout
  // don't render this page again.
  const showsProgress = useIsFeatureGated('articleProgressLoader');
  const showsSynopsis = useShouldShowSynopsis(siteKeyOf(article));
  const showsComments = useShouldShowComments(siteKeyOf(article));
  const recipeCaption = useGetRecipeCaption(article.recipe);
  // Filled by `ArticleScrollView` with its `scroll` handle, not with the native scroll view.
  const page = useRef<ArticleScrollHandle>(null);
  // A ref and not state, because it is read on a press and nothing drawn depends on it. With the
  // article's box at 0 and 2400 high, it holds 2400, where the comments start.
  const commentsOffset = useRef(0);
  // Stays 0 while the progress bar is switched off, which also keeps `progress` undefined.
  const [bodyHeight, setBodyHeight] = useState(0);
  const [scrollOffset, setScrollOffset] = useState(0);
  // The offset is read when the function runs, not when the page renders, so pictures that arrived
  // in between are counted.
  const { share, onCommentsPress } = useArticleActions(article, () => page.current?.scroll(commentsOffset.current));

  // The part of the body that can be scrolled is its height less one window. With a window of 800,
  // a body of 2800 and an offset of 500, this is 500 / 2000 * 100 = 25. A body no higher than the
  // window gives undefined and no bar, which also avoids a division by zero. The value isn't
  // capped here: comments and recommendations lie below the body, and an offset of 2300 gives 115.
  const progress = bodyHeight > windowHeight ? (scrollOffset / (bodyHeight - windowHeight)) * 100 : undefined;
  // Another article type, a missing recipe and missing ingredients all end in an empty list, so
  // `length` can be read below without a check.
  const ingredients = (article.articleType === 'RecipeArticle' && article.recipe?.ingredients) || [];
  // A subscriber's footer needs just the footer's info and the article. For others the locked
  // states, the suspension and a translated contact label go in as well.
  const footer = isSubscribed
    ? subscriberFooter(props.articleFooterInfo, article)
    : callToActionFooter({
        footer: props.articleFooterInfo,
        lockedStates: props.lockedStatesInfo,
        article,
        isSuspended,
        contactUs: t('Contact us'),
      });

  // Banner and bar stand outside the scroll view and so don't move with it. The comments have to
  // stay outside the measured box, or its lower edge would no longer be where they begin. Without
  // a body, both the sticky and the last banner are left out, and the text falls back to the
  // synopsis if the site shows one, else to an empty string.
  return (
    <View style={styles.parent}>
      {article.body ? <StickyArticleBanner article={article} style={styles.adBackground} /> : null}
      {showsProgress && progress !== undefined ? (
        <ProgressBar
          backgroundColor={colors.accent}
          borderRadius={0}
          height={4}
          progress={progress}
          trackColor={colors.backgroundDefault}
        />
      ) : null}
      <ArticleScrollView
        articleURL={String(articleSummary.articleUrl)}
        ref={page}
        setScrollPosition={showsProgress ? setScrollOffset : undefined}
        siteId={article.siteId}
        style={styles.parent}
      >
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            // The comments begin where this ends. A browser wouldn't tell their own box that it has moved.
            commentsOffset.current = layout.y + layout.height;
            // Each picture and banner that arrives changes the height, and would have the whole page drawn again.
            if (showsProgress) setBodyHeight(layout.height);
          }}
          style={styles.background}
        >
          <Interstitial
            active={props.active}
            adUnit={article.category?.adSettings?.dfpZone}
            contentUrl={article.articleUrl || articleSummary.articleUrl}
            keywords={{ artid: article.id, pagetype: AdPageTypes.Article }}
          />
          <PaddingContainer styles={styles.padding}>
            {isLocked(articleSummary, article) ? (
              <ArticleForSubscribersHeader
                Decoration={<ArticleDecoration article={article} isInRow />}
                SubLogo={<DisplayInSubArticle />}
                shareCallback={share}
              />
            ) : (
              <ArticleDecoration article={article} />
            )}
            <Heading type="three">{articleSummary.title}</Heading>
            <TimeRow displayDate={articleSummary.displayDate} strapHead={article.strapHead} styles={styles} />
            <RenderByline
              article={article}
              commentsCount={commentsCount}
              commentsScroll={onCommentsPress}
              isLoadingOverlayRequired={isLoadingOverlayRequired}
              onAccreditationPress={props.onAccreditationPress}
              onSponsorPress={props.onSponsorPress}
              styles={styles}
            />
          </PaddingContainer>
          {article.extendedProperties?.audioarticle ? <LockedArticleAudio article={article} /> : null}
          <FeaturedImage caption={recipeCaption} images={article.images} />
          <PaddingContainer styles={[styles.padding, styles.body]}>
            {showsSynopsis ? <Synopsis synopsis={article.synopsis} /> : null}
            {ingredients.length ? (
              <RecipeIngredients hasMethod={Boolean(article.body)} ingredients={ingredients} />
            ) : null}
            <ArticleBody article={article}>{article.body || (showsSynopsis && article.synopsis) || ''}</ArticleBody>
            <RelatedArticles relatedArticles={article.relatedArticles} />
            <Footer info={footer} />
            <Keywords keywords={article.keywords} onKeywordPress={props.onKeywordPress} />
          </PaddingContainer>
        </View>
        {showsComments ? <CommentsFeatured /> : null}
        {article.body ? <ArticleFooterBanner article={article} style={styles.adBackground} /> : null}
        {isLoadingOverlayRequired ? (
          <View style={[StyleSheet.absoluteFill, { justifyContent: 'center' }]}>
            <Spinner color={colors.accent} />
          </View>
        ) : null}
      </ArticleScrollView>
    </View>
  );
};
