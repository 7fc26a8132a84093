/*
 * Pins how handleCreateSubscriptionResponse turns the answer to a subscription request into an
 * outcome. Each row holds a title, an answer and the expected outcome, and one body runs them all.
 * The two warnings part ways: with an unstored user name the outcome is still a success, while
 * unstored claims give a failure with retry set.
 */
import { handleCreateSubscriptionResponse } from './SubscriptionApi';

const reason = (fieldName: string, fieldMessage = '') => ({ fieldName, fieldMessage });

it.each([
  [
    'plain success, whatever it warns of',
    { success: true, subscriptionNumber: 'A-S1', message: 'WARN_USER_NAME_UPDATE_FAILED' },
    { success: true, subscriptionNumber: 'A-S1' },
  ],
  [
    'a reader who had the promotion before',
    { success: false, reasons: [reason(' PromotionUserNotEligible ')] },
    { success: true, retry: false, subscriptionNumber: 'promotionusernoteligible' },
  ],
  [
    'a user name that was not stored',
    { success: false, subscriptionNumber: 'A-S2', message: 'WARN_USER_NAME_UPDATE_FAILED' },
    { success: true, warn: 'WARN_USER_NAME_UPDATE_FAILED', subscriptionNumber: 'A-S2' },
  ],
  [
    'claims that were not stored',
    { success: false, subscriptionNumber: 'A-S3', message: 'WARN_CLAIMS_UPDATE_FAILED' },
    { success: false, retry: true, warn: 'WARN_CLAIMS_UPDATE_FAILED', subscriptionNumber: 'A-S3' },
  ],
  [
    'a refusal with two reasons',
    {
      success: false,
      subscriptionNumber: 'A-S4',
      reasons: [reason('card', 'Card expired.'), reason('plan', 'Sold out.')],
    },
    { success: false, retry: false, subscriptionNumber: '', error: 'Card expired.\nSold out.', response: undefined },
  ],
])('%s', (_, answer, outcome) => {
  // toEqual ignores undefined keys, so the last row passes whether or not the outcome has a
  // response key.
  expect(handleCreateSubscriptionResponse(answer)).toEqual(outcome);
});
