/*
 * Answers for a reader's profile, sign-in by PIN, change of address, device sessions, comments
 * token and library key. Handlers find the reader through readersIn and change that Reader object
 * in place, so the other routes of the same world see the change. PINs are kept apart from the
 * readers: sendPin stores one and texts it, and isPin later uses it up. A PIN has to be sent
 * before the step that checks it, and a change of address has to be logged before its later steps.
 */
import { randomInt } from 'node:crypto';
import type { FastifyInstance, FastifyReply } from 'fastify';
import Type from 'typebox';
import {
  AuthenticationApi,
  CommentsApi,
  PageSuiteApi,
  type PinOutcome,
  ProfileApi,
  ProfileError,
  SessionApi,
  UserApi,
} from '../../profile';
import { answer, refuse } from '../answer';
import { LIBRARY_KEY } from '../editions/key';
import { outboxOf } from '../outside/outbox';
import type { World } from '../twin';
import { readersIn } from './signedIn';

/**
 * A plus sign and 8 to 15 digits, without spaces. Numbers are compared as exact text later on, so
 * one spelling matters.
 */
const PhoneNumber = Type.String({ pattern: '^\\+\\d{8,15}$' });
/**
 * Text and not a number, because a PIN may begin with zeros that a number would lose.
 */
const Pin = Type.String({ pattern: '^\\d+$' });
/**
 * Builds a body schema in which an unknown field is an error.
 */
const exactly = <Fields extends Record<string, Type.TSchema>>(fields: Fields) =>
  Type.Object(fields, { additionalProperties: false });

/** Unsigned, since the comments service of this machine only reads it. */
const unsignedToken = (payload: Record<string, unknown>) =>
  [{ alg: 'none', typ: 'JWT' }, payload]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.')
    .concat('.');

/**
 * Date.now counts milliseconds, while exp in a token counts whole seconds. At 1700000000500 ms, a
 * day of 86400 seconds gives 1700086400.
 */
const inSeconds = (seconds: number) => Math.floor(Date.now() / 1000) + seconds;

/**
 * Gives the message for the reader, or undefined when the shape is right, so that the caller can
 * go on to its next check with ??.
 */
const usernameProblem = (username: string) => {
  if (!/^[\w.-]{3,20}$/.test(username)) return 'A username has 3 to 20 letters, digits, full stops or dashes.';
  return undefined;
};

