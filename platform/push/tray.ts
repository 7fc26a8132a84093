/*
 * Shows push messages as the system's notifications and reports presses on them. The whole message
 * travels in the notification's data, from which a press gives it back.
 */
import * as Notifications from 'expo-notifications';
import type { Tray } from './types';

let presses: { remove: () => void } | undefined;

export const tray: Tray = {
  show: (pushed, { replaces }) => {
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: false,
      }),
    });
    // A notification with a known identifier replaces the one shown under it; without one the
    // library makes a new identifier, and both stay.
    Notifications.scheduleNotificationAsync({
      identifier: replaces ? 'push' : undefined,
      content: { title: pushed.title, body: pushed.message, data: { ...pushed } },
      trigger: null,
    }).catch((error) => console.warn('A notification could not be shown', String(error)));
  },
  onPress: (listener) => {
    const pressed = (response: Notifications.NotificationResponse | null) => {
      if (!response) return;
      // Forgotten once handled, or the next call of onPress would report the same press again.
      Notifications.clearLastNotificationResponse();
      listener(response.notification.request.content.data ?? {});
    };
    pressed(Notifications.getLastNotificationResponse());
    // The earlier subscription ends first, so that one press isn't told twice.
    presses?.remove();
    presses = Notifications.addNotificationResponseReceivedListener(pressed);
  },
};
