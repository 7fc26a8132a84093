import { useState } from 'react';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Button, TextField } from '../../ui/ui';
import { clearSaveUsernameError, saveUsernameAction, saveUsernameFailed } from '../actions';
import { ErrorText, ProfileDialog } from '../ProfileDialog';
import { getUsername, getUsernameError, getUsernameIsLoading } from '../selectors';
import { useFirstEdit } from '../useFirstEdit';

export const ChangeUsernameDialog = () => {
  const { t } = useTranslation('featureDialogs');
  const dispatch = useDispatch();
  const username = useSelector(getUsername);
  const error = useSelector(getUsernameError);
  const isLoading = useSelector(getUsernameIsLoading);
  const [text, setText] = useState('');
  const noteEdit = useFirstEdit(AnalyticsEvents.UPDATE_USERNAME_INTERACTED);
  const canSave = text !== '' && !error && !isLoading;

  const edit = (typed: string) => {
    noteEdit();
    setText(typed);
    dispatch(clearSaveUsernameError());
  };

  const save = () => {
    const wanted = text.trim();
    if (!canSave || !wanted) return;
    if (wanted === username) dispatch(saveUsernameFailed(t('You are already using this username. Please try again.')));
    else dispatch(saveUsernameAction(wanted));
  };

  return (
    <ProfileDialog closeEvent={AnalyticsEvents.UPDATE_USERNAME_CLOSE} title={t('Update username')}>
      <TextField
        autoCapitalize="none"
        autoCorrect={false}
        error={Boolean(error)}
        onChangeText={edit}
        onSubmitEditing={save}
        placeholder={t('Enter new username')}
        returnKeyType="done"
        value={text}
      />
      <ErrorText text={error} />
      <Button
        analyticsName={AnalyticsEvents.UPDATE_USERNAME_SAVE}
        disabled={!canSave}
        loading={isLoading}
        onPress={save}
      >
        {t('Update')}
      </Button>
    </ProfileDialog>
  );
};
