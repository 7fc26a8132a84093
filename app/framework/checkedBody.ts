import type { HttpAnswer } from '../../services/client';
import { fixInconsistentServerResponse } from './ApiError';

/** The body of an answer that names no exception of the server. */
export const checkedBody = async <Data>(call: Promise<HttpAnswer<Data>>): Promise<Data> =>
  fixInconsistentServerResponse(await call).data;

/** For services whose answers are taken as they come. */
export const bodyOf = async <Data>(call: Promise<HttpAnswer<Data>>): Promise<Data> => (await call).data;
