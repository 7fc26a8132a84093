/*
 * Shows the number of comments on the current story, or an invitation to write the first.
 * Everything is read from the store through the comments selectors, so the component takes no
 * props. `useHasCommentCount` decides whether anything is shown at all and is exported, so other
 * components can ask the same question.
 */
import { ActivityIndicator, Text, View } from 'react-native';
import { getCommentCount, getRequesting, getStoryInfo } from '../../comments';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ArticleComponents.CommentCount', {
  container: { flexDirection: 'row', alignItems: 'center' },
  icon: { fontSize: 16, color: Colors.textDark },
  count: { ...FontStyles.bold, fontSize: 14, lineHeight: 20, color: Colors.textDark },
  comments: { ...FontStyles.regular, fontSize: 14, lineHeight: 20, color: Colors.textDark },
});

export const CommentIcon = () => <Icon name={Icons.icon_comment} style={useStyle(STYLE).icon} />;

/** Whether there is anything to say about the comments: not while the story isn't known, nor of a closed one without any. */
export const useHasCommentCount = () =>
  useSelector((state) => {
    // A closed story with 0 comments gives false and one with 2 gives true; an open story gives
    // true even with 0, as long as its id is known.
    const { id, isClosed } = getStoryInfo(state);
    return Boolean(id) && (!isClosed || getCommentCount(state) > 0);
  });

/** How many have commented on the story that is being read. */
export const CommentCount = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const hasCount = useHasCommentCount();
  const isRequesting = useSelector(getRequesting);
  const count = useSelector(getCommentCount);

  // The order matters: asked first, this keeps the spinner away while the story is unknown or has
  // nothing to show. After that a count of 0 gives the invitation, 1 the singular and more the
  // plural.
  if (!hasCount) return null;
  if (isRequesting) return <ActivityIndicator color={colors.accent} />;
  return (
    <View style={styles.container}>
      <CommentIcon />
      {count ? (
        <>
          <Text style={styles.count}> {count} </Text>
          <Text style={styles.comments}>{count === 1 ? t('Comment') : t('Comments')}</Text>
        </>
      ) : (
        <Text style={styles.count}> {t('Be the first to comment')}</Text>
      )}
    </View>
  );
};
