/*
 * Chooses the texts and the closing analytics event of the email dialog by its mode. The text
 * getters call a translation hook, so they must run during a render; the event getter is a plain
 * function and may also run in a press handler.
 */
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import type { VerifyEmailMode } from '../emailChange';

export const useGetTitle = (mode: VerifyEmailMode) =>
  useTranslation('featureDialogs').t(
    mode === 'verify subscribed' ? "You've subscribed!\nNext step" : 'Check your email',
  );

export const useGetSubTitle = () => useTranslation('featureDialogs').t('We sent an email to');

/**
 * The English sentences are themselves the keys given to `t`, so rewording one also changes its
 * lookup.
 */
const instructions = {
  verify: 'Click on the link in that email to verify your email address',
  'verify subscribed': 'Click on the link in that email to complete your verification.',
  update: 'Click on the link in that email to verify and update your email address',
} as const;

export const useGetInstructions = (mode: VerifyEmailMode) => useTranslation('featureDialogs').t(instructions[mode]);

export const getCloseEventName = (mode: VerifyEmailMode) =>
  mode === 'update' ? AnalyticsEvents.UPDATE_EMAIL_MESSAGE_CLOSE : AnalyticsEvents.VERIFY_EMAIL_MESSAGE_CLOSE;
