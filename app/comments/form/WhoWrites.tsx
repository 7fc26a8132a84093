/*
 * Draws the lines above the comment field: whom a reply goes to, the name it will carry, and a
 * link to change that name. With piet as the `target`, a focused field and the username anna, the
 * English words read "Reply to piet as anna."; without a target they read "Post as anna."
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Icons, useTheme } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import type { ReplyInfo } from '../types';
import { keepsFocus } from './focus';
import { useFormStyle } from './style';

interface WhoWritesProps {
  target: ReplyInfo | null;
  username: string;
  isFocused: boolean;
  cancelReply: () => void;
  navigateToMyComments: () => void;
}

/** Above the field: who is answered, and under which name. */
export const WhoWrites = ({ target, username, isFocused, cancelReply, navigateToMyComments }: WhoWritesProps) => {
  const styles = useFormStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  // The hooks stand above this return, since React needs the same hooks in the same order at each
  // draw.
  if (!target && !isFocused) return null;
  const named = (words: string, name: string) => (
    <Text>
      {words} <Text style={styles.name}>{name}</Text>
    </Text>
  );
  // `keepsFocus` covers the whole box: if a mouse press took the focus in a browser, `isFocused`
  // could fall and the link would be gone before its press arrived.
  return (
    <View {...keepsFocus} style={styles.about}>
      {target ? (
        <Touchable accessibilityLabel={t('CANCEL')} accessibilityRole="button" hitSlop={12} onPress={cancelReply}>
          <Icon color={colors.textDark} name={Icons.close_circle_outline} size={20} />
        </Touchable>
      ) : null}
      <View style={styles.lines}>
        <Text numberOfLines={2} style={styles.line}>
          {target ? named(t('Reply to'), target.author) : null}
          {isFocused ? <Text>{named(target ? ` ${t('as')}` : t('Post as'), username)}.</Text> : null}
        </Text>
        {isFocused ? (
          <Touchable accessibilityRole="link" hitSlop={{ top: 20, bottom: 8 }} onPress={navigateToMyComments}>
            <Text style={styles.line}>
              <Text style={styles.link}>{t('Update your username')}</Text>?
            </Text>
          </Touchable>
        ) : null}
      </View>
    </View>
  );
};
