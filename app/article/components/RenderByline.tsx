import { View, type ViewStyle } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import type { ArticleModel } from '../../framework';
import { useTranslation } from '../../i18n';
import { articleTestIds, createIdFromPrefix } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { siteKeyOf, useShouldShowComments } from '../urls';
import { Accreditation } from './Accreditation';
import { Byline } from './Byline';
import { CommentCount, useHasCommentCount } from './CommentCount';
import { Sponsor } from './Sponsor';

interface RenderBylineProps {
  article: ArticleModel;
  /** The page's own sheet: its `twoColumns` lays out the logo and the link to the comments. */
  styles: { twoColumns: ViewStyle };
  commentsScroll?: () => void;
  /** The article is still on its way: no comments yet. */
  isLoadingOverlayRequired?: boolean;
  onSponsorPress?: () => void;
  onAccreditationPress?: () => void;
  commentsCount?: number;
  enableComments?: boolean;
}

const linkParams = ({ id, categoryBreadcrumb, permatitle, lockStatus }: ArticleModel, commentsCount = 0) => ({
  [AnalyticsParams.ARTICLE_ID]: id ?? '',
  [AnalyticsParams.BREADCRUMB]: categoryBreadcrumb ?? '',
  [AnalyticsParams.PERMATITLE]: permatitle ?? '',
  // The statistics count an article that doesn't say as unlocked here, and as locked in most other places.
  [AnalyticsParams.ARTICLE_STATE]: lockStatus?.isLocked ? 'locked' : 'unlocked',
  [AnalyticsParams.COMMENT_COUNT]: commentsCount,
});

/** Who wrote the article, for whom or from where, and the way to its comments. */
export const RenderByline = (props: RenderBylineProps) => {
  const { article, styles, commentsScroll, isLoadingOverlayRequired, enableComments = true } = props;
  const { t } = useTranslation('article');
  const showsComments = useShouldShowComments(siteKeyOf(article));
  // A link without words could be pressed all the same.
  const hasComments = useHasCommentCount() && showsComments && enableComments && !isLoadingOverlayRequired;
  const sponsor = article.articleSponsor;
  const hasLogo = Boolean(sponsor || article.accreditationUrl || article.accreditationName);
  return (
    <>
      <Byline byline={sponsor ? sponsor.sponsorText : article.byline} />
      <View style={hasLogo || hasComments ? styles.twoColumns : undefined}>
        {sponsor ? (
          <Sponsor
            imageUrl={sponsor.imageUrl}
            name={sponsor.sponsorText}
            onPress={props.onSponsorPress}
            sponsorUrl={sponsor.sponsorUrl}
          />
        ) : (
          <Accreditation
            accreditationUrl={article.accreditationExternalUrl}
            imageUrl={article.accreditationUrl}
            name={article.accreditationName}
            onPress={props.onAccreditationPress}
          />
        )}
        {hasComments ? (
          <TrackedTouchable
            accessibilityHint={t('press to read and add comments')}
            analyticsName={AnalyticsEvents.COMMENTS_OVERVIEW_LINK}
            analyticsParams={linkParams(article, props.commentsCount)}
            hitSlop={12}
            onPress={commentsScroll}
            style={{ marginLeft: 'auto' }}
            testID={createIdFromPrefix(articleTestIds.GO_TO_COMMENTS_BUTTON)}
          >
            <CommentCount />
          </TrackedTouchable>
        ) : null}
      </View>
    </>
  );
};
