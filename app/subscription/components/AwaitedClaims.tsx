import { useDispatch, useSelector } from '../../core';
import { renewClaims } from '../flow/actions';
import { hasRenewalFailed } from '../flow/selectors';
import { ErrorDisplay, LoadingDisplay } from './waiting';

/** In the place of a payment form, until the payer's next token says that they subscribe. */
export const AwaitedClaims = () => {
  const dispatch = useDispatch();
  return useSelector(hasRenewalFailed) ? <ErrorDisplay onRetry={() => dispatch(renewClaims())} /> : <LoadingDisplay />;
};
