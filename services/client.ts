import { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { createHttp } from './http';
import { type Operation, pathOf, placesOf } from './operation';

/** What a service answered, without the request: that one carries the reader's token, and answers get logged. */
export interface HttpAnswer<Data = unknown> {
  status: number;
  statusText: string;
  headers: Record<string, string>;
  data: Data;
}

/** A call that got no answer, or one outside 2xx. Carries nothing of the request but its method and path. */
export class HttpError extends Error {
  name = 'HttpError';
  constructor(
    message: string,
    readonly code?: string,
    readonly response?: HttpAnswer,
    readonly method?: string,
    readonly path?: string,
  ) {
    super(message);
  }
  get status() {
    return this.response?.status;
  }
}

/**
 * A request that only reads ends after this many milliseconds, as a lost connection does. One that changes something
 * has no limit: it may still go through, and a reader who was told otherwise would pay twice.
 */
export const LONGEST_READ = 30_000;

/** The same limit for a read that no client class makes. */
export const readInTime = <Result>(read: (signal: AbortSignal) => Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const request = new AbortController();
    const limit = setTimeout(() => {
      reject(new HttpError('Network Error', 'ECONNABORTED'));
      request.abort();
    }, LONGEST_READ);
    read(request.signal)
      .then(resolve, reject)
      .finally(() => clearTimeout(limit));
  });

export interface ClientConfig {
  basePath: string;
  headers?: Record<string, string>;
  /**
   * Asked just before a call is sent, unless that brings headers of its own. Nothing: it goes at once. Else it waits,
   * and on "true" takes the headers of that moment.
   */
  hold?: () => Promise<boolean> | undefined;
}

type Client<Table> = {
  [Name in keyof Table]: Table[Name] extends Operation<infer Args, infer Answer>
    ? (...args: [...Args, options?: AxiosRequestConfig]) => Promise<HttpAnswer<Answer>>
    : never;
};

/** A browser names itself, and says so on the console each time it is told another name. */
function sendable(headers: Record<string, string> = {}) {
  const { 'User-Agent': userAgent, ...others } = headers;
  return userAgent === undefined || typeof document !== 'undefined' ? others : headers;
}

/** A class with one method for each operation of the table. Headers and address are given when an object is made. */
export function apiClass<Table extends Record<string, Operation>>(operations: Table) {
  class Api {
    static readonly operations = operations;
    constructor(config: ClientConfig) {
      const http = createHttp({
        baseURL: config.basePath,
        headers: { ...sendable(config.headers) },
        paramsSerializer: { indexes: null },
        responseType: 'json',
        transitional: { silentJSONParsing: false },
      });
      const call = async (operation: Operation, args: unknown[]) => {
        const request = toRequest(operation, args);
        const held = request.headers ? undefined : config.hold?.();
        if (held && (await held)) request.headers = sendable(config.headers);
        return send(http.request, request);
      };
      for (const [name, operation] of Object.entries(operations)) {
        Object.assign(this, { [name]: (...args: unknown[]) => call(operation, args) });
      }
    }
  }
  return Api as unknown as { new (config: ClientConfig): Client<Table>; readonly operations: Table };
}

/** One request, whose answer and errors hold nothing of what was sent. */
export async function send(request: AxiosInstance['request'], sent: AxiosRequestConfig): Promise<HttpAnswer> {
  try {
    return withoutRequest(await request(sent));
  } catch (error) {
    throw toHttpError(error, sent);
  }
}

function withoutRequest({ status, statusText, headers, data }: AxiosResponse): HttpAnswer {
  return { status, statusText, headers: { ...headers } as Record<string, string>, data };
}

/** The HTTP library's error holds the whole request. Nodes and browsers also word a lost connection differently. */
function toHttpError(error: unknown, sent: AxiosRequestConfig): unknown {
  if (!isAxiosError(error)) return error;
  const { code, response } = error;
  // Some forms show the message, and a parser's complaint tells a reader nothing.
  const message = error.name === 'SyntaxError' ? 'The answer could not be read' : error.message;
  const answered = response && withoutRequest(response);
  const isLost = !response && code !== 'ERR_CANCELED';
  return new HttpError(isLost ? 'Network Error' : message, code, answered, sent.method, sent.url);
}

const missing = (name: string) => {
  throw new Error(`${name} is missing`);
};

export function toRequest(operation: Operation, args: unknown[]): AxiosRequestConfig {
  const names = placesOf(operation).map(({ name }) => name);
  const params = Object.fromEntries(names.map((name, index) => [name, args[index]]));
  const rest = args.slice(names.length);
  const url = pathOf(operation, (name) => {
    const value = String(params[name] ?? missing(name));
    delete params[name];
    // Every HTTP stack resolves these two before sending, in any spelling: the call would reach another address.
    if (value === '.' || value === '..') throw new Error(`${name} cannot be "${value}"`);
    return encodeURIComponent(value);
  });
  const data = operation.hasBody ? rest.shift() : undefined;
  const limit = operation.onlyReads && { timeout: LONGEST_READ };
  return { method: operation.method, url, params, data, ...limit, ...(rest[0] as AxiosRequestConfig) };
}
