/*
 * Sends registration and tags to the push service one request at a time, and takes in messages
 * over a stream that opens on registering. An arriving message is parsed, shown in the tray and
 * told to the listeners for received messages; a press in the tray goes to those for opened ones.
 * Presses are followed from init on, and wait in a list while nobody listens for them.
 */
import { deployment } from '../../deployments';
import { device } from '../device';
import { record } from '../recorder';
import { listen } from './listen';
import { tray } from './tray';
import type { PushEvent, PushEventName, PushMessage, PushPort } from './types';

// Stands in for the push SDK: the local services keep the tags and send the messages, and the recorder sees the calls.

export const PUSH_OPEN_EVENT = 'pushOpened';
export const PUSH_RECEIVED_EVENT = 'pushReceived';

const service = deployment.addresses.push;
const PATIENCE = 10_000;

const getHwid = () => device.uniqueId();

let lastRequest: Promise<unknown> = Promise.resolve();
/** One after the other, so that of two quick changes the later one stays. */
const tell = (what: string, body: object) => {
  // The time limit starts when the request's turn comes, so waiting in the queue doesn't use it
  // up.
  const request = lastRequest.then(async () => {
    const late = new AbortController();
    const timer = setTimeout(() => late.abort(), PATIENCE);
    const response = await fetch(`${service}/devices/${encodeURIComponent(await getHwid())}/${what}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
      signal: late.signal,
    }).finally(() => clearTimeout(timer));
    if (!response.ok) throw new Error(`The push service answered ${response.status}`);
    return response;
  });
  // The queue forgets a failure so that the next request still runs, while the caller gets it from
  // the promise returned here.
  lastRequest = request.catch(() => {});
  return request;
};

const listeners = new Set<{ name: PushEventName; listener: (event: PushEvent) => void }>();
const openedEarly: PushMessage[] = [];

/**
 * Every system but Android gets the nested shape. There the user data is JSON text, and u stays
 * undefined when the message has none.
 */
const eventOf = (pushed: PushMessage): PushEvent => {
  if (device.os === 'android') return pushed;
  const { title, message: body, userdata } = pushed;
  return { aps: { alert: { title, body } }, u: userdata && JSON.stringify(userdata) };
};

/**
 * Works on a copy of the matching listeners, so one that is added or removed during the round
 * doesn't change who is told.
 */
const emit = (name: PushEventName, message: PushMessage) => {
  const told = [...listeners].filter((each) => each.name === name);
  if (name === PUSH_OPEN_EVENT && told.length === 0) openedEarly.push(message);
  for (const { listener } of told) listener(eventOf(message));
};

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * Gives undefined for text that isn't JSON, which makes receive drop the message. A title or
 * message that isn't a string is left out, and the rest is still shown.
 */
const readMessage = (data: string): PushMessage | undefined => {
  try {
    const { title, message, userdata } = JSON.parse(data);
    return { title: textOf(title), message: textOf(message), userdata };
  } catch {
    console.warn('A push message could not be read');
  }
};

/**
 * While this is false, a new notification takes the place of the one before.
 */
let keepsEarlier = device.os === 'ios';
let token = Promise.resolve('');

const receive = (data: string) => {
  const message = readMessage(data);
  if (!message) return;
  tray.show(message, { replaces: !keepsEarlier });
  emit(PUSH_RECEIVED_EVENT, message);
};

export const pushwoosh: PushPort = {
  init: (application) => {
    record('push', 'init', application);
    tray.onPress((message) => emit(PUSH_OPEN_EVENT, message));
  },
  setMultiNotificationMode: (isOn) => {
    keepsEarlier = isOn;
  },
  register: () => {
    record('push', 'register', {});
    // A failed registration, or an answer without a token in text form, gives an empty token and
    // no rejection.
    token = tell('registration', {})
      .then(async (response) => textOf((await response.json()).token) ?? '')
      .catch(() => '');
    // Doesn't wait for the registration, so messages can arrive even when that fails.
    getHwid().then(
      (hwid) => listen(`${service}/events?hwid=${encodeURIComponent(hwid)}`, receive),
      () => console.warn('This device has no id to receive push messages under'),
    );
  },
  setUserId: async (id) => record('push', 'setUserId', { id }),
  setTags: async (tags) => {
    record('push', 'setTags', tags);
    await tell('tags', tags);
  },
  getHwid,
  getPushToken: () => token,
  addListener: (name, listener) => {
    const entry = { name, listener };
    listeners.add(entry);
    // The entry is added first, so emit finds a listener and doesn't put the message back.
    // Emptying the list with splice means that a second listener isn't told of the same press.
    if (name === PUSH_OPEN_EVENT) for (const message of openedEarly.splice(0)) emit(name, message);
    return { remove: () => listeners.delete(entry) };
  },
};
