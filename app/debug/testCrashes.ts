// Reports for the crash reporter's dashboard. The app goes on.
import { crashReporter } from '../../platform/crashReporter';
import { device } from '../../platform/device';
import { redactError } from '../core';

/**
 * Calls the step inside the try, so that a synchronous throw and a rejected promise both end in
 * the redacted log.
 */
const orLogged = async (step: () => unknown) => {
  try {
    await step();
  } catch (error) {
    console.log(redactError(error));
  }
};

/**
 * Two separate guards: if setting the user id fails, the log line and the error are still sent.
 */
export const reportNativeCrash = async () => {
  await orLogged(async () => crashReporter.setUserId(await device.uniqueId()));
  await orLogged(async () => {
    await crashReporter.log('CRASH TEST LOG');
    await crashReporter.recordError(new Error('Custom Error'));
  });
};

/**
 * Records a made-up TypeError; no null is really read.
 */
export const reportJsCrash = () => {
  console.log('JS Crash');
  console.log('logging testKey of null object');
  return orLogged(() => crashReporter.recordError(new TypeError("Cannot read property 'testKey' of null")));
};
