import { Linking } from 'react-native';
import { links } from '../../../platform/links';

/** A link's scheme in lower case, read as browsers read it. */
export const schemeOf = (link: string) => {
  // Browsers skip these characters, wherever they stand in a scheme.
  const text = link.replace(/^[\0- ]+|[\t\n\r]/g, '');
  const isHostWithPort = /^(localhost|[\w-]+(\.[\w-]+)+):\d+([/?#]|$)/i.test(text);
  return isHostWithPort ? undefined : /^([a-z][a-z\d+.-]*):/i.exec(text)?.[1]?.toLowerCase();
};

/** Web pages may ask for any link without a tap. These name no other app: they run a script, or read the device. */
const REFUSED = ['javascript', 'data', 'file', 'blob'];

/** Opens a link outside the app when the system can. Answers whether it did. */
export const openLink = async (link: string | undefined): Promise<boolean> => {
  if (!link || REFUSED.includes(schemeOf(link) ?? '')) return false;
  if (!(await Linking.canOpenURL(link).catch(() => false))) return false;
  return links.openOutside(link).then(
    () => true,
    () => false,
  );
};
