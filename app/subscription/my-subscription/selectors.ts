import type { RootState } from '../../core/types';
import { ProfileSelectors } from '../../profile';
import { getProduct } from '../products/selectors';

/** The plan that the subscriber pays for, while the catalogue has it. The flow may hold any other. */
export const selectOwnPlan = (state: RootState) => getProduct(state, ProfileSelectors.getRatePlanId(state));
