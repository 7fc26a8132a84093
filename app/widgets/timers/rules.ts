/*
 * Turns configured entries into timers, decides which of them to show, and works out their
 * figures. Parsing comes first: it makes each instant a number or undefined, which the filter and
 * getTime rely on. Nothing is stored here, but the figures depend on the clock at the moment of
 * the call.
 */
import { asText } from '../../core';
import type { TimerRecord } from '../../core/config';
import { dayjs } from '../../i18n';
import type { TimerDefinition, UserTimerSetting } from './types';

const UNKNOWN = 'unknown';

/**
 * Entries without an id all get the same one, so a reader's choice about one of them holds for
 * all.
 */
export const idOf = (entry?: TimerRecord) => asText(entry?.timerId ?? UNKNOWN);

/** An unreadable date counts as absent. */
const instantOf = (value?: string) => {
  // The null matters: dayjs takes undefined for the present moment, and a missing date would count
  // as now.
  const date = dayjs(value || null);
  return date.isValid() ? date.valueOf() : undefined;
};

export const parseConfigTimers = (entries?: TimerRecord[]): TimerDefinition[] =>
  (entries ?? []).map((entry) => ({
    timerId: idOf(entry),
    header: asText(entry.header ?? UNKNOWN),
    countdownTo: instantOf(entry.countdownTo),
    countFrom: instantOf(entry.countFrom),
    showTill: instantOf(entry.showTill),
    showAfter: instantOf(entry.showAfter),
  }));

/** Those that are due, have something to count, and that the reader has not closed. */
export const filterTimers = (timers: TimerDefinition[], settings: UserTimerSetting[], now = Date.now()) =>
  timers.filter(({ timerId, showAfter = now, showTill = now, countdownTo, countFrom }) => {
    // A missing bound defaults to now and so excludes nothing. Both bounds belong to the period.
    if (showAfter > now || showTill < now) return false;
    // Compared with undefined because 0 is a valid instant.
    if (countdownTo === undefined && countFrom === undefined) {
      console.warn(`Timer ${timerId} does not specify either of countdown or countup. Hiding it.`);
      return false;
    }
    return !settings.some((setting) => setting.timerId === timerId && setting.doNotShowAgain);
  });

const figuresOf = (milliseconds: number) => {
  // A target that has passed gives a negative span, which is raised to zero.
  const minutes = Math.max(0, milliseconds) / 60_000;
  // Days run on without limit while hours and minutes wrap: 1500 minutes are 1.04 days, 1 hour and
  // 0 minutes.
  return { days: minutes / 1440, hours: (minutes / 60) % 24, minutes: minutes % 60 };
};
const getCountdown = (target: number) => figuresOf(target - Date.now());
const getCountup = (start: number) => figuresOf(Date.now() - start);

export const getTime = (timerId: string, countFrom?: number, countdownTo?: number) => {
  if (countdownTo !== undefined) {
    if (countFrom !== undefined) {
      console.warn(`Countdown ${timerId} specifies both a countdown and countup. Defaulting to countdown.`);
    }
    return getCountdown(countdownTo);
  }
  if (countFrom !== undefined) return getCountup(countFrom);
  console.warn(`Countdown ${timerId} specifies neither a countdown or a countup. Defaulting to 0 timer.`);
  return figuresOf(0);
};

/**
 * Rounds down, so the last 59 seconds of a countdown show 00. Padding only lengthens: 5 becomes 05
 * and 123 stays as it is.
 */
export const formattedTime = (figure: number) => String(Math.floor(figure)).padStart(2, '0');
