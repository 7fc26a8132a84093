import type { World } from '../twin';
import { claimsOf, type Reader } from './readers';

export const PROJECT = 'demo-zentora';

export interface MailedCode {
  email: string;
  newEmail?: string;
  requestType: string;
  oobCode: string;
}

/** The identity emulator's side of the readers: their accounts, passwords and the claims of their tokens. */
export function accountsAt(address: string) {
  async function ask<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
    const answer = await fetch(`${address}${path}`, {
      method,
      headers: { authorization: 'Bearer owner', 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`The identity emulator answers ${answer.status} to ${method} ${path}`);
    return (await answer.json()) as Answer;
  }
  const accounts = `/identitytoolkit.googleapis.com/v1/projects/${PROJECT}/accounts`;

  const setClaims = (reader: Reader) =>
    ask('POST', `${accounts}:update`, { localId: reader.uid, customAttributes: JSON.stringify(claimsOf(reader)) });

  return {
    setClaims,
    async create(reader: Reader, password: string) {
      const { uid, email, name, emailVerified } = reader;
      await ask('POST', accounts, { localId: uid, email, displayName: name, emailVerified, password });
      await setClaims(reader);
    },
    remove: ({ uid }: Reader) => ask('POST', `${accounts}:delete`, { localId: uid }),
    removeAll: () => ask('DELETE', `/emulator/v1/projects/${PROJECT}/accounts`),
    mailedCodes: async () =>
      (await ask<{ oobCodes: MailedCode[] }>('GET', `/emulator/v1/projects/${PROJECT}/oobCodes`)).oobCodes,
  };
}

export const accountsOf = (world: World) => accountsAt(world.addresses.identity);
