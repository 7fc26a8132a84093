import { accounts, type MailedCode } from '../readers/accounts';
import type { World } from '../twin';
import { outboxOf, type SentMail } from './outbox';

const letters: Record<string, { mode: string; subject: string; text: string }> = {
  PASSWORD_RESET: { mode: 'resetPassword', subject: 'Choose a new password', text: 'Open the link to choose one.' },
  VERIFY_EMAIL: { mode: 'verifyEmail', subject: 'Confirm your e-mail address', text: 'Open the link to confirm it.' },
  VERIFY_AND_CHANGE_EMAIL: {
    mode: 'verifyAndChangeEmail',
    subject: 'Confirm your new e-mail address',
    text: 'Open the link to use this address from now on.',
  },
  RECOVER_EMAIL: {
    mode: 'recoverEmail',
    subject: 'Your e-mail address was changed',
    text: 'Was it not you? Open the link to get the old address back.',
  },
};

/** The emulator says what it would mail, not when. */
const seen = new Map<string, string>();

function letterOf({ email, newEmail, requestType, oobCode }: MailedCode, site: string): SentMail[] {
  const letter = letters[requestType];
  if (!letter) return [];
  if (!seen.has(oobCode)) seen.set(oobCode, new Date().toISOString());
  const to = requestType === 'RECOVER_EMAIL' ? email : (newEmail ?? email);
  // The app reads neither the code nor the address where the query begins, so the mode stands first.
  const query = new URLSearchParams({ mode: letter.mode, oobCode, email: to });
  const { subject, text } = letter;
  return [{ at: seen.get(oobCode) ?? '', to, subject, text, link: `${site}/auth/action?${query}` }];
}

/** Every mail of the services and of the identity provider, newest first. */
export async function mailsOf(world: World): Promise<SentMail[]> {
  const codes = await accounts.mailedCodes();
  const letters = codes.reverse().flatMap((code) => letterOf(code, world.addresses.site));
  return [...letters, ...outboxOf(world)().mails].sort((one, other) => other.at.localeCompare(one.at));
}
