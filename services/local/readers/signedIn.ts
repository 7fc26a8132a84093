import type { FastifyReply } from 'fastify';
import { jwtDecode } from 'jwt-decode';
import { refuse } from '../answer';
import type { World } from '../twin';
import { accounts, PROJECT } from './accounts';
import { newReader, type Reader, readersOf } from './readers';

interface IdentityToken {
  aud: string;
  exp: number;
  user_id: string;
  email?: string;
  name?: string;
}

/** The reader whose identity token the request carries. The emulator signs nothing, so there is no signature to check. */
export function tokenOf(reply: FastifyReply): IdentityToken {
  const sent = reply.request.headers.qduat;
  if (typeof sent !== 'string' || !sent) refuse(401, 'Nobody is signed in: the header qduat is missing');
  let token: IdentityToken;
  try {
    token = jwtDecode(sent);
  } catch {
    refuse(401, 'The header qduat holds no identity token');
  }
  if (token.aud !== PROJECT || !token.user_id) refuse(401, 'The identity token is not of this project');
  if (token.exp * 1000 < Date.now()) refuse(401, 'The identity token has expired');
  return token;
}

export function readersIn(world: World) {
  const readers = readersOf(world);
  return {
    signedIn(reply: FastifyReply): Reader {
      const { user_id, email } = tokenOf(reply);
      const reader = readers().get(user_id) ?? refuse(404, 'This reader has no profile yet');
      // The identity provider is where an address changes.
      reader.email = email ?? reader.email;
      return reader;
    },
    /** A reader who signed up in the app has an account and no profile. */
    register(reply: FastifyReply): Reader {
      const { user_id, email = '', name } = tokenOf(reply);
      const reader = readers().get(user_id) ?? newReader(user_id, email, name);
      readers().set(user_id, reader);
      return reader;
    },
    byPhoneNumber: (phoneNumber: string) =>
      [...readers().values()].find((reader) => reader.phoneNumber === phoneNumber),
    byUsername: (username: string) =>
      [...readers().values()].find((reader) => reader.username?.toLowerCase() === username.toLowerCase()),
    /** After this the next identity token carries the reader's new claims. */
    updateClaims: (reader: Reader) => accounts.setClaims(reader),
    async remove(reader: Reader) {
      readers().delete(reader.uid);
      await accounts.remove(reader);
    },
  };
}
