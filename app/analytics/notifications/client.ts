/*
 * Wraps the push service: registers the device, passes on its events as actions and sends topics
 * as tags. Events go straight to the store, where the epics take them up. Topics whose sending
 * failed are remembered in `missed`, so that an epic can send them again.
 */
import { device } from '../../../platform/device';
import { PUSH_OPEN_EVENT, PUSH_RECEIVED_EVENT, pushwoosh } from '../../../platform/push';
import { createLogger, dispatch as doDispatch, redactError } from '../../core';
import { type PushPreferences, pushOpened, pushReceived, setPushwooshHWID, setPushwooshToken } from './actions';
import { handlePushOpen } from './opened';

interface Registration {
  projectNumber: string;
  appId: string;
  subscriptions?: PushPreferences;
}

const logger = createLogger('push-notifications');
const logFailure = (error: unknown) => logger.log('PW::ERROR:', redactError(error));

/**
 * Kept outside the client so that cleanup can remove what init has added.
 */
let listeners: { remove: () => void }[] = [];

export const PushNotificationClient = {
  logger,
  handlePushOpen,
  isInitialised: false,
  /** Topics that the push service hasn't taken yet. */
  missed: new Set<string>(),

  /** Registers the device, once in a process. */
  init({ projectNumber, appId, subscriptions }: Registration) {
    // Both the arrival of the configuration and a granted permission lead here. The flag is set
    // before the calls to the service, so the later of the two does nothing.
    if (this.isInitialised) return;
    this.isInitialised = true;
    pushwoosh.init({ project_number: projectNumber, pw_appid: appId });
    // Lets Android show several notifications side by side instead of replacing the last one.
    if (device.os === 'android') pushwoosh.setMultiNotificationMode(true);
    pushwoosh.register();
    if (subscriptions) this.updateSubscriptions(subscriptions);
    pushwoosh.getHwid().then((id) => doDispatch(setPushwooshHWID({ id })), logFailure);
    // An empty or missing token isn't dispatched.
    pushwoosh.getPushToken().then((token) => token && doDispatch(setPushwooshToken({ token })), logFailure);
    listeners = [
      pushwoosh.addListener(PUSH_OPEN_EVENT, (event) => doDispatch(pushOpened(event))),
      pushwoosh.addListener(PUSH_RECEIVED_EVENT, (event) => doDispatch(pushReceived(event))),
    ];
  },

  /** A topic is a tag: 1 when the device follows it, 0 when not. Needs no registration. */
  updateSubscriptions(subscriptions: PushPreferences) {
    // For example, { a: true, b: false } is sent as { a: 1, b: 0 }. Anything other than true
    // counts as 0.
    const tags = Object.entries(subscriptions).map(([id, isOn]) => [id, isOn === true ? 1 : 0]);
    // Fixed before the call, so that success or failure is recorded for exactly the topics that
    // were sent.
    const ids = Object.keys(subscriptions);
    pushwoosh.setTags(Object.fromEntries(tags)).then(
      () => {
        for (const id of ids) this.missed.delete(id);
      },
      (error) => {
        for (const id of ids) this.missed.add(id);
        logFailure(error);
      },
    );
  },

  cleanup() {
    this.missed.clear();
    // splice(0) empties the list while handing over its items, so a second cleanup finds nothing
    // to remove.
    for (const listener of listeners.splice(0)) listener.remove();
  },
};
