// The native halves of `XMLHttpRequest` and of Expo's `fetch`. They reach this machine and nothing else.
import { request } from 'node:http';

const THIS_MACHINE = /^(127\.0\.0\.1|(.+\.)?localhost)$/;

export const ask = (url, { method = 'GET', headers = [], body, signal } = {}) =>
  new Promise((resolve, reject) => {
    const { protocol, hostname, host, port, pathname, search } = new URL(url);
    if (protocol !== 'http:' || !THIS_MACHINE.test(hostname)) throw new Error(`Unable to resolve host "${hostname}"`);
    const length = body?.length ? { 'content-length': Buffer.byteLength(body) } : {};
    const options = { method, port, signal, headers: { host, ...length, ...Object.fromEntries(headers) } };
    const sent = request({ ...options, host: '127.0.0.1', path: pathname + search }, (answer) =>
      answer
        .toArray()
        .then(
          (parts) => resolve({ status: answer.statusCode, headers: answer.headers, body: Buffer.concat(parts) }),
          reject,
        ),
    );
    sent.on('error', reject).end(body?.length ? body : undefined);
  });

export const networking = ({ system, emit }) => {
  const running = new Map();
  let lastId = 0;
  const send = async (method, url, id, headers, data, responseType) => {
    running.set(id, new AbortController());
    const { signal } = running.get(id);
    try {
      const body = data.base64 ? Buffer.from(data.base64, 'base64') : data.string;
      const answer = await ask(url, { method, headers, body, signal });
      emit('didReceiveNetworkResponse', [id, answer.status, answer.headers, url]);
      emit('didReceiveNetworkData', [id, answer.body.toString(responseType === 'base64' ? 'base64' : 'utf8')]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      if (!signal.aborted) setImmediate(emit, 'didCompleteNetworkResponse', [id, error.message]);
    }
  };
  const sendOnIos = ({ method, url, headers, data, responseType }, tellId) => {
    lastId += 1;
    tellId(lastId);
    void send(method, url, lastId, Object.entries(headers), data, responseType);
  };
  return { sendRequest: system === 'ios' ? sendOnIos : send, abortRequest: (id) => running.get(id)?.abort() };
};

export const expoFetch = ({ SharedObject }) => {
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
