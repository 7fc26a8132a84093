import { useEffect } from 'react';
import { AdManager, hasNotificationPermission } from '../../app/analytics';
import { getUser, useSubscribed } from '../../app/auth';
import { configTestOverrides, useIsFeatureGated } from '../../app/core/config';
import { selectAdvertisingId } from '../../app/core/deviceInfo/slice';
import { useSelector } from '../../app/core/hooks';
import { pushwoosh } from '../../platform/push';

/** Switches advertising off in a test build, and keeps the push service told who the reader is. */
export const useAppStartup = () => {
  const user = useSelector(getUser);
  const isPermitted = useSelector(hasNotificationPermission);
  const advertisingId = useSelector(selectAdvertisingId);
  const isSubscribed = useSubscribed();
  const isGated = useIsFeatureGated('hasPushwooshAnalytics');
  const isBeta = __APP__.env === 'beta';

  useEffect(() => configTestOverrides().toggleAdsEnabled(AdManager), []);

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
