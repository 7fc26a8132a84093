/*
 * Turns a request to sign up into one call to the mailing service, and its outcome into a success
 * or failure action for the reducer. Each request has an inner stream of its own, so a failed call
 * ends only itself and later requests are still served. A change of reader drops the calls under
 * way without any outcome, so a late answer can't reach the state of the next reader.
 */
import { catchError, defer, map, mergeMap, of, takeUntil } from 'rxjs';
import { READER_CHANGED } from '../../auth/reader';
import { type Effect, ofType, type ReduxModule, unhandledError } from '../../core';
import { ProfileApi } from '../../framework';
import { MatricResultsActions as Matric, MatricResultsTypes as Types } from './actions';
import { matricResultsReducer } from './slice';

const lists = { [Types.EVERLYTIC_ID]: Types.MATRIC_RESULTS_SUBSCRIBE };

/** Needs no account: the mailing service knows the reader by the address alone. */
const subscribeToMatricResults: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE_TO_MATRIC_RESULTS),
    mergeMap(({ payload: { email } }) =>
      defer(() => ProfileApi.updateUserNewsletterSubscriptions(Types.EVERLYTIC_GROUP, lists, false, email)).pipe(
        map((isDone) =>
          isDone
            ? Matric.subscribeToMatricResultsSuccessful(email)
            : Matric.subscribeToMatricResultsFailed({ email, error: isDone }),
        ),
        catchError((error) => of(Matric.subscribeToMatricResultsFailed({ email, error }))),
        takeUntil(actions.pipe(ofType(READER_CHANGED))),
      ),
    ),
    catchError(unhandledError),
  );

export const MatricResultsReduxModule: ReduxModule = {
  epics: { subscribeToMatricResults },
  reducers: { [Types.STATE_KEY]: matricResultsReducer },
  persistedStateKeys: [],
  attach: () => {},
};
