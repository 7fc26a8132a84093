/*
 * Builds the opening of a bug report from the state, with an empty line for each empty string in
 * the list.
 */
import { PushSelectors } from '../../analytics';
import { getDeviceInfo } from '../../core';
import type { RootState } from '../../core/types';

/**
 * Text doesn't wrap at this space, so a label stays beside its value.
 */
const NBSP = '\u00a0';

/** The lines on device and app that open a bug report. */
export const getFeedbackMessage = (state: RootState) => {
  const { manufacturer, model, deviceId, systemName, systemVersion, readableVersion, uniqueID } = getDeviceInfo(state);
  return [
    '',
    '',
    `Device:${NBSP}${manufacturer} ${model} (${deviceId}) - ${systemName} ${systemVersion}`,
    `App:${NBSP}${readableVersion}${NBSP}${uniqueID}`,
    `#${PushSelectors.getPushwooshHWID(state)}`,
    '',
  ].join('\n');
};
