/*
 * Shows the head of a comment card in two lines: the featured label and the age above, the author
 * and the mark of the reader's own comment below. It keeps no state; what appears is decided by
 * the fields of the entry alone.
 */
import { Text, View } from 'react-native';
import { dayjs, useTranslation } from '../../i18n';
import { Icons, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';
import { useCommentStyle } from '../style';
import type { CommentEntry } from '../types';

/** When and by whom. */
export const CommentDetails = ({ comment }: { comment: CommentEntry }) => {
  // A `timestamp` of 0 counts as unknown, so the clock icon goes together with the age. One that
  // lies 5 s ahead is cut to now and reads as just posted, not as a time to come.
  const { author, isFeatured, timestamp, userIsAuthor } = comment;
  const styles = useCommentStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  return (
    <>
      <View style={styles.line}>
        {isFeatured ? <Text style={styles.topCommentText}>{t('TOP COMMENT')}</Text> : null}
        {timestamp ? (
          <>
            <Icon color={colors.separator} name={Icons.icon_time} size={12} />
            {/* The server's clock may be ahead of the phone's. */}
            <Text style={styles.age}>{dayjs(Math.min(timestamp, Date.now())).fromNow()}</Text>
          </>
        ) : null}
      </View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[styles.author, userIsAuthor && styles.userIsAuthor]}>
          {author}
        </Text>
        {userIsAuthor ? (
          <>
            <Icon color={colors.accentSecondary} name={Icons.icon_nav_profile} size={14} />
            <Text style={styles.myCommentText}>{t('MY COMMENT')}</Text>
          </>
        ) : null}
      </View>
    </>
  );
};
