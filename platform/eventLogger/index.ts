import { AppState } from 'react-native';

interface LoggedEvent {
  name: string;
  params: Record<string, unknown>;
}

/** What waits while the collector can't be reached. The oldest go first. */
const MOST_WAITING = 1000;
/** Browsers refuse a longer request that is to outlive its page. */
const LONGEST_LAST_WORDS = 50_000;
const TOO_MANY_REQUESTS = 429;

let address = '';
let interval = 0;
let size = 1;
let waiting: LoggedEvent[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let isSending = false;

const sendLater = () => {
  timer ??= setTimeout(send, interval);
};

const send = async () => {
  clearTimeout(timer);
  timer = undefined;
  if (isSending || waiting.length === 0) return;
  isSending = true;
  const batch = waiting.splice(0, size);
  const body = JSON.stringify({ events: batch });
  try {
    const { status } = await fetch(address, {
      method: 'POST',
      keepalive: body.length < LONGEST_LAST_WORDS,
      headers: { 'content-type': 'application/json' },
      body,
    });
    // A batch that is refused for what it holds would be refused again, and hold up the others.
    if (status >= 500 || status === TOO_MANY_REQUESTS) throw new Error('The event collector is busy');
  } catch {
    waiting = [...batch, ...waiting].slice(-MOST_WAITING);
  }
  isSending = false;
  if (waiting.length > 0) sendLater();
};

/** Collects events and posts them together: when there are enough of them, or after a while. */
export const eventLogger = {
  initialize: (baseUrl: string, endpoint: string, intervalSeconds: number, batchSize: number) => {
    address = new URL(endpoint, baseUrl).href;
    interval = Math.max(1, intervalSeconds) * 1000;
    size = Math.max(1, batchSize);
    // An app that is left may not come back.
    AppState.addEventListener('change', (state) => state !== 'active' && void send());
  },
  logEvent: (name: string, params: Record<string, unknown>) => {
    waiting.push({ name, params });
    if (waiting.length >= size) void send();
    else sendLater();
  },
};
