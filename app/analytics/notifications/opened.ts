/*
 * Reads an opened push message, sets the analytics referrer from its title and dispatches the
 * navigation to its story or to the traffic screen. Two failures are kept apart: an unreadable
 * message is retried a limited number of times and then offers a report, while a story that
 * doesn't load can be retried without limit.
 */
import { device } from '../../../platform/device';
import type { PushEvent, PushUserData } from '../../../platform/push/types';
import { fetchArticleAndNavigate } from '../../article';
import {
  createLogger,
  Duration,
  dispatch,
  getState,
  redactError,
  sendEmail,
  showDelayedSnackbar,
  showSnackbar,
} from '../../core';
import { ConfigSelectors, PlatformConstants } from '../../core/config';
import { translate } from '../../i18n';
import { RouteActions } from '../../navigation';
import { Analytics } from '../dispatcher/Analytics';

/**
 * Attempts 0, 1 and 2 offer a retry and attempt 3 offers the report, so a message is read at most
 * four times.
 */
const RETRIES = 3;
/** The loading snackbar has gone by then. */
const FAILURE_DELAY = 1550;

/**
 * The body comes first: { title: 'A', body: 'B' } gives 'B'. Without an alert the result is
 * undefined.
 */
export const getIOSTitle = (alert: NonNullable<PushEvent['aps']>['alert']) =>
  typeof alert === 'string' ? alert : (alert?.body ?? alert?.title);

/** Throws when the message can't be read. */
const read = (event: PushEvent): PushUserData & { title: string } => {
  const [title, data] =
    device.os === 'ios'
      ? [getIOSTitle(event.aps?.alert), event.u && JSON.parse(event.u)]
      : [event.title, event.userdata];
  // The title comes last so that a title inside the data can't replace it. Spreading missing data
  // adds nothing.
  return { ...data, title: title || '<empty title>' };
};

const report = (event: PushEvent, error: unknown) =>
  sendEmail(
    ConfigSelectors.getFeedbackAddress(getState()),
    translate('article~Report Article Error'),
    `${translate('article~Error Info')}:\n${JSON.stringify({
      error: redactError(error),
      event,
      message: 'Opening push notification error',
    })}`,
  );

const showFailure = (action: { text: string; onPress: () => void }) =>
  setTimeout(() => {
    showSnackbar({
      text: translate('article~Error loading article body'),
      duration: Duration.LENGTH_INDEFINITE,
      action: { ...action, textColor: PlatformConstants.instance.style?.snackbar?.bar?.textColor },
    });
  }, FAILURE_DELAY);

const handlePushOpenRetry = (event: PushEvent, error: unknown, attempt: number, retry: (attempt: number) => void) =>
  showFailure(
    attempt < RETRIES
      ? { text: translate('article~Retry'), onPress: () => retry(attempt + 1) }
      : { text: translate('article~Report Article Error'), onPress: () => report(event, error) },
  );

/** Leads to what an opened notification is about. */
export const handlePushOpen = (event: PushEvent, attempt = 0): void => {
  try {
    const { title, notificationType, articleId } = read(event);
    showDelayedSnackbar({ text: translate('article~Loading. Please wait...'), duration: Duration.LENGTH_SHORT });
    const referrer = `notification:${title.toLowerCase()}`;
    Analytics.referrer = referrer;
    /** The message is sound: its story comes as soon as there is a connection. */
    const offerStoryAgain = () => {
      // Another notification may have been opened meanwhile; its referrer must stay.
      if (Analytics.referrer === referrer) Analytics.referrer = '';
      // Leaves out the attempt, which starts at 0 again, so this retry never turns into a report.
      showFailure({ text: translate('article~Retry'), onPress: () => handlePushOpen(event) });
    };
    if (notificationType === 'Article' && articleId) {
      dispatch(fetchArticleAndNavigate(String(articleId), offerStoryAgain));
    }
    if (notificationType === 'Traffic') dispatch(RouteActions.Traffic());
  } catch (error) {
    handlePushOpenRetry(event, error, attempt, (next) => handlePushOpen(event, next));
    createLogger('push-notifications').error(redactError(error));
  }
};
