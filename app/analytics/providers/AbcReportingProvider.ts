/*
 * Posts one record to the circulation statistics when a reader opens an edition, and ignores all
 * other events. The record is first completed with the standard parameters, then reduced to the
 * fields the service gets, with the reader's email and the publication's name looked up in the
 * store.
 */
import { deployment } from '../../../deployments';
import { device } from '../../../platform/device';
import { httpFetch } from '../../../services/http';
import { getUser } from '../../auth/reader';
import { getState, redactError } from '../../core';
import { getEPublication } from '../../epublications';
import type { AnalyticsData, AnalyticsParameters } from '../dispatcher/AnalyticsData';
import { AnalyticsParams, AnalyticsScreens } from '../names';
import { Provider } from './Provider';

const circulationRecord = (params: AnalyticsParameters) => {
  const publicationId = params[AnalyticsParams.PUBLICATION_ID];
  // Either true or undefined, never false: for other readers both access fields are missing from
  // the JSON.
  const isSubscriber = params[AnalyticsParams.USER_STATE] === 'subscribed' || undefined;
  // JSON leaves out what has no value.
  return {
    userid: params[AnalyticsParams.USER_ID] || undefined,
    product: publicationId || undefined,
    edition: params[AnalyticsParams.EDITION_ID] || undefined,
    time: params[AnalyticsParams.EVENT_DATE] || undefined,
    newspaperAccess: isSubscriber,
    magazineAccess: isSubscriber,
    emailId: getUser(getState())?.email || undefined,
    environment: device.os,
    name: getEPublication(String(publicationId), getState())?.name,
  };
};

/** Counts the readers of e-editions for the circulation statistics. */
export class AbcReportingProvider extends Provider {
  getName() {
    return 'ABCReporting';
  }

  logEvent(record: AnalyticsData) {
    // Left before the parameters are touched, so other records are not changed here.
    if (record.analyticsName !== AnalyticsScreens.EPUBLICATIONS_EDITION_READER) return undefined;
    // Both steps come before the request, because its body is read from the completed parameters.
    this.includeStandardParams(record);
    this.updateAnalyticsParams(record);
    // Not waited for: the record counts as tracked before the answer is there, and a failed
    // request is only logged.
    httpFetch(`${deployment.circulationStatistics}/v1/`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(circulationRecord(record.analyticsParams)),
    }).then(
      ({ ok, status }) => console.log(`ABC Reporting response: OK: ${ok}, status: ${status}`),
      (error) => console.log('ABC Reporting error: ', redactError(error)),
    );
    return this.tracked(record);
  }
}
