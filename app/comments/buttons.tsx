/*
 * Provides the two buttons that lead to the comments: one opens them all, the other goes to the
 * form for a new one. Both get their looks from `GoToCommentsButton` and differ in their analytics
 * and in what they dispatch.
 */
import { useRoute } from '@react-navigation/native';
import { AnalyticsEvents, AnalyticsParams, getArticleLockedState } from '../analytics';
import { getState, useDispatch } from '../core';
import type { ArticleModel } from '../framework';
import { useTranslation } from '../i18n';
import { Themed, ThemeManager, useStyle } from '../ui';
import { Button, type ButtonProps } from '../ui/ui';
import { commentFormAutofocused, commentFormBlurred } from './actions';
import { openComments } from './openComments';

const STYLE = ThemeManager.defineComponent('GoToCommentsButton', {
  container: { width: '80%', maxWidth: 420, alignSelf: 'center' },
  text: { fontSize: 16, color: Themed.Colors.textLight },
});

/**
 * The two styles come after the spread, so a caller's own `containerStyle` or `textStyle` has no
 * effect.
 */
const GoToCommentsButton = (props: ButtonProps) => {
  const styles = useStyle(STYLE);
  return <Button {...props} containerStyle={styles.container} textStyle={styles.text} />;
};

export const CommentsButton = () => {
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const open = () => {
    dispatch(commentFormBlurred());
    // The state is read at the press and after the action above, so `openComments` works with the
    // form already blurred, and the button needn't render again when the state changes.
    dispatch(openComments(getState()));
  };
  return (
    <GoToCommentsButton analyticsName={AnalyticsEvents.COMMENTS_ALL_VIEW} onPress={open}>
      {t('View all comments')}
    </GoToCommentsButton>
  );
};

/**
 * The article may not be there yet. The button works without it, and analytics then get 'unknown'
 * or an empty text.
 */
export const CreateCommentButton = ({ article }: { article?: ArticleModel }) => {
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  // The action is given the name of the screen on which the button was pressed.
  const route = useRoute();
  return (
    <GoToCommentsButton
      analyticsName={AnalyticsEvents.COMMENTS_ADD}
      analyticsParams={{
        [AnalyticsParams.ARTICLE_ID]: article?.id ?? 'unknown',
        [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
        [AnalyticsParams.PERMATITLE]: article?.permatitle ?? '',
        [AnalyticsParams.BREADCRUMB]: article?.categoryBreadcrumb ?? '',
      }}
      onPress={() => dispatch(commentFormAutofocused(route.name))}
    >
      {t('Add a comment')}
    </GoToCommentsButton>
  );
};
