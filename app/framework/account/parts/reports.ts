import { AnalyticsDefinitions } from '../../../analytics';
import { translate } from '../../../i18n';
import { AnalyticsActions, SnackbarActions, SnackbarPayloadTypes } from '../../adapters/actions';

const { Event, Screenview } = AnalyticsDefinitions;

/** A line of a screen's analytics record: the creator of the action that logs this event. */
export const event = (name: keyof typeof Event) => () =>
  AnalyticsActions.logEvent({ eventName: Event[name], parameters: {} });

export const view = (name: keyof typeof Screenview) => () =>
  AnalyticsActions.logScreenview({ screenName: Screenview[name], parameters: {} });

/** An `onFail` that tells the reader. */
export const apologise = () => [
  SnackbarActions.showSnackbarWithDismiss({
    text: translate('auth~Oops, something went wrong. Please try again.'),
    duration: SnackbarPayloadTypes.SnackbarDuration.Long,
  }),
];
