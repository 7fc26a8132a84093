/*
 * Finds the provider's words in a refused capture and chooses what the reader is told.
 * providerMessage takes the text between the first and last double quote of each reason, drops
 * reasons without any, and joins the rest by line; with nothing quoted it gives an empty string,
 * which the capture epic treats as a general failure. refusalText then translates the message if
 * it is in the list, and a general apology if not.
 */
import type { Reason } from '../../framework';
import { translate } from '../../i18n';

/** The refusals that we have words for, exactly as the provider sends them. */
const zuoraErrorMap = [
  'This account has been blocked.',
  'Branch code not found.',
  'CDV test failed for BankName (Where bank name is the name of the bank)',
  'Invalid account for bank branch.',
  'Account number cannot be zero.',
  'Account number is too long (appears to be a credit card).',
  "Account number could not be verified against the 'weighting digits'.",
  'Account Number cannot be empty',
  'Ensure the beneficiary is active and linked to this service.',
  'Token can not be matched to beneficiary.',
  'Branch Code cannot be empty',
  'Amount cannot be zero or less.',
  'Transaction exceeds the transaction limit.',
  'CDV test failed',
  'Account number is not valid for First National Bank',
  'Account number is not valid for Mercantile Bank',
  'Account number is not valid for HBZ Bank',
  'Account number is not valid for Nedbank Inc. BoE Bank or Peoples Bank Ltd. Inc. PEP Bank.',
  'The account length is too short. Must be 8 digits or longer',
  'Account number is not valid for Nedbank (ex Permanent Bank).',
  'Account number is not valid for Grindrod Bank.',
  'Account number is not valid for Standard Bank.',
  'Account number is not valid for Nedbank Corporate Saver',
  'Account number is not valid for ABSA Bank, MEEG Bank.',
  'Account number is not valid for Standard Bank Namibia.',
  'Account number is not valid for Standard Chartered Bank.',
  'Account number is not valid for Finbond Net1.',
  'Cannot get the significant digit for this account number',
  'Only one significant digit can be supplied for an account number',
  'The account number is too short for expected digit',
  'The branch validation code cannot be empty.',
];

/** What the provider quotes in its reasons, a line each. */
export const providerMessage = (reasons?: Reason[]) =>
  (reasons ?? [])
    .map(({ fieldMessage }) => /"(.*)"/.exec(fieldMessage ?? '')?.[1])
    .filter(Boolean)
    .join('\n');

/**
 * Stands in for any message that the list doesn't hold, so unknown wording isn't shown to the
 * reader.
 */
const defaultZuoraErrorMessage = 'Oops, something went wrong';

/**
 * The whole text must match, capitals and full stops included: "CDV test failed" gets its own
 * translation, while "CDV test failed." gets the general one. The listed strings are therefore
 * lookup keys, and tidying their spelling would break the match.
 */
export const refusalText = (message: string) =>
  translate(`billing~${zuoraErrorMap.includes(message) ? message : defaultZuoraErrorMessage}`);
