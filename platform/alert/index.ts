import { Alert } from 'react-native';
import { type ShowAlert, wayOut } from './types';

export const showAlert: ShowAlert = (title, message, buttons) =>
  Alert.alert(title, message, buttons, { cancelable: true, onDismiss: wayOut(buttons)?.onPress });

/** Leaves the alert in front, and answers whether there was one. A phone's system does that by itself. */
export const dismissAlert = (): boolean => false;

export type { AlertButton } from './types';
