/*
 * Picks the drawing for a site from the platform's logos, and falls back to the site's name as
 * text. The default site can show an alternative mark, chosen by a feature gate and the
 * configuration.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { getState, useSelector } from '../../core';
import {
  ConfigSelectors,
  getCurrentSite,
  PlatformConstants,
  type SitemapEntry,
  useIsFeatureGated,
} from '../../core/config';
import { useStyle, useTheme } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const SMALL_SCREEN = 375;

const STYLE = ThemeManager.defineComponent('app.components.SiteLogo', {
  textAsLogo: { ...Themed.FontStyles.bold, fontSize: Themed.FontSizes.regular },
});

/**
 * The mark of a site in a header; of the current one when none is given.
 * It doesn't follow the selected site by itself: who needs that passes `site`.
 */
export const SiteLogo = ({ site = getCurrentSite(getState()), height }: { site?: SitemapEntry; height?: number }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const isAlternativeOn = useIsFeatureGated('useAltIcon');
  const alternative = useSelector(ConfigSelectors.selectAltBranding)?.logoName;
  const { defaultSiteId, altIcon, siteLogos, headerLogos, siteTags, style } = PlatformConstants.instance;

  // Where keys are equal the later set wins: tags before header logos, and those before site
  // logos.
  const logos = { ...siteLogos, ...headerLogos, ...siteTags };
  const defaultKey = defaultSiteId.toLowerCase();
  // A missing or empty id counts as the default site.
  const siteKey = site?.id?.toLowerCase() || defaultKey;
  const isDefault = siteKey === defaultKey;
  // `??` takes the platform's icon only if no name is configured. A name without a drawing gives
  // undefined, and the next line then uses the site's own mark.
  const Alternative = isDefault && isAlternativeOn ? logos[alternative ?? altIcon] : undefined;
  const Drawing = Alternative ?? logos[siteKey];

  if (!Drawing) {
    // The name replaces the mark of other sites only; the default site then shows nothing.
    return isDefault ? null : (
      <Text style={[styles.textAsLogo, { color: site?.color || colors.appBarHeaderText }]}>{site?.name}</Text>
    );
  }
  // A width of exactly 375 still counts as small. On wider screens the drawing gets no width from
  // here.
  const smallWidth = width <= SMALL_SCREEN ? style.header.smallScreenLogoWidth : undefined;
  return (
    <View role="img" aria-label={site?.name ?? defaultSiteId}>
      <Drawing {...(smallWidth && { width: smallWidth })} {...(height && { height })} />
    </View>
  );
};
