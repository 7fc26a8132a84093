/*
 * Draws the respect, reply and report actions of a comment. Labels, colours and counts follow from
 * the comment entry, so no state is held here and a press becomes visible when the store changes
 * that entry. Respect and report pass through a subscription check that can put the sign-up dialog
 * in their place, while a reply is dispatched directly.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters, generateArticleAnalyticsParams } from '../../analytics';
import { getActiveArticle } from '../../article';
import { DialogStates, showAuth, useSubscribed } from '../../auth';
import { type Action, getState, useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { type GlyphName, Icons } from '../../ui';
import { Icon, TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { replyStarted, reportComment, toggleRespectComment } from '../actions';
import { keepsFocus } from '../form/focus';
import type { StoryInfo } from '../selectors';
import { useCommentStyle } from '../style';
import type { CommentEntry } from '../types';

interface OptionProps extends TrackedTouchableProps {
  label: string;
  glyph: GlyphName;
  /**
   * Drawn from 1 upwards; 0 or a missing count leaves the label and icon alone.
   */
  count?: number;
  isTaken?: boolean;
}

/**
 * Whatever isn't needed for the look goes on to the touchable, `disabled` and the analytics props
 * included.
 */
const Option = ({ label, glyph, count = 0, isTaken, style, ...press }: OptionProps) => {
  const styles = useCommentStyle();
  // A reported comment is disabled and taken, so it keeps the taken look; Reply on a closed story
  // is disabled but not taken, so it turns grey.
  const isGrey = press.disabled && !isTaken;
  const words = [styles.actionText, isTaken && styles.actionTaken, isGrey && styles.disabled];
  return (
    <TrackedTouchable {...press} style={[styles.action, style]}>
      <Text style={words}>{label}</Text>
      <Icon
        name={glyph}
        size={16}
        style={[styles.icon, isTaken && styles.iconInteracted, isGrey && styles.iconDisabled]}
      />
      {count > 0 ? <Text style={words}>{count}</Text> : null}
    </TrackedTouchable>
  );
};

interface InteractOptionsProps {
  comment: CommentEntry;
  routeName: string;
  storyInfo: StoryInfo;
  analyticsParams: AnalyticsParameters;
}

export const InteractOptions = ({ comment, routeName, storyInfo, analyticsParams }: InteractOptionsProps) => {
  const { id, author, depth, didReport, didRespect, revisionId } = comment;
  const styles = useCommentStyle();
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const isSubscribed = useSubscribed();

  // The article is read from the store at the press, not while rendering, so the dialog's
  // analytics name the one active at that moment.
  const offer = () =>
    showAuth({
      mode: DialogStates.SignUpComment,
      analyticsParams: generateArticleAnalyticsParams(getActiveArticle(getState())),
    });
  // Dispatches exactly one action: the given one for a subscriber, the dialog for others. The
  // given action is dropped then, not repeated after a sign-up.
  const asSubscriber = (action: Action) => dispatch(isSubscribed ? action : offer());

  return (
    <View {...keepsFocus} style={styles.actions}>
      <Option
        analyticsName={didRespect ? AnalyticsEvents.COMMENTS_REACTION_REMOVE : AnalyticsEvents.COMMENTS_REACTION}
        analyticsParams={analyticsParams}
        count={comment.respectCount}
        glyph={Icons.icon_comment_respect}
        isTaken={didRespect}
        label={didRespect ? t('Respected') : t('Respect')}
        onPress={() => asSubscriber(toggleRespectComment(id, didRespect, revisionId))}
      />
      <View style={styles.actionGap} />
      <Option
        count={comment.replyCount}
        disabled={storyInfo.isClosed}
        glyph={Icons.icon_comment_reply}
        label={t('Reply')}
        onPress={() => dispatch(replyStarted({ author, id, depth, route: routeName }))}
      />
      <Option
        analyticsName={AnalyticsEvents.COMMENTS_REPORT}
        analyticsParams={analyticsParams}
        disabled={didReport}
        glyph={Icons.icon_comment_report}
        isTaken={didReport}
        label={didReport ? t('Reported') : t('Report')}
        onPress={() => asSubscriber(reportComment(id, revisionId))}
        style={styles.atRight}
      />
    </View>
  );
};
