/*
 * Works out from a title's `appears` and `since` on which days it was printed, so no list of
 * issues is kept. Days are handled as text and as midnight in UTC, and an issue's id can be turned
 * back into the issue.
 */
import type { Edition } from '../../editions';
import { dayFromNow } from '../southAfrica';
import { type Title, titles } from './titles';

/** A title on one of its days, written as 2024-03-05. */
export interface Issue {
  title: Title;
  day: string;
}

const DAY = 24 * 3600_000;
const dayAt = (time: number) => new Date(time).toISOString().slice(0, 10);

/**
 * Days written year first compare rightly as text. When `appears` is a number it is a weekday in
 * UTC, with 0 for Sunday.
 */
function appearsOn({ appears, since }: Title, day: string) {
  if (day < since || day > dayFromNow()) return false;
  if (appears === 'monthly') return day.endsWith('-01');
  return appears === 'daily' || appears === new Date(day).getUTCDay();
}

/** Newest first. A month is written as 2024-03. */
export function issuesOf(title: Title, { limit = Number.POSITIVE_INFINITY, month = '' }): Issue[] {
  const issues: Issue[] = [];
  // Steps back a day at a time; UTC has no summer time, so 24 hours is always one day. The limit
  // counts issues found, not days passed.
  for (let time = Date.parse(dayFromNow()); time >= Date.parse(title.since) && issues.length < limit; time -= DAY) {
    const day = dayAt(time);
    if (day.startsWith(month) && appearsOn(title, day)) issues.push({ title, day });
  }
  return issues;
}

/** Grows by one from each issue of a title to the next. */
export function numberOf({ title: { appears }, day }: Issue) {
  // March 2024 gives 2024 * 12 + 2 = 24290 for a monthly. A weekly counts whole weeks since 1970,
  // so its weekday doesn't matter: 2 March 2024 gives 2826, and a week later 2827.
  const date = new Date(day);
  if (appears === 'monthly') return date.getUTCFullYear() * 12 + date.getUTCMonth();
  return Math.floor(date.getTime() / (appears === 'daily' ? DAY : 7 * DAY));
}

export const idOf = ({ title, day }: Issue) => `${title.id.slice(0, 8)}-${day}`;

export function issueById(id: string): Issue | undefined {
  // Without a match `start` is undefined, and no title is found.
  const [, start, day = ''] = id.match(/^(\w{8})-(\d{4}-\d\d-\d\d)$/) ?? [];
  const title = titles.find((each) => each.id.slice(0, 8) === start);
  const time = Date.parse(day);
  // Writing the time back as a day refuses dates that don't exist: 2024-02-30 either fails to
  // parse or becomes 1 March.
  return title && time && dayAt(time) === day && appearsOn(title, day) ? { title, day } : undefined;
}

export const editionOf = (issue: Issue): Edition => ({
  id: idOf(issue),
  name: issue.day.split('-').reverse().map(Number).join('/'),
  publicationGUID: issue.title.id,
  publicationName: issue.title.name,
});

/** As it is printed: "Saturday 26 December 2026", and less of it on a magazine. */
export const dateLineOf = ({ title, day }: Issue) =>
  new Date(day)
    .toLocaleDateString(title.lang === 'af' ? 'af-ZA' : 'en-GB', {
      timeZone: 'UTC',
      weekday: title.magazine ? undefined : 'long',
      day: title.appears === 'monthly' ? undefined : 'numeric',
      month: 'long',
      year: 'numeric',
    })
    .replace(',', '');
