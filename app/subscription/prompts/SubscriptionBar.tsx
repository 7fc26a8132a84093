/*
 * Puts a sign-in link and a subscribe button into the header of the main site. The current site,
 * the reader's sign-in and subscription state and the window width decide what appears. Signed-in
 * readers without a subscription get the button alone.
 */
import { useWindowDimensions, View } from 'react-native';
import { useSubscribed, useSuspended, useUserId } from '../../auth';
import { SignInLink, SubscribeButton } from '../../auth/ui';
import { useSelector } from '../../core';
import { getCurrentSite, PlatformConstants } from '../../core/config';
import { isMainSite } from '../../streams/site';
import { componentsTestIds, createIdFromPrefix, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('HomeTabHeader.SubscriptionBar', {
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, marginRight: -4 },
  signIn: { ...FontStyles.bold, fontSize: FontSizes.medium, color: Colors.appBarHeaderText },
  subscribe: { ...FontStyles.bold, fontSize: FontSizes.medium, color: Colors.appBarSubscribeText },
});

/** Below this width the button gives up its air, or the bar would run into the logo beside the weather. */
const NARROW = 380;

/** In the main site's header, for all who have no subscription. */
export const SubscriptionBar = () => {
  const styles = useStyle(STYLE);
  const siteId = useSelector((state) => getCurrentSite(state)?.id);
  const isSignedIn = useUserId() !== undefined;
  const isSubscribed = useSubscribed();
  const isSuspended = useSuspended();
  // The width is followed live, so turning the device can switch the padding. At 379 the button is
  // narrow, at 380 it isn't.
  const isNarrow = useWindowDimensions().width < NARROW;
  // The narrow variant copies this shared style and sets the padding after the spread, so that
  // zero wins and the shared object stays as it is.
  const { headerButtonStyle } = PlatformConstants.instance.style.header;
  // Must stay below the hooks, which have to run on each render. Suspended readers see nothing
  // either, and neither does anyone while the current site is unknown.
  if (!siteId || !isMainSite(siteId) || isSubscribed || isSuspended) return null;
  return (
    <View style={styles.row}>
      {isSignedIn ? null : (
        <SignInLink
          customStyle={styles.signIn}
          maxFontSizeMultiplier={1}
          testID={createIdFromPrefix(componentsTestIds.LANDING_SIGN_IN_BUTTON)}
        />
      )}
      <SubscribeButton
        buttonStyle={isNarrow ? { ...headerButtonStyle, paddingHorizontal: 0 } : headerButtonStyle}
        testID={createIdFromPrefix(componentsTestIds.LANDING_SUB_BUTTON)}
        textStyle={styles.subscribe}
      />
    </View>
  );
};
