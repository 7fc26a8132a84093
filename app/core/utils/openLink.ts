import { Linking } from 'react-native';

/** Opens a link outside the app when the system can. Answers whether it did. */
export const openLink = async (link: string | undefined): Promise<boolean> => {
  if (!link || !(await Linking.canOpenURL(link).catch(() => false))) return false;
  return Linking.openURL(link).then(
    () => true,
    () => false,
  );
};
