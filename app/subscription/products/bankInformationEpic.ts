/*
 * Fetches the bank information of a paywall when asked and turns the answer or the failure into an
 * action for the reducer. Apart from that, a change of reader sends one picker action each for the
 * bank, the billing date and the account type.
 */
import { catchError, defer, map, mergeMap, of, switchMap } from 'rxjs';
import { READER_CHANGED } from '../../auth/reader';
import { ofType, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { SubscriptionApi } from '../../framework';
import { PickerActions } from '../../ui/picker';
import { Pickers } from '../components/dropdownItems';
import { failureOf } from '../flow/failures';
import { BankInformationActions, LOAD_BANK_INFORMATION } from './bankInformation';

const { loadBankingInformationComplete, loadBankInformationFailed } = BankInformationActions;

/**
 * A newer request drops the answer to an older one. The inner catch keeps the stream listening
 * after a failed call, and `defer` brings errors thrown by the call itself there too. An empty
 * answer becomes `{}`.
 */
const loadBankingInformation: Effect = (actions) =>
  actions.pipe(
    ofType(LOAD_BANK_INFORMATION),
    switchMap(({ payload }) =>
      defer(() => SubscriptionApi.getBankInformation(payload.paywallId)).pipe(
        map((answer) => loadBankingInformationComplete(answer || {})),
        catchError((error) =>
          of(loadBankInformationFailed({ message: 'Failed to load bank information', error: failureOf(error) })),
        ),
      ),
    ),
    catchError(unhandledError),
  );

/** A picker's choice outlives its form, but not the reader who made it. */
const forgetBankChoicesEpic: Effect = (actions) =>
  actions.pipe(
    ofType(READER_CHANGED),
    mergeMap(() => [Pickers.Bank, Pickers.BillingDate, Pickers.AccountType].map(PickerActions.getPicker)),
  );

export const BankInformationEpics = { loadBankingInformation, forgetBankChoicesEpic };
