/*
 * Connects the app to the crash reporter. The device's id is asked for without waiting, so the
 * listener for uncaught errors is in place before the id arrives.
 */
import { createLogger } from '../../app/core/logging';
import { crashReporter } from '../../platform/crashReporter';
import { device } from '../../platform/device';
import { redactError } from '../../platform/redact';
import { onUncaughtError } from '../../platform/uncaughtErrors';

const logger = createLogger('crashlyticsSetup');

/** Names the device to the crash reporter and hands it every error that nobody caught. */
export const setUpCrashReporting = () => {
  device
    .uniqueId()
    .then((id) => crashReporter.setUserId(id))
    .catch((error) => console.error('failed to get device unique Id', redactError(error)));

  onUncaughtError((thrown) => {
    // Anything falsy that was thrown, such as undefined or 0, becomes 'Unknown'. That is no Error,
    // so it goes out as the text "RN Fatal: Unknown".
    const value = thrown || 'Unknown';
    logger.log('Crashlytics error sent', value instanceof Error ? redactError(value) : value);
    if (value instanceof Error) void crashReporter.recordError(value);
    else void crashReporter.log(`RN Fatal: ${value}`);
  });
};
