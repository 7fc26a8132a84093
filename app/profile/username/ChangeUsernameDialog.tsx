/*
 * Shows a modal form in which the reader types a new username and saves it. The typed text lives
 * in the component, while the current name, the error and the loading state come from the store,
 * so a dispatched save reports back through the selectors. An error blocks further saving until
 * the next edit clears it from the store.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents, useFirstEdit } from '../../analytics';
import { DialogPage, ErrorText, useFeatureDialogStyle } from '../../auth/verification/ui';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Button, Heading, OrvoModal, TextField } from '../../ui/ui';
import { clearSaveUsernameError, saveUsernameAction, saveUsernameFailed } from '../actions';
import { getUsername, getUsernameError, getUsernameIsLoading } from '../selectors';

export const ChangeUsernameDialog = () => {
  const { t } = useTranslation('featureDialogs');
  const styles = useFeatureDialogStyle();
  const dispatch = useDispatch();
  const username = useSelector(getUsername);
  const error = useSelector(getUsernameError);
  const isLoading = useSelector(getUsernameIsLoading);
  const [text, setText] = useState('');
  const noteEdit = useFirstEdit(AnalyticsEvents.UPDATE_USERNAME_INTERACTED);
  // The button follows this through its disabled state, and the keyboard's done key through the
  // check in save, so neither can send a second request while one is loading.
  const canSave = text !== '' && !error && !isLoading;

  const edit = (typed: string) => {
    noteEdit();
    setText(typed);
    // Without this a refused name would keep canSave false, and the corrected text could not be
    // sent.
    dispatch(clearSaveUsernameError());
  };

  const save = () => {
    const wanted = text.trim();
    // Text made of spaces passes canSave, as it isn't empty, but trims to nothing and stops here.
    if (!canSave || !wanted) return;
    // Compared after trimming: with the current name "ann", typing " ann " gives the error and
    // dispatches no save.
    if (wanted === username) dispatch(saveUsernameFailed(t('You are already using this username. Please try again.')));
    else dispatch(saveUsernameAction(wanted));
  };

  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.UPDATE_USERNAME_CLOSE}>
      <DialogPage>
        <View role="form" style={styles.modalContentWrapper}>
          <Heading style={styles.contentTitle}>{t('Update username')}</Heading>
          <View style={styles.margin}>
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
          </View>
          <ErrorText text={error} />
          <Button
            analyticsName={AnalyticsEvents.UPDATE_USERNAME_SAVE}
            disabled={!canSave}
            disabledStyle={styles.disabledButtonStyle}
            style={styles.buttonStyle}
            textStyle={styles.buttonTextStyle}
            containerStyle={styles.buttonContainer}
            loading={isLoading}
            onPress={save}
          >
            {t('Update')}
          </Button>
          <View style={styles.footerMargin} />
        </View>
      </DialogPage>
    </OrvoModal>
  );
};
