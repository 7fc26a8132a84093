import { useEffect } from 'react';
import { pushwoosh } from '../../../platform/push';
import { hasNotificationPermission } from '../../analytics';
import { getUser, useSubscribed } from '../../auth';
import { configTestOverrides, useIsFeatureGated } from '../config';
import { selectAdvertisingId } from '../deviceInfo/slice';
import { useSelector } from '../hooks';

/** Switches advertising off in a test build, and keeps the push service told who the reader is. */
export const useAppStartup = () => {
  const user = useSelector(getUser);
  const isPermitted = useSelector(hasNotificationPermission);
  const advertisingId = useSelector(selectAdvertisingId);
  const isSubscribed = useSubscribed();
  const isGated = useIsFeatureGated('hasPushwooshAnalytics');
  const isBeta = __APP__.env === 'beta';

  useEffect(() => configTestOverrides().toggleAdsEnabled(), []);

  useEffect(() => {
    if (!isPermitted || !(isBeta || isGated)) return;
    const deviceId = user ? user.uid : advertisingId;
    pushwoosh
      .setUserId(deviceId)
      .then(() => pushwoosh.setTags({ isSubscribed, deviceId }))
      // Without push the reader misses nothing here; the next change tries again.
      .catch(() => {});
  }, [advertisingId, isPermitted, isBeta, isSubscribed, user, isGated]);
};
