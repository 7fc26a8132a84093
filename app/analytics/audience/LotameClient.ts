/*
 * Reports session starts and page views to the audience service and fetches the reader's segments
 * from it. Each address comes from a template in the configuration, whose placeholders are
 * replaced by a client id, the kind of device id and the advertising id. The three requesting
 * functions first ask `mayAsk` and send nothing if it refuses. Settings are read at each use, so a
 * new configuration counts from the next call, and a failed request rejects to the caller.
 */
import { device } from '../../../platform/device';
import { LONGEST_READ } from '../../../services/client';
import { createHttp } from '../../../services/http';
import { createLogger, defaultAdId } from '../../core';
import { AppFeatures, configGet } from '../../core/config';
import type { AudienceRecord } from './actions';

const logger = createLogger('Lotame');
const settings = () => configGet().lotame;

/** What kind of id the advertising id is. */
const deviceType = () => {
  // A configured name goes first, and an empty one falls back to the literal just as a missing one
  // does.
  const types = settings().deviceType;
  if (device.os === 'ios') return types?.ios || 'idfa';
  return __APP__.googlePlayServices ? types?.gms || 'gaid' : types?.huawei || 'sha-1';
};

/** The value is given by a function, since in a plain text "$&" would be read as a pattern. */
const put = (address: string, place: string, value: string) => address.replace(place, () => value);

/**
 * Each placeholder is replaced at its first occurrence only. The order matters if a value contains
 * a later placeholder, as that would then be filled in too.
 */
const fillIn = (template: string, clientKey: string, clientId: string, advertisingId: string) => {
  const { deviceTypeEmbeddedKey, adIdEmbeddedKey } = settings();
  const withDevice = put(put(template, clientKey, clientId), deviceTypeEmbeddedKey, deviceType());
  return put(withDevice, adIdEmbeddedKey, advertisingId);
};

const egress = (advertisingId: string) => {
  const { egressUrl, clientIdEmbeddedKey, clientId } = settings();
  return fillIn(egressUrl, clientIdEmbeddedKey, clientId, advertisingId);
};

export const egressApiUrl = (advertisingId: string, value: string) =>
  `${egress(advertisingId)}/act=${settings().pageViewKey}/int=${value}`;

export const sessionStartApiUrl = (advertisingId: string) =>
  `${egress(advertisingId)}/act=${settings().sessionStartKey}`;

/**
 * Reading has its own template and client id, apart from those for reporting. The result ends like
 * "ua=sha-1/uid=id-1/pe=y".
 */
export const ingressApiUrl = (advertisingId: string) => {
  const { audienceSegmentsUrl, audiencesClientIdEmbeddedKey, audienceSegmentsClientId } = settings();
  return `${fillIn(audienceSegmentsUrl, audiencesClientIdEmbeddedKey, audienceSegmentsClientId, advertisingId)}/pe=y`;
};

/**
 * Both addresses must be there, so a configuration with only one stops reports and reads alike.
 * The optional chaining also covers a configuration without this section, on which the functions
 * above would throw.
 */
const hasAddresses = () => Boolean(settings()?.egressUrl && settings()?.audienceSegmentsUrl);

/** Only readers with an advertising id of their own are reported, and only by the app from the stores. */
const mayAsk = (advertisingId: string | undefined): advertisingId is string =>
  Boolean(advertisingId) && advertisingId !== defaultAdId && __APP__.env === 'live' && hasAddresses();

const logLotameUrl = (address: string) => logger.log(`Url ${address}`);

const ask = async (address: string) => {
  if (AppFeatures.LOTAME_DEBUG) logLotameUrl(address);
  const { data } = await createHttp().get(address, { timeout: LONGEST_READ });
  return data;
};

export const startLotameSession = async (advertisingId: string | undefined): Promise<void> => {
  if (mayAsk(advertisingId)) await ask(sessionStartApiUrl(advertisingId));
};

export const logPageView = async (breadcrumb: string, advertisingId: string | undefined): Promise<void> => {
  if (breadcrumb && mayAsk(advertisingId)) await ask(egressApiUrl(advertisingId, breadcrumb));
};

/**
 * Without permission the result is an empty record, not an error, so a caller that stores it
 * clears older segments. A missing or null list also counts as empty, and null entries are
 * dropped. An answer without `Profile` or `Audiences`, or with something other than a list,
 * throws.
 */
export const getAudienceSegments = async (advertisingId: string | undefined): Promise<AudienceRecord> => {
  if (!mayAsk(advertisingId)) return { Audience: [] };
  const { Profile } = await ask(ingressApiUrl(advertisingId));
  const Audience = Profile.Audiences.Audience ?? [];
  if (!Array.isArray(Audience)) throw new Error('The audience service answered without a list');
  return { Audience: Audience.filter(Boolean) };
};
