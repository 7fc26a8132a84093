import { Alert } from 'react-native';
import { isListing, type ShowAlert, wayOut } from './types';

export const showAlert: ShowAlert = (title, message, buttons) => {
  const options = { cancelable: true, onDismiss: wayOut(buttons)?.onPress };
  // Android cuts a title after two lines, and lets only the message scroll.
  if (isListing(title, message)) Alert.alert('', title, buttons, options);
  else Alert.alert(title, message, buttons, options);
};

/** Dismisses the alert in front, and answers whether there was one. A phone's system does that by itself. */
export const dismissAlert = (): boolean => false;

export type { AlertButton } from './types';
