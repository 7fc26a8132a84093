/*
 * Credits an article's source with a logo, with a plain name when there is no picture, or with
 * nothing when both are missing. The logo also looks up the site behind its link, but only to
 * report a breadcrumb with the press. The link is not opened here: what a press does is up to the
 * caller's `onPress`.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useSelector } from '../../core';
import { getSiteById } from '../../core/config';
import { getSiteByDeepLink } from '../../navigation/links';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ImageComponent, TrackedTouchable } from '../../ui/ui';

const LOGO_HEIGHT = 20;

const STYLE = ThemeManager.defineComponent('ArticleComponents.Accreditation', {
  container: { flex: 0.5, alignItems: 'flex-start' },
  text: { ...Themed.FontStyles.regular, fontSize: 11, lineHeight: 16, color: Themed.Colors.textDark },
});

interface LogoProps {
  imageUrl: string;
  height: number;
  name?: string;
  /** Where the logo leads. */
  accreditationUrl?: string;
  /**
   * Without it a screen reader is told of an image, not a link.
   */
  onPress?: () => void;
}

export const AccreditationLogo = ({ imageUrl, height, name, accreditationUrl, onPress }: LogoProps) => {
  const styles = useStyle(STYLE);
  const site = useSelector(() => (accreditationUrl ? getSiteByDeepLink(accreditationUrl) : undefined));
  // Hooks can't be skipped, so with no site the lookup still runs, with ''. Otherwise the site's
  // first child is looked up, and its url becomes the breadcrumb, or '' if there is none.
  const category = useSelector((state) => getSiteById(state, site?.children[0] ?? ''));
  return (
    <View style={styles.container}>
      <TrackedTouchable
        accessibilityLabel={name}
        accessibilityRole={onPress ? 'link' : 'image'}
        accessible={Boolean(name)}
        analyticsName={AnalyticsEvents.CATEGORY_LINK}
        analyticsParams={{ [AnalyticsParams.BREADCRUMB]: category?.url ?? '' }}
        hitSlop={12}
        onPress={onPress}
      >
        <ImageComponent height={height} source={imageUrl} />
      </TrackedTouchable>
    </View>
  );
};

/**
 * The picture is optional here but required by the logo; the check in `Accreditation` bridges the
 * two.
 */
interface AccreditationProps extends Pick<LogoProps, 'accreditationUrl' | 'name' | 'onPress'> {
  imageUrl?: string;
}

/** Whoever wrote the article outside the house: their logo, or else their name. */
export const Accreditation = ({ name, imageUrl, accreditationUrl, onPress }: AccreditationProps) => {
  const styles = useStyle(STYLE);
  if (!imageUrl) return name ? <Text style={styles.text}>{name}</Text> : null;
  return (
    <AccreditationLogo
      accreditationUrl={accreditationUrl}
      height={LOGO_HEIGHT}
      imageUrl={imageUrl}
      name={name}
      onPress={onPress}
    />
  );
};
