/*
 * Turns an article's HTML into components and decides where its links lead. ArticleBody gives
 * NativeHtml the plugins, the replaced elements and the article as a variable, which the root
 * reads for its banners. NativeHtml reads its HTML once, so the text itself serves as the key and
 * a changed text mounts a new one. A pressed link comes back as an event to openLink, which picks
 * the system or the app.
 */
import { useMemo } from 'react';
import { Linking } from 'react-native';
import { device } from '../../../platform/device';
import { redactError } from '../../core';
import { fitsPattern, useConfig } from '../../core/config';
import type { ArticleModel } from '../../framework';
import { deepLink } from '../../navigation/links';
import { AdInjectingRoot } from './adRoot';
import { A } from './elements/Link';
import type { HtmlEventHandler } from './HtmlDocument';
import { NativeHtml } from './NativeHtml';
import {
  BlockQuotePlugin,
  BrightcovePlugin,
  CustomLegacyPlugin,
  CustomPlugin,
  ImagesPlugin,
  InfoBlockPlugin,
  InfoGraphPlugin,
  NewsletterArticleWidgetPlugin,
  OovvuuPlugin,
  TwitterPlugin,
} from './plugins';
import { WebElement } from './web/WebElement';

/**
 * One set of plugins serves all article texts. They are applied in this order, so one that puts
 * its resolve before the one it finds is asked ahead of those listed earlier.
 */
const plugins = [
  new TwitterPlugin(),
  new InfoGraphPlugin(),
  new InfoBlockPlugin(),
  new OovvuuPlugin(),
  new BrightcovePlugin(),
  new ImagesPlugin(),
  new BlockQuotePlugin(),
  new CustomPlugin(),
  new CustomLegacyPlugin(),
  new NewsletterArticleWidgetPlugin(),
];

const elements = { Root: AdInjectingRoot, Table: WebElement, Audio: WebElement };

const openWithSystem = async (address: string) => {
  try {
    // An address that no installed app can open is dropped silently.
    if (await Linking.canOpenURL(address)) await Linking.openURL(address);
  } catch (error) {
    console.warn('A link could not be opened', redactError(error));
  }
};

/** Documents open in the phone's own viewer where there is one, everything else within the app. */
const openLink =
  (documents: string): HtmlEventHandler =>
  (event, value) => {
    if (event !== A.Events.LinkPress) return;
    const address = String(value);
    // The check for http keeps other schemes out, even if the pattern fits:
    // javascript:alert(".pdf") goes to deepLink.
    const isDocument = device.os === 'android' && /^https?:/i.test(address) && fitsPattern(address, documents);
    if (address.startsWith('mailto:') || isDocument) void openWithSystem(address);
    else void deepLink(address);
  };

interface ArticleBodyProps {
  article?: ArticleModel;
  /** HTML. */
  children?: string;
}

/** An article's text with all that stands in it. */
export const ArticleBody = ({ article, children = '' }: ArticleBodyProps) => {
  const { documentMatchRegex = '(.*).pdf' } = useConfig().articles;
  const eventHandler = useMemo(() => openLink(documentMatchRegex), [documentMatchRegex]);
  return (
    <NativeHtml
      baseUrl={article?.articleUrl}
      elements={elements}
      eventHandler={eventHandler}
      html={children.replaceAll('&nbsp;</div>', '</div>')}
      key={children}
      plugins={plugins}
      vars={{ article: article ?? {} }}
    />
  );
};
