/*
 * Draws the form that sets or changes the username, with the current name above the field when
 * there is one. Two kinds of error meet in one local state: those found here before sending, and
 * the stored one, which an effect copies in when no save is running. Typing clears the local
 * state, and saving dispatches the trimmed text, whose outcome comes back through the selectors.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { AnalyticsEvents, useFirstEdit } from '../../analytics';
import { ErrorText, pieces } from '../../auth/verification/ui';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, Icon, TextField } from '../../ui/ui';
import { saveUsernameAction } from '../actions';
import { getUsername, getUsernameError, getUsernameIsLoading } from '../selectors';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('UsernameUpdate', {
  form: { margin: 8, padding: 16, paddingBottom: 24, gap: 16, borderRadius: 2, backgroundColor: Colors.primaryLight },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.listDivider,
  },
  noticeText: { ...FontStyles.regular, flex: 1, fontSize: FontSizes.medium, lineHeight: 20, color: Colors.textDark },
  current: pieces.note,
  username: {
    ...FontStyles.bold,
    fontSize: FontSizes.xlarge,
    lineHeight: 32,
    color: Colors.textDark,
    textAlign: 'center',
  },
});

/** Sets or changes the name that stands over the reader's comments. */
export const UsernameUpdate = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const username = useSelector(getUsername);
  const storedError = useSelector(getUsernameError);
  const isLoading = useSelector(getUsernameIsLoading);
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  // The text under the field is this copy and not the stored error, so that local checks can write
  // to it and typing can empty it without a dispatch.
  const [error, setError] = useState('');
  // False for an untouched form, so its button can be pressed and the press explains that a name
  // is needed. Typing "a" and erasing it makes this true and disables the button.
  const [isEmptied, setIsEmptied] = useState(false);
  const noteEdit = useFirstEdit(AnalyticsEvents.PROFILE_DETAILS_INTERACTED);

  // Waits for the end of a save, not for another error text: two failures may have the same one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a name that arrives from elsewhere is also a reason to reset the form.
  useEffect(() => {
    // While a save runs nothing is copied. The effect runs again when isLoading turns false, and
    // also on mount, where it shows an error that is already in the store.
    if (isLoading) return;
    setError(storedError);
    setIsEmptied(false);
  }, [isLoading, storedError, username]);

  const edit = (typed: string) => {
    noteEdit();
    setText(typed);
    setIsEmptied(typed.trim() === '');
    // The stored error stays as it is. It doesn't return to the screen until the loading state,
    // the stored error or the username changes and runs the effect again.
    setError('');
  };

  const save = () => {
    // Both checks answer on the spot: they set the local error, dispatch nothing and leave the
    // field focused for another try.
    if (text === '') return setError(t('Please enter a username'));
    if (text === username) return setError(t('Please enter a different username'));
    // Reached once the checks have passed; giving up the focus closes the keyboard while the save
    // runs.
    field.current?.blur();
    dispatch(saveUsernameAction(text.trim()));
  };

  return (
    <View style={styles.form}>
      <View style={styles.notice}>
        <Icon color={colors.textDark} name="icon_comment" size={37} />
        <Text style={styles.noticeText}>
          {t('In order to post comments you need a username which will be displayed on your posted comments.')}
        </Text>
      </View>
      {username ? (
        <View>
          <Text style={styles.current}>{t('Your current username is:')}</Text>
          <Text style={styles.username}>{username}</Text>
        </View>
      ) : null}
      <View>
        <TextField
          autoCapitalize="none"
          autoCorrect={false}
          error={Boolean(error)}
          onChangeText={edit}
          onSubmitEditing={save}
          placeholder={username ? t('Enter a new username (optional)') : t('Enter your username to comment')}
          ref={field}
          value={text}
        />
        <ErrorText text={error} />
      </View>
      <Button
        analyticsName={AnalyticsEvents.PROFILE_DETAILS_SAVED}
        disabled={isEmptied}
        loading={isLoading}
        onPress={save}
      >
        {username ? t('Update username') : t('Save username')}
      </Button>
    </View>
  );
};
