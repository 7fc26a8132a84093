import { catchError, defer, map, of, switchMap } from 'rxjs';
import { ofType, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { SubscriptionApi } from '../../framework';
import { failureOf } from '../flow/failures';
import { BankInformationActions, LOAD_BANK_INFORMATION } from './bankInformation';

const { loadBankingInformationComplete, loadBankInformationFailed } = BankInformationActions;

export const loadBankingInformation: Effect = (actions) =>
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
