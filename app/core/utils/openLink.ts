import { Linking } from 'react-native';
import { links } from '../../../platform/links';

/** Opens a link outside the app when the system can. Answers whether it did. */
export const openLink = async (link: string | undefined): Promise<boolean> => {
  if (!link || !(await Linking.canOpenURL(link).catch(() => false))) return false;
  return links.openOutside(link).then(
    () => true,
    () => false,
  );
};
