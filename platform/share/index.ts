import { Platform, Share } from 'react-native';

/** Opens the system's share sheet. */
export const openShareSheet = async (address: string, message: string, subject: string): Promise<void> => {
  // Android has no field for an address: it belongs to the message there.
  const content = Platform.OS === 'ios' ? { url: address, message } : { message: `${message} ${address}`.trim() };
  await Share.share({ ...content, title: subject }, { subject, dialogTitle: subject });
};
