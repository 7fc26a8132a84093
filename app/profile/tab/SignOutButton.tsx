// One button for each of the two sign-in stacks. The configuration's `isAuthOn` chooses.
import { Text, View } from 'react-native';
import { AnalyticsDefinitions, AnalyticsEvents } from '../../analytics';
import { signOut } from '../../auth';
import { useDispatch } from '../../core';
import { AnalyticsActions, useOrvoDispatch, useOrvoSelector } from '../../framework';
import { AuthActions, AuthSelectors } from '../../framework/auth';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, ProfileScreens, profileTestIds, Themed, ThemeManager, useStyle } from '../../ui';
import { OrvoPressable } from '../../ui/orvo/ui';
import { TrackedTouchable } from '../../ui/ui';
import { row } from '../rowStyle';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('SignOutButton', {
  row,
  signOutArrowIcon: { flex: 1, marginRight: 24 },
  boldText: { ...FontStyles.bold, marginHorizontal: 8, fontSize: FontSizes.menu, color: Colors.textDark },
});

const useSignOutButtonStyles = () => useStyle(STYLE);

/**
 * The look that both buttons share. It handles no press itself; the touchable around it does.
 */
const Row = ({ text }: { text: string }) => {
  const styles = useSignOutButtonStyles();
  return (
    <View style={styles.row}>
      <View style={styles.signOutArrowIcon}>
        <Text style={styles.boldText}>{text}</Text>
      </View>
    </View>
  );
};

/**
 * Relies on its parent for the signed-in state and dispatches to the app's own store, whereas
 * `FrameworkSignOutButton` reads and dispatches through the framework's hooks.
 */
export const SignOutButton = ({ isSignedOut }: { isSignedOut: boolean }) => {
  const dispatch = useDispatch();
  const { t } = useTranslation('profile');
  if (isSignedOut) return null;
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.SIGN_OUT_LINK}
      onPress={() => dispatch(signOut())}
      testID={createIdFromPrefix(profileTestIds.SIGN_OUT_PROFILE)}
    >
      <Row text={t('Sign out')} />
    </TrackedTouchable>
  );
};

/**
 * `OrvoPressable` takes a finished analytics action, where `TrackedTouchable` takes only an event
 * name, so the action is built here.
 */
const SignOutButtonAnalytics = {
  signOut: () => AnalyticsActions.logEvent({ eventName: AnalyticsDefinitions.Event.LOGOUT_LINK, parameters: {} }),
};

const SignOutButtonHooks = {
  // A hook, so it has to be called during render; the function it returns is what runs on the
  // press. `void` drops the result of the dispatch, so nothing here waits for the sign-out to
  // finish.
  useSignOut: () => {
    const dispatch = useOrvoDispatch();
    return () => void dispatch(AuthActions.signOut());
  },
};

export const FrameworkSignOutButton = () => {
  const press = SignOutButtonHooks.useSignOut();
  // The same words as in `SignOutButton`, but looked up in the 'auth' texts instead of 'profile',
  // so a changed translation has to be made in both.
  const { t } = useTranslation('auth');
  // The selector runs at each render, since no return comes before it. Once the store has no user,
  // the button removes itself.
  if (!useOrvoSelector(AuthSelectors.user)) return null;
  return (
    <OrvoPressable
      analyticsEvent={SignOutButtonAnalytics.signOut()}
      onPress={press}
      testID={createIdFromPrefix(ProfileScreens.testIds.SIGN_OUT_PROFILE)}
    >
      <Row text={t('Sign out')} />
    </OrvoPressable>
  );
};
