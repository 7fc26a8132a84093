/*
 * Connects the locked page to the store: it reads who the reader is and how many comments there
 * are, and turns presses into dispatched actions or an email. The caller's props are spread first,
 * so what is set here wins over a prop of the same name.
 */
import { AnalyticsFeatured, generateArticleAnalyticsParams } from '../../analytics';
import { DialogStates, getUser, showAuth, useSuspended } from '../../auth';
import { getCommentCount } from '../../comments';
import { sendEmail, useDispatch, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { RouteActions } from '../../navigation';
import { subscriptionProducts } from '../../subscription';
import { LockedArticle, type LockedArticleProps } from './LockedArticle';

/**
 * What the caller has to bring; the other props of `LockedArticle` are filled in below.
 */
type Given = Pick<
  LockedArticleProps,
  'active' | 'article' | 'articleSummary' | 'onSponsorPress' | 'onAccreditationPress'
>;

export const LockedArticleContainer = (props: Given) => {
  const { article, articleSummary } = props;
  const dispatch = useDispatch();
  const { address = '', subject = '' } = useConfig().emails?.subsSupport ?? {};
  // Made from the card until the article has loaded. Both sign-up dialogs, for gifts and for
  // comments, send these along.
  const analyticsParams = generateArticleAnalyticsParams(article ?? articleSummary);
  return (
    <LockedArticle
      {...props}
      commentsCount={useSelector(getCommentCount)}
      giftArticleSubscription={() => dispatch(showAuth({ mode: DialogStates.SignUpGiftArticle, analyticsParams }))}
      isSignedIn={useSelector((state) => Boolean(getUser(state)))}
      isSuspended={useSuspended()}
      onCommentsPress={() =>
        dispatch(showAuth({ mode: DialogStates.SignUpComment, analyticsParams, feature: AnalyticsFeatured.COMMENTS }))
      }
      onSubscribePress={() => dispatch(subscriptionProducts(RouteActions.Article(articleSummary)))}
      onSuspendedPress={() => sendEmail(address, subject)}
    />
  );
};
