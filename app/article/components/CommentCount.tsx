import { ActivityIndicator, Text, View } from 'react-native';
import { getCommentCount, getRequesting, getStoryInfo } from '../../comments';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';

const { Colors, FontStyles } = Themed;
const STYLE = 'ArticleComponents.CommentCount';

const sheet = {
  container: { flexDirection: 'row', alignItems: 'center' },
  icon: { fontSize: 16, color: Colors.textDark },
  count: { ...FontStyles.bold, fontSize: 14, lineHeight: 20, color: Colors.textDark },
  comments: { ...FontStyles.regular, fontSize: 14, lineHeight: 20, color: Colors.textDark },
};
ThemeManager.defineComponent(STYLE, sheet);

export const CommentIcon = () => <Icon name={Icons.icon_comment} style={useStyle<keyof typeof sheet>(STYLE).icon} />;

/** How many have commented on the story that is being read; nothing while that isn't known. */
export const CommentCount = () => {
  const styles = useStyle<keyof typeof sheet>(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const hasStory = useSelector((state) => Boolean(getStoryInfo(state).id));
  const isClosed = useSelector((state) => getStoryInfo(state).isClosed);
  const isRequesting = useSelector(getRequesting);
  const count = useSelector(getCommentCount);

  if (!hasStory || (isClosed && !count)) return null;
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
