/*
 * Shows a signed-in reader their email address, mobile number and username as pressable rows, or a
 * sign-up call to action when the store holds no user. The screen reads the user and passes it
 * down, so the rows can rely on it being there, while mobile number and username come from the
 * profile state. A press only dispatches an action that opens a dialog; no value is edited here.
 * Subscription details are requested separately, as soon as a uid is known.
 */
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { device } from '../../../platform/device';
import { AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import {
  type AuthUser,
  DialogStates,
  getUser,
  isSubscribed,
  openChangeEmailDialog,
  openChangeUsernameDialog,
  PostAuthTarget,
  showAuth,
} from '../../auth';
import { useDispatch, useSelector } from '../../core';
import { useIsFeatureGated } from '../../core/config';
import { useTranslation } from '../../i18n';
import { RouteActions } from '../../navigation';
import { requestSubscriptionDetailsAction } from '../actions';
import { getProfile, getUsername } from '../selectors';
import { SignUpCallToAction } from '../tab/callsToAction';
import { CancelSubscriptionButton } from './CancelSubscriptionButton';
import { DeleteProfileButton } from './DeleteProfileButton';
import { ProfileDetailItem } from './ProfileDetailItem';
import { useDetailsStyle } from './style';

/**
 * Stands in for the username dialog when the reader has no subscription, with the username change
 * passed along as the target.
 */
const offerSubscription = () => showAuth({ mode: DialogStates.Subscribe, target: PostAuthTarget.CHANGE_USERNAME });

const Details = ({ user }: { user: AuthUser }) => {
  const styles = useDetailsStyle();
  const { t } = useTranslation('profile');
  const dispatch = useDispatch();
  const mobileNumber = useSelector((state) => getProfile(state).mobileNumber);
  const username = useSelector(getUsername);
  const subscribed = isSubscribed(user);
  // Read on its own line because a hook must run on every render; inside the condition below it
  // would be skipped on iOS.
  const isOnForAndroid = useIsFeatureGated('showDeleteProfileButtonAndroid');
  // iOS offers deletion whatever the gate says. Elsewhere the gate and Google Play services must
  // both be on, so with the gate on and googlePlayServices false the whole block is left out, the
  // cancel button included.
  const offersDeletion = device.os === 'ios' || (isOnForAndroid && __APP__.googlePlayServices);
  // An unverified address opens the verification dialog in place of the change dialog, and sign-in
  // by another provider than a password disables that row. For the mobile row, pending means that
  // no number is stored.
  return (
    <>
      <ProfileDetailItem
        analyticsName={AnalyticsEvents.PROFILE_DETAILS_CHANGE_EMAIL}
        data={user.email}
        disabled={user.signInProvider !== 'password'}
        isPendingVerification={!user.emailVerified}
        label={t('Email')}
        onPress={() => dispatch(user.emailVerified ? openChangeEmailDialog() : RouteActions.VerifyEmailLandingDialog())}
      />
      <ProfileDetailItem
        analyticsName={AnalyticsEvents.PROFILE_DETAILS_CHANGE_MOBILE}
        data={mobileNumber}
        isPendingVerification={!mobileNumber}
        label={t('Mobile number')}
        onPress={() => dispatch(RouteActions.EnterMobileNumberDialog())}
      />
      <ProfileDetailItem
        analyticsName={AnalyticsEvents.PROFILE_DETAILS_CHANGE_USERNAME}
        blocked={!subscribed}
        data={username}
        label={t('Username')}
        onPress={() => dispatch(subscribed ? openChangeUsernameDialog() : offerSubscription())}
      />
      {offersDeletion ? (
        <View style={styles.deletion}>
          <DeleteProfileButton />
          {subscribed ? <CancelSubscriptionButton /> : null}
        </View>
      ) : null}
    </>
  );
};

export const MyProfileDetailsScreen = () => {
  const styles = useDetailsStyle();
  const dispatch = useDispatch();
  const user = useSelector(getUser);
  const uid = user?.uid;

  // How a subscriber pays decides how their profile can be deleted.
  useEffect(() => {
    // Depends on the uid and not on the user object, so a refreshed object for the same reader
    // sends no second request, while a switch to another reader does. Without a user nothing is
    // requested.
    if (uid) dispatch(requestSubscriptionDetailsAction());
  }, [dispatch, uid]);

  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.page}>
      {user ? <Details user={user} /> : <SignUpCallToAction feature={PostAuthTarget.MY_PROFILE_DETAILS} />}
    </ScrollView>
  );
};

MyProfileDetailsScreen.navigationOptions = { analyticsName: AnalyticsScreens.PROFILE_DETAILS };
