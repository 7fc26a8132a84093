/*
 * Draws the page of a locked article from two records: the card's summary, which is there from the
 * start, and the article, which may come later. Title, date and page address are read from the
 * summary, so they stay put when the article arrives, while the banners and the audio player wait
 * for the article. What the reader may do comes in as props, and nothing is dispatched here.
 * Inside the scroll view the order is header, byline, picture, preview, offer, sign-in row and
 * banner.
 */
import { Text, View } from 'react-native';
import { AdPageTypes } from '../../analytics';
import { Interstitial } from '../../analytics/ui';
import { SignInLink } from '../../auth/ui';
import type { ArticleModel, ArticleSummary } from '../../framework';
import { useTranslation } from '../../i18n';
import { articleTestIds, createIdFromPrefix } from '../../ui';
import { LockedArticleAudio } from '../audio/LockedArticleAudio';
import { FeaturedImage, Heading } from '../components';
import { RenderByline } from '../components/RenderByline';
import { LockedArticleBanner, StickyArticleBanner } from '../page/ArticleBanners';
import { ArticleDecoration } from '../page/ArticleDecoration';
import { ArticleScrollView } from '../page/ArticleScrollView';
import { ArticleForSubscribersHeader, DisplayInSubArticle } from '../page/SubscriberHeader';
import { TimeRow } from '../page/TimeRow';
import { ArticlePreview } from './ArticlePreview';
import { CallToAction } from './CallToAction';
import { useLockedArticleStyle } from './style';

export interface LockedArticleProps {
  /**
   * Handed to the interstitial; the rest of the page is drawn the same either way.
   */
  active: boolean;
  /** The part that everyone may read; until it has loaded, the card's record has to do. */
  article?: ArticleModel;
  /**
   * Also stands in for `article` in the byline, and for an article address that is missing or
   * empty.
   */
  articleSummary: ArticleSummary;
  onSponsorPress: () => void;
  onAccreditationPress: () => void;
  isSignedIn: boolean;
  /**
   * Goes to `CallToAction` together with both presses, so this page doesn't choose between
   * subscribing and the way out of a suspension.
   */
  isSuspended: boolean;
  commentsCount: number;
  onSubscribePress: () => void;
  /**
   * Takes the place of sharing: the header gets it as its `shareCallback`, and the container lets
   * it open the sign-up dialog in its gift mode.
   */
  giftArticleSubscription: () => void;
  /**
   * The byline gets this as `commentsScroll`. No comments are drawn on this page to scroll to, so
   * the container opens a sign-up dialog instead.
   */
  onCommentsPress: () => void;
  onSuspendedPress: () => void;
}

/**
 * Drawn while `isSignedIn` is false. A reader who is signed in but may not read on sees the offer
 * without this row.
 */
const SignInRow = () => {
  const styles = useLockedArticleStyle();
  const { t } = useTranslation('article');
  return (
    <View style={styles.signInContainer}>
      <Text style={styles.signInText}>{t('Already a subscriber?')}</Text>
      <SignInLink
        containerStyle={styles.signInLinkContainer}
        customStyle={styles.signInLinkStyle}
        testID={createIdFromPrefix(articleTestIds.LOCKED_SIGN_IN)}
      />
    </View>
  );
};

/** A subscriber article for everyone else: what it is about, how it begins, and how to read on. */
export const LockedArticle = (props: LockedArticleProps) => {
  const { article, articleSummary } = props;
  // The whole sheet is also handed to `TimeRow` and `RenderByline`, so a name taken out of it can
  // be missed there as well as here.
  const styles = useLockedArticleStyle();
  return (
    <View style={styles.parent}>
      {article ? <StickyArticleBanner article={article} style={styles.adBackground} /> : null}
      <ArticleScrollView articleURL={String(articleSummary.articleUrl)} siteId={article?.siteId} style={styles.parent}>
        <Interstitial
          active={props.active}
          adUnit={article?.category?.adSettings?.dfpZone}
          contentUrl={article?.articleUrl || articleSummary.articleUrl}
          keywords={{ artid: article?.id, pagetype: AdPageTypes.Article }}
        />
        <View style={styles.padding}>
          <ArticleForSubscribersHeader
            Decoration={<ArticleDecoration article={article} isInRow />}
            SubLogo={<DisplayInSubArticle isLockedArticle />}
            shareCallback={props.giftArticleSubscription}
          />
          <Heading type="three">{articleSummary.title}</Heading>
          <TimeRow displayDate={articleSummary.displayDate} strapHead={article?.strapHead} styles={styles} />
          <RenderByline
            article={article ?? articleSummary}
            commentsCount={props.commentsCount}
            commentsScroll={props.onCommentsPress}
            onAccreditationPress={props.onAccreditationPress}
            onSponsorPress={props.onSponsorPress}
            styles={styles}
          />
        </View>
        {article?.extendedProperties?.audioarticle ? <LockedArticleAudio article={article} /> : null}
        <FeaturedImage images={article?.images} />
        <View style={styles.preview}>
          <ArticlePreview article={article} articleSummary={articleSummary} />
        </View>
        <CallToAction
          isSuspended={props.isSuspended}
          onSubscribePress={props.onSubscribePress}
          onSuspendedPress={props.onSuspendedPress}
        />
        {props.isSignedIn ? null : <SignInRow />}
        {article ? (
          <LockedArticleBanner article={article} style={{ ...styles.adBackground, ...styles.adPadding }} />
        ) : null}
      </ArticleScrollView>
    </View>
  );
};
