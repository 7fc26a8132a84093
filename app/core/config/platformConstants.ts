import type { ComponentType } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import type { GlyphName, OrvoTheme } from '../../ui';
import type { SitemapEntry } from './types';

/** A vector drawing; a given width or height takes the place of its own. */
export type Drawing = ComponentType<{ width?: number; height?: number; color?: string; style?: ViewStyle }>;
export type Drawings = Record<string, Drawing>;

export interface HeaderStyle {
  headerStyle: ViewStyle;
  headerButtonStyle: ViewStyle;
  headerTintColor: string;
  headerIconColor: string;
  headerTitleAlign: 'center' | 'left';
  headerTitleStyle: TextStyle;
  smallScreenLogoWidth?: number;
}

export interface PlatformConstantsRecord {
  /** Written with a capital; the site's id is this in lower case. */
  defaultSiteId: string;
  name: string;
  brandName: string;
  /** Under this name the product's style theme is registered. */
  theme: string;
  orvoTheme: { light: OrvoTheme; dark: OrvoTheme };
  /** The web site, scheme and host, without a closing slash. */
  siteBaseUrl: string;
  /** Recognise the address of an article on the web site. */
  articleMatchers: RegExp[];
  appsFlyeriOSAppId: string;
  altIcon: string;
  headerLogos: Drawings;
  siteLogos: Drawings;
  thirdLevelNavLogos?: Drawings;
  siteTags?: Drawings;
  images: Drawings;
  featureIconMap: Drawings;
  featureAnalyticsNamesMap: Record<string, string>;
  marketsAnalyticsName: string;
  marketsAnalyticsParams: Record<string, string>;
  bottomTabNav: Record<'home' | 'discover' | 'search' | 'bookmarks' | 'profile' | 'epublications', { icon: GlyphName }>;
  style: {
    header: HeaderStyle;
    /** The standard header in a site's own colours. */
    headerForSite: (site?: Pick<SitemapEntry, 'color' | 'backgroundColor'> | null) => HeaderStyle;
    bottomNavigationBar: { backgroundColor: string; activeTintColor: string; inactiveTintColor: string };
    snackbar: {
      bar: { textColor: string; backgroundColor: string };
      button: { textColor: string };
      paidBackground: string;
      successBackground: string;
    };
    /** Styles of article texts by HTML tag. */
    html: Record<string, TextStyle & ViewStyle>;
    article: { footer: { color: string }; viewSelector?: { backgroundColor: string } };
    comment: { color: string };
  };
}

/** What the product is called and looks like. Installed once, by the second file of the start. */
class PlatformConstantsManager {
  instance = {} as PlatformConstantsRecord;
}

export const PlatformConstants = new PlatformConstantsManager();
