/*
 * Handles presses on an article's sponsor and accreditation logos, its keywords and the links in
 * its web page. For a logo the loaded article's address counts before the card's, and without
 * either a warning is logged and nothing opens.
 */
import { Duration, showSnackbar, useDispatch } from '../../core';
import { configGet } from '../../core/config';
import type { ArticleModel, ArticleSummary } from '../../framework';
import { translate } from '../../i18n';
import { isWebLink, RouteActions } from '../../navigation';
import { deepLink } from '../../navigation/links';
import { ArticleDebug } from '../debug';

const urlDebug = (address: string, label: string) => {
  // With the debug switch off nothing is logged or shown. With it on, an empty address is reported
  // too, as "No Sponsor URL" for example.
  if (!ArticleDebug.showAccreditationLinks) return;
  const text = address ? `${label}: ${address}` : `No ${label}`;
  console.log(text);
  showSnackbar({
    text,
    duration: Duration.LENGTH_INDEFINITE,
    action: { text: translate('article~DISMISS'), textColor: 'red' },
  });
};

const noAddress = (logo: string) => console.warn(`The ${logo} Logo you just pressed has no associated url`);

/** Where the logos, keywords and web links of an article lead. */
export const useArticlePresses = (articleSummary: ArticleSummary, article?: ArticleModel) => {
  const dispatch = useDispatch();
  // Typed as an article so that the sponsor and accreditation fields can be read from the card.
  const summary: ArticleModel = articleSummary;
  return {
    onSponsorPress: () => {
      const address = article?.articleSponsor?.sponsorUrl || summary.articleSponsor?.sponsorUrl || '';
      if (!address) noAddress('Sponsor');
      urlDebug(address, 'Sponsor URL');
      // A sponsor address has to be a web link to open, whereas any accreditation address that
      // isn't empty goes to deepLink.
      if (address && isWebLink(address)) dispatch(RouteActions.WebBrowser(address));
    },
    onAccreditationPress: () => {
      const address = article?.accreditationExternalUrl || summary.accreditationExternalUrl || '';
      if (!address) noAddress('Accreditation');
      urlDebug(address, 'Accreditation URL');
      if (address) void deepLink(address);
    },
    onKeywordPress: (group: string, keyword: string) => {
      dispatch(RouteActions.Keyword({ group, keyword }));
    },
    /** Answers whether the web page may follow the link itself. */
    onWebLinkPress: ({ url }: { url: string }) => {
      // A listed newsletter address opens the app's own screen, and the false below keeps the page
      // where it is. With no list configured the answer is true for every link.
      if (!configGet().deeplink?.navigateLinkToRoute?.newsletters?.includes(url)) return true;
      dispatch(RouteActions.Newsletter());
      return false;
    },
  };
};
