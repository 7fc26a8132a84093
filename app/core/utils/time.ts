import { dayjs } from '../../i18n';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const until = (date: Date) => Math.max(0, date.getTime() - Date.now());
const since = (date: Date) => Math.max(0, Date.now() - date.getTime());

export const isYear = (date: Date) => date.getFullYear() === new Date().getFullYear();
export const isToday = (date: Date) => date.toDateString() === new Date().toDateString();

/** Time ahead or behind, in fractions of the unit. What is on the other side of now is 0. */
export const daysTo = (date: Date) => until(date) / DAY;
export const hoursTo = (date: Date) => (until(date) / HOUR) % 24;
export const minsTo = (date: Date) => (until(date) / MINUTE) % 60;
export const secsTo = (date: Date) => (until(date) / SECOND) % 60;
export const daysSince = (date: Date) => since(date) / DAY;
export const hoursSince = (date: Date) => (since(date) / HOUR) % 24;
export const minsSince = (date: Date) => (since(date) / MINUTE) % 60;

/** "5m ago" today, "5 Mar" this year, "5 Mar 2023" before; with the time of day when asked for. */
export const getTimeStamp = (value: Date | number | string | null | undefined, withTime = false): string => {
  if (!value) return '';
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) return '';
  const moment = dayjs(date).locale('en');
  if (isToday(date)) return moment.fromNow();
  return moment.format((isYear(date) ? 'D MMM' : 'D MMM YYYY') + (withTime ? ' h:mm A' : ''));
};
