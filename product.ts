// Second of all: what the product is called and looks like, and its built-in configuration. The store and the
// screens read both while they load.
import { AnalyticsParams } from './app/analytics/names/params';
import { AnalyticsScreens } from './app/analytics/names/screens';
import { FirebaseScreenNames } from './app/analytics/names/titles';
import { HtmlStyle } from './app/article/html/style';
import { ConfigProvider, type HeaderStyle, PlatformConstants, type PlatformConstantsRecord } from './app/core/config';
import { featureIconMap, images } from './app/streams/discover/drawings';
import { featureAnalyticsNamesMap } from './app/streams/discover/featureEvents';
import { FontStyles, Icons, ZentoraOrvoTheme, ZentoraTheme } from './app/ui';
import { headerLogos, siteLogos } from './app/ui/logos';
import { deployment } from './deployments';
import { builtInConfig } from './start/targetConfig';

const { colors } = ZentoraTheme;
/**
 * A missing name becomes an empty text, so that `toLowerCase` below has something to work on. The
 * theme is this name in small letters: "Abc" gives "abc".
 */
const name = __APP__.name ?? '';
const { site } = deployment.addresses;

/**
 * The base that `headerForSite` builds on. Android draws a header's shadow from `elevation`, iOS
 * from `shadowOpacity`, so both are zero.
 */
const header: HeaderStyle = {
  headerStyle: { backgroundColor: colors.primaryLight, elevation: 0, shadowOpacity: 0, borderBottomWidth: 0 },
  headerButtonStyle: { backgroundColor: colors.accent, paddingHorizontal: 12, width: '100%' },
  headerTintColor: colors.primaryDark,
  headerIconColor: colors.primaryDark,
  headerTitleAlign: 'center',
  headerTitleStyle: { ...FontStyles.bold },
};

/**
 * A missing row, or one with only one of the colors, falls back to the product's own for the rest.
 * `headerStyle` is spread again because the outer spread is shallow: without it the new object
 * would hold the background alone, and the shadow and border would return.
 */
const headerForSite: PlatformConstantsRecord['style']['headerForSite'] = (row) => ({
  ...header,
  headerStyle: { ...header.headerStyle, backgroundColor: row?.backgroundColor ?? colors.primaryLight },
  headerTintColor: row?.color ?? colors.primaryDark,
  headerIconColor: row?.color ?? colors.primaryDark,
});

/** The site's domain, any path, and a last segment that ends in a hyphen and eight digits. */
const articleAddress = new RegExp(`(${site.replace(/^.*:\/\/(www\.)?/, '')}.*/.*?-\\d{8})`, 'i');

// Set while this module loads, after all its imports have run, so those can't count on it in their
// own top-level code. The `html` entry copies `HtmlStyle` and its `a` to change the link color
// without touching the shared object.
PlatformConstants.instance = {
  defaultSiteId: 'Zentora',
  name,
  brandName: name,
  theme: name.toLowerCase(),
  orvoTheme: ZentoraOrvoTheme,
  siteBaseUrl: site,
  articleMatchers: [articleAddress],
  appsFlyeriOSAppId: deployment.appStoreId,
  altIcon: 'zentoraAlt',
  headerLogos,
  siteLogos,
  images,
  featureIconMap,
  featureAnalyticsNamesMap,
  marketsAnalyticsName: AnalyticsScreens.MARKETS,
  marketsAnalyticsParams: { [AnalyticsParams.SCREEN_NAME]: FirebaseScreenNames.MARKETS },
  bottomTabNav: {
    home: { icon: Icons.icon_nav_home },
    discover: { icon: Icons.icon_nav_discover },
    search: { icon: Icons.icon_nav_search },
    bookmarks: { icon: Icons.icon_nav_bookmarks },
    profile: { icon: Icons.icon_nav_profile },
    epublications: { icon: Icons.icon_nav_publication },
  },
  style: {
    header,
    headerForSite,
    bottomNavigationBar: {
      backgroundColor: colors.primaryLight,
      activeTintColor: colors.accentSecondary,
      inactiveTintColor: colors.primaryDark,
    },
    snackbar: {
      bar: { textColor: colors.primaryLight, backgroundColor: colors.primaryDark },
      button: { textColor: colors.accent },
      paidBackground: colors.paymentPaidDark,
      successBackground: colors.success,
    },
    html: { ...HtmlStyle, a: { ...HtmlStyle.a, color: colors.link } },
    article: { footer: { color: colors.accentSecondary } },
    comment: { color: colors.textDark },
  },
};

// Also takes effect on import: nobody has to call anything.
ConfigProvider.setConfigDefaultsSource(builtInConfig);
