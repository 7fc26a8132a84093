// Sends nothing: the adapters hand the records to the app's dispatcher. This only checks their names.
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../analytics';
import type { EventParameters, EventRecord, ScreenviewRecord } from '../adapters/actions';
import { ErrorHandlingAsync, ErrorHandlingUtils } from '../base/errors';
import { present, type Specification, StringSpecifications, specification, validator } from '../base/specifications';
import { EnvironmentSpecifications } from '../environmentSpecifications';

export const AnalyticsServiceErrorTypes = {
  OrvoCode: {
    UnrecognisedEventName: 'UnrecognisedEventName',
    UnrecognisedScreenName: 'UnrecognisedScreenName',
    UnrecognisedParameterName: 'UnrecognisedParameterName',
    UnexpectedAnalyticsError: 'UnexpectedAnalyticsError',
  },
} as const;
const { OrvoCode } = AnalyticsServiceErrorTypes;

/** For engineers, so not translated. */
const naming = (orvoCode: string, text: string) => (name?: string | null) =>
  ErrorHandlingUtils.createOrvoError({ orvoCode, message: text + (name ?? '') });

/**
 * The name goes at the end of the text: 'foo' gives 'The event name was unrecognised: foo'.
 * Without a name the text stands alone.
 */
const AnalyticsServiceErrorCreators = {
  unrecognisedEventName: naming(OrvoCode.UnrecognisedEventName, 'The event name was unrecognised: '),
  unrecognisedScreenName: naming(OrvoCode.UnrecognisedScreenName, 'The screen name was unrecognised: '),
  unrecognisedParameterName: naming(OrvoCode.UnrecognisedParameterName, 'The parameter name was unrecognised: '),
  unexpectedError: naming(OrvoCode.UnexpectedAnalyticsError, 'An unexpected error occurred in analytics'),
};

/**
 * Looks among the catalogue's values, not its keys: the value of `AnalyticsEvents.HOME_LINK`
 * passes, while the string 'HOME_LINK' is refused.
 */
const among = (catalogue: object) => () => present<string>((name) => Object.values(catalogue).includes(name));

const recognisedEventName = among(AnalyticsEvents);
const recognisedScreenName = among(AnalyticsScreens);
const recognisedParameter = among(AnalyticsParams);

/**
 * Gives the first unknown key in the order of the object, or undefined when all are known or there
 * are none. `isSatisfiedBy` is passed unbound, so it must work without its `this`.
 */
const firstUnrecognised = (parameters: EventParameters) =>
  Object.keys(parameters).find(recognisedParameter().not().isSatisfiedBy);

const LegacyOrvoAnalyticsServiceSpecifications = {
  recognisedEventName,
  recognisedScreenName,
  recognisedParameter,
  recognisedParameters: () =>
    specification((parameters: EventParameters) => firstUnrecognised(parameters) === undefined),
  validEventName: () => StringSpecifications.notEmpty().and(recognisedEventName()),
  validScreenName: () => StringSpecifications.notEmpty().and(recognisedScreenName()),
};

/**
 * In a release the first half is true and the record passes whatever its names are; elsewhere
 * `rule` decides. The environment is asked inside the specification, so it is read at a check and
 * not when the module loads.
 */
const outsideRelease = <Value>(rule: Specification<Value>) =>
  specification<Value>(() => EnvironmentSpecifications.isReleaseEnvironment()).or(rule);

const { validEventName, validScreenName, recognisedParameters } = LegacyOrvoAnalyticsServiceSpecifications;

const LegacyOrvoAnalyticsServiceValidators = {
  eventName: () => validator(outsideRelease(validEventName()), AnalyticsServiceErrorCreators.unrecognisedEventName),
  screenName: () => validator(outsideRelease(validScreenName()), AnalyticsServiceErrorCreators.unrecognisedScreenName),
  // The specification only says yes or no, so the offending key is looked up a second time for the
  // message.
  parameters: () =>
    validator(outsideRelease(recognisedParameters()), (parameters) =>
      AnalyticsServiceErrorCreators.unrecognisedParameterName(firstUnrecognised(parameters)),
    ),
};

/**
 * This error is built once, when the module loads, and therefore names no event, screen or
 * parameter.
 */
const withErrorHandler_ = ErrorHandlingAsync.executeBlockAndMap_(AnalyticsServiceErrorCreators.unexpectedError())([]);

const check = (kind: 'eventName' | 'screenName', name: string, parameters: EventParameters) =>
  withErrorHandler_(() => {
    // A refused name throws, so the parameters of that record are not looked at. A record wrong in
    // both gives one error, for its name.
    LegacyOrvoAnalyticsServiceValidators[kind]().validate(name);
    LegacyOrvoAnalyticsServiceValidators.parameters().validate(parameters);
  });

/**
 * Both methods give back what `check` gives and keep no state between calls.
 */
export const createLegacyOrvoAnalyticsService = () => ({
  logEvent: ({ eventName, parameters }: EventRecord) => check('eventName', eventName, parameters),
  logScreenview: ({ screenName, parameters }: ScreenviewRecord) => check('screenName', screenName, parameters),
});

export type AnalyticsService = ReturnType<typeof createLegacyOrvoAnalyticsService>;
