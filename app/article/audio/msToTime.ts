/**
 * Turns milliseconds into clock text; part seconds are dropped and hours wrap at 24, so 3,723,999
 * gives "01:02:03".
 */
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "01:05"; from an hour on "01:02:03". */
export const msToTime = (ms: number) => {
  const seconds = Math.floor(ms / 1000);
  const hours = Math.floor(seconds / 3600) % 24;
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60];
  return (hours ? [hours, ...parts] : parts).map(twoDigits).join(':');
};
