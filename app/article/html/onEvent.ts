import { Linking } from 'react-native';
import { redactError } from '../../core';
import { deepLink } from '../../navigation/links';
import { A } from './elements/Link';
import type { HtmlEventHandler } from './HtmlDocument';

/** The `eventHandler` of a text with links: a mail address goes to the system, any other opens within the app. */
export const onEvent: HtmlEventHandler = (event, value) => {
  if (event !== A.Events.LinkPress) return;
  const address = String(value);
  if (!address.startsWith('mailto:')) void deepLink(address);
  else Linking.openURL(address).catch((error) => console.warn('A link could not be opened', redactError(error)));
};
