/**
 * Sets when a retry opens and words the time until then.
 */
const WAIT = 60_000;

export const getNextRetryDate = () => new Date(Date.now() + WAIT);

/**
 * Cuts to whole units and wraps at 60: 65 seconds left give "01" and "05".
 */
const twoDigits = (count: number) => String(Math.floor(count) % 60).padStart(2, '0');

/** The time that is left, as "00:42". */
export const durationToNextRetry = (date: Date) => {
  // A date already past counts as "00:00".
  const left = Math.max(date.getTime() - Date.now(), 0);
  return `${twoDigits(left / 60_000)}:${twoDigits(left / 1000)}`;
};
