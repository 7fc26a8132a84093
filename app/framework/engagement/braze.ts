import { showAlert } from '../../../platform/alert';
import type { EngagementPort } from '../../../platform/engagement';
import { OrvoLogger } from '../logger';

const logger = OrvoLogger.get('braze.proxy');

const noOp = (operation: string) => () => logger.debug(`${operation} is a no op: Braze is not installed`);

/** Takes the place of an SDK that can't be loaded. It never answers for the device id. */
const standBy: EngagementPort = {
  changeUser: noOp('changeUser'),
  wipeData: noOp('wipeData '),
  enableSDK: noOp('enableSDK'),
  launchContentCards: () => {
    noOp('launchContentCards')();
    showAlert('Braze is not installed');
  },
  getCachedContentCards: async () => {
    noOp('getCachedContentCards')();
    return [];
  },
  getDeviceId: noOp('getDeviceId'),
  logCustomEvent: noOp('logCustomEvent'),
};

const load = (): EngagementPort => {
  try {
    return require('../../../platform/engagement').engagement;
  } catch {
    return standBy;
  }
};

let handle: EngagementPort | undefined;

export const getBraze = () => (handle ??= load());
