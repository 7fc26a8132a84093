import { useState } from 'react';
import { getState, useSelector } from '../../core';
import { getSubscriptionFlowState } from '../flow/selectors';
import { keepAgreement } from '../flow/subscribeCall';
import { selectSelectedProduct } from '../products/selectors';

/**
 * A payment form serves the plan and the offer that it was opened for, whatever a link brings meanwhile. Gives that plan,
 * and `agree`, which the details of each payment pass before they are dispatched.
 */
export const useAgreement = () => {
  const [subscription] = useState(() => {
    const flow = getSubscriptionFlowState(getState());
    // An offer that has come or gone since they chose how to pay isn't the one that they saw.
    return { ...flow, promotion: flow.chosenOffer ?? flow.promotion };
  });
  const plan = useSelector((state) => selectSelectedProduct({ ...state, subscription }));
  const agree = <Details extends object>(details: Details) => {
    keepAgreement(details, { ...getState(), subscription });
    return details;
  };
  return { plan, agree };
};
