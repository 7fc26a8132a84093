import { showAlert } from '../alert';
import { ask } from '../recorder';
import { isAllowed, setAllowed } from './allowed.web';
import { showSettingsPage } from './settingsPage.web';
import { answerOf, type NotificationPermissionPort } from './types';

// A browser's own question can't be asked again after a no, so the question and the settings are drawn here.

const askReader = () =>
  new Promise<boolean>((answer) =>
    showAlert(`Allow ${__APP__.name} to send you notifications?`, undefined, [
      { text: "Don't allow", style: 'cancel', onPress: () => answer(false) },
      { text: 'Allow', onPress: () => answer(true) },
    ]),
  );

/** An answer set at the recorder stands for the reader's press. */
const question = async () => {
  const { status } = (await ask<{ status?: string }>('notification permission', 'request')) ?? {};
  if (status === 'failure') throw new Error('The system could not ask for the permission');
  return status === 'granted' || (status !== 'denied' && askReader());
};

export const notificationPermission: NotificationPermissionPort = {
  request: async (kinds) => {
    setAllowed(isAllowed() || (await question()));
    return answerOf(isAllowed(), kinds);
  },
  openSettings: async () => showSettingsPage(),
};
