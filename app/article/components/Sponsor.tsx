/*
 * Shows a sponsor's logo as a link that carries the sponsor's name for screen readers. A press
 * goes to the caller's handler if there is one, otherwise to the sponsor's site in the web browser
 * route.
 */
import { View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { navigateTo, RouteActions } from '../../navigation';
import { ThemeManager, useStyle } from '../../ui';
import { ImageComponent, TrackedTouchable } from '../../ui/ui';

const LOGO_HEIGHT = 14;

const STYLE = ThemeManager.defineComponent('ArticleComponents.Sponsor', {
  container: { flex: 0.5, alignItems: 'flex-start' },
});

interface SponsorProps {
  name?: string;
  sponsorUrl?: string;
  imageUrl?: string;
  /**
   * Replaces the opening of the site rather than adding to it: a caller that passes this has to
   * navigate itself.
   */
  onPress?: () => void;
}

export const Sponsor = ({ name, sponsorUrl, imageUrl, onPress }: SponsorProps) => {
  const styles = useStyle(STYLE);
  // Without an address the press does nothing.
  const openSite = () => {
    if (sponsorUrl) navigateTo(RouteActions.WebBrowser(sponsorUrl));
  };
  return (
    <View style={styles.container}>
      <TrackedTouchable
        accessibilityLabel={name}
        accessibilityRole="link"
        analyticsName={AnalyticsEvents.ARTICLE_SPONSOR_LINK}
        hitSlop={12}
        onPress={onPress ?? openSite}
      >
        {imageUrl ? <ImageComponent height={LOGO_HEIGHT} resizeMode="contain" source={imageUrl} /> : null}
      </TrackedTouchable>
    </View>
  );
};
