/*
 * Manages the readers' accounts in the Firebase emulator over HTTP. The methods of accounts go
 * through ask, which needs emulator.address to be set first; startEmulator fills it in once the
 * emulator reports its port.
 */
import { claimsOf, type Reader } from './readers';

export const PROJECT = 'demo-zentora';

export interface MailedCode {
  email: string;
  newEmail?: string;
  requestType: string;
  oobCode: string;
}

/** Where Firebase's emulator itself listens. The app reaches it through the identity twin. */
export const emulator = { address: '' };

/**
 * Any status outside the 200s throws, and a good answer must hold JSON, even where the caller
 * ignores it.
 */
async function ask<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
  const answer = await fetch(`${emulator.address}${path}`, {
    method,
    headers: { authorization: 'Bearer owner', 'content-type': 'application/json' },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(`The identity emulator answers ${answer.status} to ${method} ${path}`);
  return (await answer.json()) as Answer;
}
const path = `/identitytoolkit.googleapis.com/v1/projects/${PROJECT}/accounts`;

/** The identity provider's side of the readers: their accounts, passwords and the claims of their tokens. */
export const accounts = {
  // The claims are a JSON text inside the JSON body, hence the second stringify.
  setClaims: (reader: Reader) =>
    ask('POST', `${path}:update`, { localId: reader.uid, customAttributes: JSON.stringify(claimsOf(reader)) }),
  // The account must exist before its claims can be set. If that second call fails, the account
  // remains without them.
  async create(reader: Reader, password: string) {
    const { uid, email, name, emailVerified } = reader;
    await ask('POST', path, { localId: uid, email, displayName: name, emailVerified, password });
    await accounts.setClaims(reader);
  },
  remove: ({ uid }: Reader) => ask('POST', `${path}:delete`, { localId: uid }),
  removeAll: () => ask('DELETE', `/emulator/v1/projects/${PROJECT}/accounts`),
  mailedCodes: async () =>
    (await ask<{ oobCodes: MailedCode[] }>('GET', `/emulator/v1/projects/${PROJECT}/oobCodes`)).oobCodes,
};
