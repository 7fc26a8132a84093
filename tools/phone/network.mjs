// The native halves of `XMLHttpRequest` and of Expo's `fetch`. They reach this machine and nothing else.
import { request } from 'node:http';

/**
 * The pattern is anchored at both ends, so "api.localhost" fits and "localhost.example" doesn't.
 */
const THIS_MACHINE = /^(127\.0\.0\.1|(.+\.)?localhost)$/;

/** Gives the answer as soon as it begins. */
const begin = (url, { method = 'GET', headers = [], body, signal } = {}) =>
  new Promise((resolve, reject) => {
    const { protocol, hostname, host, port, pathname, search } = new URL(url);
    // A throw in here rejects the promise, so callers meet it as a failed request. An https
    // address is refused too, even on this machine.
    if (protocol !== 'http:' || !THIS_MACHINE.test(hostname)) throw new Error(`Unable to resolve host "${hostname}"`);
    // The length counts bytes, not characters: "é" is one character and two bytes. A missing or
    // empty body gets no such header.
    const length = body?.length ? { 'content-length': Buffer.byteLength(body) } : {};
    // The caller's headers come last and win over these two if they are spelt alike. Of two pairs
    // with the same name the later one stays.
    const options = { method, port, signal, headers: { host, ...length, ...Object.fromEntries(headers) } };
    const sent = request({ ...options, host: '127.0.0.1', path: pathname + search }, resolve);
    sent.on('error', reject).end(body?.length ? body : undefined);
  });

const bodyOf = async (answer) => Buffer.concat(await answer.toArray());

/**
 * Unlike `begin`, this waits for the whole body. Any status counts as an answer; only a failed
 * connection, an abort or a refused address rejects.
 */
export const ask = async (url, options) => {
  const answer = await begin(url, options);
  return { status: answer.statusCode, headers: answer.headers, body: await bodyOf(answer) };
};

export const networking = ({ system, emit }) => {
  const running = new Map();
  let lastId = 0;
  const send = async (method, url, id, headers, data, responseType, incrementalUpdates) => {
    // This stands before the first `await`, so that `abortRequest` finds the controller as soon as
    // `send` has returned.
    running.set(id, new AbortController());
    const { signal } = running.get(id);
    try {
      const body = data.base64 ? Buffer.from(data.base64, 'base64') : data.string;
      const answer = await begin(url, { method, headers, body, signal });
      emit('didReceiveNetworkResponse', [id, answer.statusCode, answer.headers, url]);
      // `setEncoding` holds back a character whose bytes are split between two chunks, so each
      // piece is whole text.
      if (incrementalUpdates && responseType === 'text') {
        for await (const text of answer.setEncoding('utf8'))
          emit('didReceiveNetworkIncrementalData', [id, text, 0, -1]);
      } else {
        const encoding = responseType === 'base64' ? 'base64' : 'utf8';
        emit('didReceiveNetworkData', [id, (await bodyOf(answer)).toString(encoding)]);
      }
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      // An aborted request ends without an event. Any other failure comes as the completing event,
      // with the message where a success has null.
      if (!signal.aborted) setImmediate(emit, 'didCompleteNetworkResponse', [id, error.message]);
    }
  };
  // On iOS the id is made here and told before the request starts, so the caller knows it when the
  // first event arrives. On Android the caller brings the id.
  const sendOnIos = ({ method, url, headers, data, responseType, incrementalUpdates }, tellId) => {
    lastId += 1;
    tellId(lastId);
    void send(method, url, lastId, Object.entries(headers), data, responseType, incrementalUpdates);
  };
  return { sendRequest: system === 'ios' ? sendOnIos : send, abortRequest: (id) => running.get(id)?.abort() };
};

export const expoFetch = ({ SharedObject }) => {
  // Filled by `start`, read by the response's members: before `start` has resolved there is no
  // entry, and reading the status throws.
  const answers = new WeakMap();
  class NativeResponse extends SharedObject {
    get _rawHeaders() {
      return Object.entries(answers.get(this).headers).map(([name, value]) => [name, String(value)]);
    }
    get status() {
      return answers.get(this).status;
    }
    get url() {
      return answers.get(this).url;
    }
    async startStreaming() {
      return new Uint8Array(answers.get(this).body);
    }
    async arrayBuffer() {
      // A small Buffer can be a view into a larger shared pool. The copy has a buffer of its own,
      // exactly as long as the body.
      return new Uint8Array(answers.get(this).body).buffer;
    }
    async text() {
      return answers.get(this).body.toString();
    }
  }
  class NativeRequest {
    #aborting = new AbortController();
    constructor(response) {
      this.response = response;
    }
    async start(url, { method, headers }, body) {
      answers.set(this.response, {
        url,
        ...(await ask(url, { method, headers, body, signal: this.#aborting.signal })),
      });
    }
    cancel() {
      this.#aborting.abort();
    }
  }
  return { NativeRequest, NativeResponse };
};
