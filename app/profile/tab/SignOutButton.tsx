// One button for each of the two sign-in stacks. The configuration's `isAuthOn` chooses.
import { Text } from 'react-native';
import { AnalyticsDefinitions, AnalyticsEvents } from '../../analytics';
import { signOut } from '../../auth';
import { useDispatch } from '../../core';
import { AnalyticsActions, useOrvoDispatch, useOrvoSelector } from '../../framework';
import { AuthActions, AuthSelectors } from '../../framework/auth';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, ProfileScreens, profileTestIds, Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { row } from '../rowStyle';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('SignOutButton', {
  row,
  boldText: { ...FontStyles.bold, marginHorizontal: 8, fontSize: FontSizes.menu, color: Colors.textDark },
});

const Row = ({ children, ...rest }: TrackedTouchableProps) => {
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchable {...rest} style={styles.row}>
      <Text style={styles.boldText}>{children}</Text>
    </TrackedTouchable>
  );
};

export const SignOutButton = ({ isSignedOut }: { isSignedOut: boolean }) => {
  const dispatch = useDispatch();
  const { t } = useTranslation('profile');
  if (isSignedOut) return null;
  return (
    <Row
      analyticsName={AnalyticsEvents.SIGN_OUT_LINK}
      onPress={() => dispatch(signOut())}
      testID={createIdFromPrefix(profileTestIds.SIGN_OUT_PROFILE)}
    >
      {t('Sign out')}
    </Row>
  );
};

export const FrameworkSignOutButton = () => {
  const dispatch = useOrvoDispatch();
  const { t } = useTranslation('auth');
  if (!useOrvoSelector(AuthSelectors.user)) return null;
  const press = () => {
    dispatch(AnalyticsActions.logEvent({ eventName: AnalyticsDefinitions.Event.LOGOUT_LINK, parameters: {} }));
    dispatch(AuthActions.signOut());
  };
  return (
    <Row activeOpacity={0.5} onPress={press} testID={createIdFromPrefix(ProfileScreens.testIds.SIGN_OUT_PROFILE)}>
      {t('Sign out')}
    </Row>
  );
};
