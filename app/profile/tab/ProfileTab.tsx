/*
 * Puts the profile page together: a header for the reader, three sections of rows, a sign-out
 * button and the footer. `Profile` reads the reader's standing from the store once and hands it to
 * the header and to the first two section hooks, so these agree with each other. The support
 * section does not depend on the reader.
 */
import { ScrollView } from 'react-native';
import { getUser, useSubscribed, useSuspended } from '../../auth';
import { useSelector } from '../../core';
import { getStrings } from '../../core/config';
import { OrvoConfigSelectors } from '../../framework';
import { RouteActions } from '../../navigation';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { Space, TabContainer } from '../../ui/ui';
import { SignUpCallToAction } from './callsToAction';
import { IabButton } from './IabButton';
import { ProfileSection } from './ProfileSection';
import { useGetPersonalisedSettings, useGetProfileSettings } from './readerSections';
import { SignedInHeader } from './SignedInHeader';
import { FrameworkSignOutButton, SignOutButton } from './SignOutButton';
import { useGetSupportSettings } from './supportSection';

const STYLE = ThemeManager.defineComponent('ProfilePage', {
  page: { backgroundColor: Themed.Colors.backgroundDefault },
});

interface UserInfoProps {
  email?: string;
  isSubscribed: boolean;
  isSuspended: boolean;
}

/**
 * Only `undefined` counts as signed out, the same test that sets `isSignedIn` in `Profile`. The
 * two must change together.
 */
const UserInfo = ({ email, isSubscribed, isSuspended }: UserInfoProps) =>
  email === undefined ? (
    <SignUpCallToAction feature={RouteActions.Profile()} />
  ) : (
    <SignedInHeader subscribed={isSubscribed} suspended={isSuspended} username={email} />
  );

const Profile = () => {
  const email = useSelector((state) => getUser(state)?.email);
  // Hooks are called inside this literal and inside the props below. That works because they run
  // unconditionally and in the same order at each render; none may move behind a condition.
  const reader = { isSignedIn: email !== undefined, isSubscribed: useSubscribed(), isSuspended: useSuspended() };
  // Picks which sign-out button is mounted. The framework one looks up its own user, while the
  // other has to be told.
  const isAuthOn = useSelector(OrvoConfigSelectors.isAuthOn);
  return (
    <ScrollView contentContainerStyle={rowColumn} style={useStyle(STYLE).page}>
      <UserInfo email={email} isSubscribed={reader.isSubscribed} isSuspended={reader.isSuspended} />
      <ProfileSection profileSection={useGetProfileSettings(reader)} />
      <ProfileSection profileSection={useGetPersonalisedSettings(reader)} />
      <ProfileSection profileSection={useGetSupportSettings()} />
      <Space height={45} />
      {isAuthOn ? <FrameworkSignOutButton /> : <SignOutButton isSignedOut={!reader.isSignedIn} />}
      <IabButton />
    </ScrollView>
  );
};

export const ProfileTab = () => (
  <TabContainer>
    <Profile />
  </TabContainer>
);

// A function, so the strings are read when it is called and not while the module loads. The title
// is a list of pieces joined without a separator, so any space has to be in the pieces.
ProfileTab.navigationOptions = () => ({ title: getStrings().profileTitle.join('') });
