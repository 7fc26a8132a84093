import { Linking } from 'react-native';
import type { LinksPort } from './types';

export const links: LinksPort = {
  launchLink: () => Linking.getInitialURL(),
  onLink: (listener) => {
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
};
