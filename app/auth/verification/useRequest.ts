import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from '../../core';
import type { Action } from '../../core/types';
import { ProfileError } from '../../framework';
import { useTranslation } from '../../i18n';
import { ProfileActions, ProfileSelectors } from '../../profile';
import { useUserId } from '../reader';

const useError = () => useSelector(ProfileSelectors.selectCurrentVerificationError);

/** The one text that the dialogs for a number have for every failure. */
export const useGetErrorMessage = () => {
  const { t } = useTranslation('profile');
  return useError() ? t('Something has gone wrong, please try again later.') : undefined;
};

/** The PIN's dialog tells two refusals apart. */
export const useGetPinErrorMessage = () => {
  const { t } = useTranslation('profile');
  const general = useGetErrorMessage();
  const code = useError();
  switch (code) {
    case ProfileError.OtpVerificationFailed:
      return t('Please enter the correct OTP or send a new OTP.');
    case ProfileError.PhoneNumberAlreadyInUse:
      return t('This mobile number is already in use. Please enter a different number.');
    default:
      return general;
  }
};

/**
 * One request for a PIN, or for its check, at a time. It is busy until it fails, or until its reader leaves: a success
 * closes the dialog.
 */
export const useRequest = () => {
  const dispatch = useDispatch();
  const error = useError();
  const reader = useUserId();
  const [isBusy, setIsBusy] = useState(false);
  const isSent = useRef(false);

  // Before the first paint, which would show what an earlier dialog left.
  useLayoutEffect(() => void dispatch(ProfileActions.clearCurrentVerificationErrorAction()), [dispatch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: no answer comes any more once the reader has changed.
  useEffect(() => {
    isSent.current = false;
    setIsBusy(false);
  }, [reader]);
  useEffect(() => {
    if (!error) return;
    isSent.current = false;
    setIsBusy(false);
  }, [error]);

  const send = (request: Action) => {
    if (isSent.current) return;
    isSent.current = true;
    dispatch(ProfileActions.clearCurrentVerificationErrorAction());
    setIsBusy(true);
    dispatch(request);
  };
  return { isBusy, send };
};