export function profileRoutes(app: FastifyInstance, world: World) {
  const readers = readersIn(world);
  const outbox = outboxOf(world);
  /** The last PIN sent to a number, by what it is for. */
  const pins = world.seeded(() => new Map<string, string>());

  // A second PIN for the same purpose and number replaces the first, which then no longer works.
  const sendPin = (purpose: string, phoneNumber: string): PinOutcome => {
    // The upper bound is exclusive, so the number runs from 0 to 9999. Padding keeps four digits:
    // 42 becomes 0042.
    const pin = String(randomInt(10_000)).padStart(4, '0');
    pins().set(`${purpose} ${phoneNumber}`, pin);
    outbox().text({ to: phoneNumber, text: `${pin} is your Zentora one-time PIN. Share it with nobody.` });
    return { success: true };
  };
  /** A PIN serves once. */
  const isPin = (purpose: string, phoneNumber: string, pin: string) => {
    // Has to be put together just as in sendPin, or no PIN is ever found. The purpose in it keeps
    // a PIN for signing in from changing a number.
    const key = `${purpose} ${phoneNumber}`;
    // delete runs only after a match and gives true for the key it removes, so the same PIN fails
    // the second time.
    return pins().get(key) === pin && pins().delete(key);
  };
  const wrongPin = { success: false, error: ProfileError.OtpVerificationFailed };

  answer(
    app,
    ProfileApi,
    {
      v1ProfileRegisterPost: async (_source, _passwordless, _paywallId, reply) => {
        // Registering again keeps the existing profile. The answer waits until the claims are set,
        // so that a token fetched afterwards can carry them.
        await readers.updateClaims(readers.register(reply));
      },
      v1ProfileGet: (reply) => {
        const { username, phoneNumber } = readers.signedIn(reply);
        return { profile: { username, phonenumber: phoneNumber } };
      },
      v1ProfileDeletePost: async (reply) => {
        await readers.remove(readers.signedIn(reply));
        return { success: true };
      },
      v1ProfileUpdateusernameUsernamePost: (username, reply) => {
        const reader = readers.signedIn(reply);
        const owner = readers.byUsername(username);
        // The shape is judged first, then the owner. byUsername ignores case, so Reader1 is taken
        // when someone else is reader1, but readers may change the case of their own name.
        const problem = usernameProblem(username) ?? (owner && owner !== reader && 'This username is taken.');
        if (problem) return { success: false, reasons: [{ fieldName: 'username', fieldMessage: problem }] };
        reader.username = username;
        return { success: true };
      },
      // The uid in the purpose ties the PIN to this reader: another one who asks for the same
      // number needs a PIN of their own. signedIn runs first, so no text goes out when it refuses.
      v1ProfileSendotpforphonenumberupdatePost: ({ phoneNumber }, reply) =>
        sendPin(`number of ${readers.signedIn(reply).uid}`, phoneNumber),
      v1ProfileCheckotpandupdatephoneNumberPost: ({ phoneNumber, otp }, reply) => {
        const reader = readers.signedIn(reply);
        if (!isPin(`number of ${reader.uid}`, phoneNumber, otp)) return wrongPin;
        const owner = readers.byPhoneNumber(phoneNumber);
        // The PIN is used up by now, so another try needs a new one.
        if (owner && owner !== reader) return { success: false, error: ProfileError.PhoneNumberAlreadyInUse };
        reader.phoneNumber = phoneNumber;
        return { success: true };
      },
    },
    {
      v1ProfileSendotpforphonenumberupdatePost: exactly({ phoneNumber: PhoneNumber }),
      v1ProfileCheckotpandupdatephoneNumberPost: exactly({ phoneNumber: PhoneNumber, otp: Pin }),
    },
  );

  answer(
    app,
    AuthenticationApi,
    {
      v1AuthenticationSendotpPost: ({ phoneNumber }) =>
        readers.byPhoneNumber(phoneNumber)
          ? sendPin('password', phoneNumber)
          : { success: false, error: 'PhoneNumberNotFound' },
      v1AuthenticationAuthenticatePost: ({ phoneNumber, otp }) => {
        const reader = readers.byPhoneNumber(phoneNumber);
        // An unknown number gets the same answer as a wrong PIN, and isPin isn't asked at all.
        if (!reader || !isPin('password', phoneNumber, otp)) return wrongPin;
        // The emulator takes such a record for a custom token.
        return { success: true, token: JSON.stringify({ uid: reader.uid }) };
      },
    },
    {
      v1AuthenticationSendotpPost: exactly({ paywallId: Type.Integer(), phoneNumber: PhoneNumber }),
      v1AuthenticationAuthenticatePost: exactly({ paywallId: Type.Integer(), phoneNumber: PhoneNumber, otp: Pin }),
    },
  );

  // The identity provider changes the address itself; the profile service only keeps the steps.
  const stepTo = (step: 'executed' | 'completed') => (reply: FastifyReply) => {
    // Without a logged request there is nothing to move on, hence the 404.
    const change = readers.signedIn(reply).emailChange ?? refuse(404, 'This reader has asked for no change of address');
    change.step = step;
    return { success: true };
  };
  answer(
    app,
    UserApi,
    {
      v1UserLogupdaterequestPost: ({ newEmailAddress }, reply) => {
        // Replaces an earlier request and starts again at logged. The reader's email stays as it
        // is until a token brings the new address to signedIn.
        readers.signedIn(reply).emailChange = { newEmailAddress, step: 'logged' };
        return { success: true };
      },
      v1UserExecutecurrentrequestGet: stepTo('executed'),
      v1UserCompletecurrentrequestGet: stepTo('completed'),
    },
    {
      v1UserLogupdaterequestPost: exactly({
        newEmailAddress: Type.String({ pattern: '^\\S+@\\S+$' }),
        paywallId: Type.Integer(),
      }),
    },
  );

  // Every device may be signed in. A test of the limit lets the operation answer {"result": false}.
  answer(app, SessionApi, {
    v1SessionDeviceIdGet: () => ({ result: true }),
    v1SessionDelete: () => ({ result: true }),
  });

  answer(app, CommentsApi, {
    v1CommentsSynctokenGet: (reply) => {
      const { uid, username } = readers.signedIn(reply);
      // A reader without a username has null, which goes out as empty text. The token lasts 86400
      // seconds, which is one day.
      return { token: unsignedToken({ exp: inSeconds(24 * 3600), user: { id: uid, username: username ?? '' } }) };
    },
  });

  answer(app, PageSuiteApi, {
    v1PageSuiteApikeyGet: (reply) => {
      // Called for its refusals alone: without a token or a profile the request ends here.
      readers.signedIn(reply);
      return Buffer.from(LIBRARY_KEY).toString('base64');
    },
  });
}
