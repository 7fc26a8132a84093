/*
 * Asks the phone's system for the permission through expo-notifications and turns its yes or no,
 * with the kinds asked for, into the port's answer. Only iOS is told the kinds.
 */
import { requestPermissionsAsync } from 'expo-notifications';
import { Linking } from 'react-native';
import { answerOf, type NotificationPermissionPort } from './types';

export const notificationPermission: NotificationPermissionPort = {
  request: async (kinds) => {
    const { granted } = await requestPermissionsAsync({
      ios: {
        allowAlert: kinds.includes('alert'),
        allowBadge: kinds.includes('badge'),
        allowSound: kinds.includes('sound'),
      },
    });
    return answerOf(granted, kinds);
  },
  openSettings: async () => Linking.openSettings(),
};
