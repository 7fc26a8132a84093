import { catchError, map, merge, type Observable, switchMap, take, tap } from 'rxjs';
import { links } from '../../../platform/links';
import { createLogger, Events, ofType, READY_FOR_DISPLAY, redactError, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { fromOutside } from '../actions';
import { beginArrival } from '../arrivals';
import { RouteNames } from '../routeNames';
import { navigateTo } from '../service';
import type { RouteAction } from '../types';
import { deepLink } from './deepLink';

const logger = createLogger('deep-linking');

export const DEEP_LINKING_READY = 'deep-linking/READY';
export const DEEP_LINKING_CLEANED_UP = 'deep-linking/CLEANED_UP';

/** A mailed link's query holds a code that opens an account, so the log gets the rest alone. */
const withoutQuery = (link: string) => link.replace(/[?#].*/s, '');

const openFromOutside = (page: RouteAction) => navigateTo(fromOutside(page));

const open = (link: string) => {
  const arrived = beginArrival();
  return deepLink(link, undefined, undefined, undefined, undefined, openFromOutside)
    .catch((error) => logger.error('A link could not be opened', redactError(error)))
    .finally(arrived);
};

const deepLinkListener = ({ url }: { url: string }) => {
  logger.log('Deeplink:ON_URL: ', withoutQuery(url));
  void open(url);
};

let stopListening: (() => void) | undefined;

/**
 * Android draws the app anew in the same process, as when the reader has changed the size of the system's text. Its
 * links are to be received again then.
 */
const whenDrawnAnew = (actions: Observable<Action>) =>
  actions.pipe(
    ofType(Events.SHUTDOWN),
    switchMap(() => actions.pipe(ofType(RouteNames.NAVIGATION_READY), take(1))),
  );

/** Opens the link that started the app, and those that reach it from then on. */
const startupEpic: Effect = (actions) => {
  let launchLink: string | null = null;
  const init = async () => {
    stopListening?.();
    stopListening = links.onLink(deepLinkListener);
    const link = await links.launchLink();
    // An app that is drawn anew is told the same one again.
    if (link === launchLink) return;
    launchLink = link;
    if (!link) return;
    logger.log('DEEPLink:InitialUrl', withoutQuery(link));
    void open(link);
  };
  return merge(actions.pipe(ofType(READY_FOR_DISPLAY)), whenDrawnAnew(actions)).pipe(
    tap(() => {
      const arrived = beginArrival();
      init()
        .catch((error) => logger.error('Links can not be received', redactError(error)))
        .finally(arrived);
    }),
    map(() => ({ type: DEEP_LINKING_READY })),
    catchError(unhandledError),
  );
};

const cleanupEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Events.SHUTDOWN),
    map(() => {
      stopListening?.();
      return { type: DEEP_LINKING_CLEANED_UP };
    }),
  );

export const DeepLinkingEpics = { cleanupEpic, startupEpic };
