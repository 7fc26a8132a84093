import { deployment } from '../../deployments';

const send = (path: string, body?: string) =>
  fetch(`${deployment.addresses.recorder}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: body ? { 'content-type': 'application/json' } : undefined,
    body,
  });

const AFTER_DRAWING = 100;

/** Tells the local services what an outside SDK would have been told. Never fails and keeps nobody waiting. */
export const record = (sdk: string, call: string, data: object): void => {
  try {
    const body = JSON.stringify({ sdk, call, data });
    // The screen that this tells of is drawn first.
    setTimeout(() => send('/record', body).catch(() => {}), AFTER_DRAWING);
  } catch {
    // A value that can't be written as JSON must not stop the caller.
  }
};

/** What the scene says that an outside SDK answers; nothing when it can't be asked. */
export const ask = async <Answer>(sdk: string, question: string): Promise<Answer | undefined> => {
  try {
    const response = await send(`/answers/${encodeURIComponent(sdk)}/${encodeURIComponent(question)}`);
    return response.ok ? await response.json() : undefined;
  } catch {
    return undefined;
  }
};
