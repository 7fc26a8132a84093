/*
 * Draws the shared notice box with one line saying that comments are closed, or nothing while the
 * story is still awaited. It doesn't check for closure itself: the caller decides when to show it.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useSelector } from '../core';
import { useTranslation } from '../i18n';
import { ThemeManager, useStyle } from '../ui';
import { isStoryAwaited } from './selectors';
import { notice } from './style';

const STYLE = ThemeManager.defineComponent('CommentsClosed', notice);

export const CommentsClosed = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  if (useSelector(isStoryAwaited)) return null;
  return (
    <View style={[styles.box, style]}>
      <Text style={styles.text}>{`${t('Comments are closed')}.`}</Text>
    </View>
  );
};
