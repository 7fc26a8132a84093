import { type ClientConfig, type HttpAnswer, HttpError, toRequest } from '../../../services/client';
import type { Operation } from '../../../services/operation';
import { AuthenticationApi, ProfileApi, UserApi } from '../../../services/profile';
import { SubscriptionApi, SubscriptionV2Api } from '../../../services/subscription';
import { OrvoLogger } from '../logger';
import type { CapiSettings } from './types';

const logger = OrvoLogger.get('capi.api.config');

export const CapiApiTypes = {
  /** HTTP statuses, but for 0 (no answer) and 1 (a successful answer that names an exception). */
  ResponseErrorCodes: {
    UnauthorizedAccess: 401,
    Forbidden: 403,
    NotFound: 404,
    RequestTimeout: 408,
    InternalServerError: 500,
    ServiceUnavailable: 503,
    UnknownError: 0,
    HeaderExceptionError: 1,
  },
} as const;
const Codes = CapiApiTypes.ResponseErrorCodes;

const messages: Record<number, string> = {
  [Codes.UnauthorizedAccess]: 'Unauthorized Access',
  [Codes.Forbidden]: 'Forbidden',
  [Codes.NotFound]: 'Not Found',
  [Codes.RequestTimeout]: 'Request Timeout',
  [Codes.InternalServerError]: 'Internal Server Error',
  [Codes.ServiceUnavailable]: 'Service Unavailable',
  [Codes.HeaderExceptionError]: 'Header Exception Error',
};

/** No `OrvoError`, and no mapper knows it: only its log line tells the status. */
export interface CapiResponseError {
  name: string;
  message: string;
}

export const CapiResponseErrors = {
  forCode: (code: number): CapiResponseError => ({ name: String(code), message: messages[code] ?? 'Unknown Error' }),
};

const refuse = (code: number, url: string): never => {
  const record = CapiResponseErrors.forCode(code);
  logger.error(`CAPI Response Error | ${JSON.stringify(record)} | Request Url: ${url}`);
  throw record;
};

const namesException = ({ headers }: HttpAnswer) =>
  Object.entries(headers).some(([name, value]) => name.toLowerCase() === 'x-exception-message' && value);

export const hasBody = ({ data }: HttpAnswer) => data !== undefined && data !== null && data !== '';

interface ApiClass<Client> {
  new (config: ClientConfig): Client;
  readonly operations: Record<string, Operation>;
}
type Send = (...values: unknown[]) => Promise<HttpAnswer>;

/** Makes clients of the services' own classes that send these headers and fail with a `CapiResponseError`. */
export const createCapiHttpClient =
  (headers: CapiSettings['headers']) =>
  <Client>(Api: ApiClass<Client>, basePath: string): Client => {
    const client = new Api({ basePath, headers }) as Record<string, Send>;
    for (const [name, operation] of Object.entries(Api.operations)) {
      const send = client[name] as Send;
      client[name] = async (...values) => {
        let url = '';
        let answer: HttpAnswer;
        try {
          url = `${basePath}${toRequest(operation, values).url}`;
          answer = await send(...values);
        } catch (error) {
          return refuse((error instanceof HttpError && error.status) || Codes.UnknownError, url);
        }
        if (namesException(answer)) refuse(Codes.HeaderExceptionError, url);
        if (!hasBody(answer)) logger.warn(`CAPI Response Undefined | Request Url: ${url}`);
        return answer;
      };
    }
    return client as Client;
  };

const factory =
  <Client>(Api: ApiClass<Client>) =>
  ({ basePath, headers }: CapiSettings) =>
    createCapiHttpClient(headers)(Api, basePath);

export const CapiApis = {
  subscription: factory(SubscriptionV2Api),
  authentication: factory(AuthenticationApi),
  profile: factory(ProfileApi),
  profileSubscription: factory(SubscriptionApi),
  user: factory(UserApi),
};
