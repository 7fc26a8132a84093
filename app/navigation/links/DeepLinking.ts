import { catchError, map, tap } from 'rxjs';
import { links } from '../../../platform/links';
import { createLogger, Events, ofType, READY_FOR_DISPLAY, redactError, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { deepLink } from './deepLink';

const logger = createLogger('deep-linking');

export const DEEP_LINKING_READY = 'deep-linking/READY';
export const DEEP_LINKING_CLEANED_UP = 'deep-linking/CLEANED_UP';

/** A mailed link's query holds a code that opens an account, so the log gets the rest alone. */
const withoutQuery = (link: string) => link.replace(/[?#].*/s, '');

const open = (link: string) =>
  deepLink(link).catch((error) => logger.error('A link could not be opened', redactError(error)));

const deepLinkListener = ({ url }: { url: string }) => {
  logger.log('Deeplink:ON_URL: ', withoutQuery(url));
  void open(url);
};

let stopListening: (() => void) | undefined;

const init = async () => {
  stopListening = links.onLink(deepLinkListener);
  const link = await links.launchLink();
  if (!link) return;
  logger.log('DEEPLink:InitialUrl', withoutQuery(link));
  void open(link);
};

/** Opens the link that started the app, and those that reach it from then on. */
const startupEpic: Effect = (actions) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    tap(() => {
      init().catch((error) => logger.error('Links can not be received', redactError(error)));
    }),
    map(() => ({ type: DEEP_LINKING_READY })),
    catchError(unhandledError),
  );

const cleanupEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Events.SHUTDOWN),
    map(() => {
      stopListening?.();
      return { type: DEEP_LINKING_CLEANED_UP };
    }),
  );

export const DeepLinkingEpics = { cleanupEpic, startupEpic };
