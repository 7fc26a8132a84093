import dayjs from 'dayjs';
import 'dayjs/locale/af';
import relativeTime from 'dayjs/plugin/relativeTime';

// Whole units that have passed: 59 seconds are "59s", 119 seconds "1m".
dayjs.extend(relativeTime, {
  rounding: Math.floor,
  thresholds: [
    { l: 's', r: 1 },
    { l: 'ss', r: 59, d: 'second' },
    { l: 'm', r: 1 },
    { l: 'mm', r: 59, d: 'minute' },
    { l: 'h', r: 1 },
    { l: 'hh', r: 23, d: 'hour' },
    { l: 'd', r: 1 },
    { l: 'dd', r: 29, d: 'day' },
    { l: 'M', r: 1 },
    { l: 'MM', r: 11, d: 'month' },
    { l: 'y', r: 1 },
    { l: 'yy', d: 'year' },
  ],
});

const shortForms = { s: '1s', ss: '%ds', m: '1m', mm: '%dm', h: '1h', hh: '%dh', d: '1d', dd: '%dd' };

/** Sets the language of all dates, with short relative times: "5m ago", "5m gelede". */
export function setMomentLocale(language: string) {
  const locale = dayjs.Ls[language] ?? dayjs.Ls.en;
  if (locale) dayjs.locale({ ...locale, relativeTime: { ...locale.relativeTime, ...shortForms } });
}

export { dayjs };
