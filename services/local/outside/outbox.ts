import { shared } from '../shared';

export interface SentMail {
  at: string;
  to: string;
  subject: string;
  text: string;
  /** What the reader is asked to open. */
  link?: string;
  /** The texts of the files that the app attached to a mail of its own. */
  attachments?: string[];
}

export interface SentText {
  at: string;
  to: string;
  text: string;
}

/** The mails and text messages that the services would send. People and tests read them at the control address. */
class Outbox {
  readonly mails: SentMail[] = [];
  readonly texts: SentText[] = [];

  mail(mail: Omit<SentMail, 'at'>) {
    this.mails.unshift({ at: new Date().toISOString(), ...mail });
  }

  text(text: Omit<SentText, 'at'>) {
    this.texts.unshift({ at: new Date().toISOString(), ...text });
  }
}

export const outboxOf = shared(() => new Outbox());
