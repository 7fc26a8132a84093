import { randomUUID } from 'node:crypto';
import { accounts, type MailedCode } from '../readers/accounts';
import { shared } from '../shared';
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

function mail(world: World, { email, newEmail, requestType, oobCode }: MailedCode) {
  const letter = letters[requestType];
  if (!letter) return;
  const to = requestType === 'RECOVER_EMAIL' ? email : (newEmail ?? email);
  // The app reads neither the code nor the address where the query begins, so the mode stands first.
  const query = new URLSearchParams({ mode: letter.mode, oobCode, email: to });
  const { subject, text } = letter;
  outboxOf(world)().mail({ to, subject, text, link: `${world.addresses.site}/auth/action?${query}` });
}

const mailed = new Set<string>();

/** The emulator only lists the codes that are still unused. Their mails go to the outbox, where they stay. */
export async function collectMails(world: World) {
  for (const code of await accounts.mailedCodes()) {
    if (!mailed.has(code.oobCode)) mail(world, code);
    mailed.add(code.oobCode);
  }
}

/** By code. The emulator makes none after a change by link, so these are ours. */
export const recoveriesOf = shared(() => new Map<string, MailedCode>());

/** Tells the old address of a change that was just applied. */
export function mailRecovery(world: World, { email, newEmail }: MailedCode) {
  const recovery = { email, newEmail, requestType: 'RECOVER_EMAIL', oobCode: randomUUID() };
  recoveriesOf(world)().set(recovery.oobCode, recovery);
  mail(world, recovery);
}

/** Every mail of the services and of the identity provider, newest first. */
export async function mailsOf(world: World): Promise<SentMail[]> {
  await collectMails(world);
  return outboxOf(world)().mails;
}
