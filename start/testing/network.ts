import axios, { AxiosError } from 'axios';
import { deployment } from '../../deployments';
import { wait } from './clock';

export interface Request {
  /** Method and path, as in "GET /v1/bookmarks". */
  call: string;
  query: Record<string, unknown>;
  body: unknown;
  headers: Record<string, unknown>;
}

/** Status 200 unless it says otherwise. */
export type Answer = { status?: number; data?: unknown; headers?: Record<string, string> } | 'no connection';
type Answering = Answer | ((request: Request) => Answer | Promise<Answer>);
type Call = string | RegExp;

export interface HeldRequest extends Request {
  /** Settles once the app has taken the answer in. */
  answer: (answer: Answer) => Promise<void>;
}

export const REMOTE_CONFIG = `GET ${new URL(deployment.addresses.remoteConfig).pathname}`;
export const COMMENTS = `POST ${new URL(deployment.comments.live).pathname}`;

/**
 * The framework asks for the plans at every load of the configuration. That request goes by this name and stays out of
 * the lists, so that it isn't taken for the app's own, which has the same path. Only the framework's agent is empty.
 */
export const FRAMEWORK_PRODUCTS = 'the framework asks';
const isFrameworkProducts = ({ call, headers }: Request) =>
  call.startsWith('GET /v2/subscription/products/') && headers['User-Agent'] === '';

/**
 * Every start without a reader asks for the traffic's regions, and then sends all push topics again. Unless a test has
 * given an answer under this very call, the request waits for ever and stays out of the lists.
 */
const TRAFFIC_REGIONS = '/v2/traffic/regions';
const isUnheard = (url: string) =>
  url.endsWith(TRAFFIC_REGIONS) && !answers.some(([call]) => call === `GET ${TRAFFIC_REGIONS}`);

const RECORDER = /^(POST \/record$|GET \/answers\/|POST \/devices\/)/;

const requests: Request[] = [];
let answers: [Call, Answering][] = [];

const matches = (pattern: Call, call: string) => (typeof pattern === 'string' ? pattern === call : pattern.test(call));

/** From now on, before any earlier answer. */
const answerWith = (call: Call, answer: Answering) => void answers.unshift([call, answer]);

/** Keeps these requests waiting. Each joins the list as it comes, for the test to answer. */
const hold = (call: Call) => {
  const held: HeldRequest[] = [];
  answerWith(
    call,
    (request) =>
      new Promise((resolve) => {
        const answer = (given: Answer) => {
          resolve(given);
          return wait();
        };
        held.push({ ...request, answer });
      }),
  );
  return held;
};

/** Stands in for every service. What a test has given no answer for is not found. */
export const network = {
  /** Oldest first, but for what the outside SDKs tell their recorder. */
  requests,
  /** The calls of the requests so far: all, or those that match. */
  calls: (only: Call = /./) => requests.map(({ call }) => call).filter((call) => matches(only, call)),
  answer: answerWith,
  hold,
};

export const resetNetwork = () => {
  requests.length = 0;
  answers = [
    [REMOTE_CONFIG, { data: {} }],
    // Its outcome would stand among the actions that every test sees.
    [FRAMEWORK_PRODUCTS, () => new Promise(() => {})],
    ['GET /v1/profile', { data: { profile: { username: null, phonenumber: null } } }],
    // Every article asks for its comments, and a failure would show a snackbar.
    [COMMENTS, { data: { data: { story: null } } }],
    ['GET /v1/comments/synctoken', { data: { token: '' } }],
    // Any other answer signs the reader out again.
    [/^(GET|DELETE) \/v1\/session\b/, { data: { result: true } }],
  ];
};

const readBody = (body: unknown) => {
  try {
    return typeof body === 'string' ? JSON.parse(body) : body;
  } catch {
    return body;
  }
};

const send = async (method: string, address: string, sent: Omit<Request, 'call'>) => {
  const { pathname, searchParams } = new URL(address, 'http://any');
  const query = { ...Object.fromEntries(searchParams), ...sent.query };
  const request = { ...sent, call: `${method.toUpperCase()} ${pathname}`, query, body: readBody(sent.body) };
  if (isFrameworkProducts(request)) request.call = FRAMEWORK_PRODUCTS;
  else if (!RECORDER.test(request.call)) requests.push(request);
  const [, answering = { status: 404 }] = answers.find(([call]) => matches(call, request.call)) ?? [];
  const answer = typeof answering === 'function' ? await answering(request) : answering;
  return answer === 'no connection' ? undefined : { status: 200, data: '' as unknown, headers: {}, ...answer };
};

axios.defaults.adapter = async (config) => {
  const { method = 'get', url = '', params: query, data: body, headers } = config;
  if (isUnheard(url)) return new Promise(() => {});
  const answer = await new Promise<Awaited<ReturnType<typeof send>>>((resolve, reject) => {
    const giveUp = () => reject(new AxiosError(`timeout of ${config.timeout}ms exceeded`, 'ECONNABORTED', config));
    const limit = config.timeout ? setTimeout(giveUp, config.timeout) : undefined;
    send(method, url, { query, body, headers: { ...headers } })
      .then(resolve, reject)
      .finally(() => clearTimeout(limit));
  });
  if (!answer) throw new AxiosError('Network Error', 'ERR_NETWORK', config);
  const response = { ...answer, statusText: '', config };
  if (answer.status < 400) return response;
  throw new AxiosError(`Request failed with status code ${answer.status}`, '', config, null, response);
};

globalThis.fetch = async (address, { method = 'GET', body, headers } = {}) => {
  const answer = await send(method, String(address), { query: {}, body, headers: { ...headers } });
  if (!answer) throw new TypeError('Network request failed');
  const { status, data } = answer;
  const text = async () => (typeof data === 'string' ? data : JSON.stringify(data));
  return { ok: status < 400, status, text, json: async () => JSON.parse(await text()) } as Response;
};
