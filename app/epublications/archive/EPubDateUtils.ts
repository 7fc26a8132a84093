/*
 * Does the date arithmetic of the archive: the years and months on offer, the date strings sent
 * with a request, and the titles made from edition names. An archive's start is a month and a year
 * such as "6-2018", while a chosen month is written with a leading day, as "1-6-2018". Month names
 * come from dayjs, so they follow its current locale.
 */
import { configGet } from '../../core/config';
import { dayjs } from '../../i18n';

const DEFAULT_YEAR_RANGE = 5;

export const archiveYearRange = () => configGet().epub?.editionsArchiveYearRange ?? DEFAULT_YEAR_RANGE;

/**
 * The list hides the filter by holding an explicit `false`. A title that isn't listed, or a config
 * without the list, shows it.
 */
export const shouldDisplayArchiveFilter = (publicationId: string) =>
  configGet().epub?.editionsArchiveFilterExclusionList?.[publicationId] !== false;

/**
 * Index 0 takes the month and -1 the year of a two-part text. Empty or missing text gives
 * undefined, but a part that isn't a number gives NaN, so the callers below fall back with `||`
 * and not `??`.
 */
const partOf = (at: number) => (text: string | undefined, separator: string) => {
  const part = text?.split(separator, 2).at(at);
  return part ? Number(part) : undefined;
};

/** Of "6-2018". */
export const getMonthFromMonthYearString = partOf(0);
export const getYearFromMonthYearString = partOf(-1);

/** Newest first. */
export const generateRangeOfYears = (startDate?: string) => {
  const thisYear = dayjs().year();
  // Without a usable start year the configured range counts back from now: in 2024 a range of 5
  // starts at 2019 and gives six years, both ends included.
  const first = getYearFromMonthYearString(startDate, '-') || thisYear - archiveYearRange();
  return Array.from({ length: Math.max(0, thisYear - first + 1) }, (_, back) => String(thisYear - back));
};

/** Through December; in the archive's first year, from its first month. */
export const generateRangeOfMonths = (startDate?: string, year?: string) => {
  const isFirstYear = year && Number(year) === getYearFromMonthYearString(startDate, '-');
  // For a start of "6-2018", the year 2018 gives 6 and the slice below drops January to May. Any
  // other year gives 1 and keeps all twelve.
  const first = (isFirstYear && getMonthFromMonthYearString(startDate, '-')) || 1;
  return Array.from({ length: 12 }, (_, month) => ({
    monthTitle: dayjs(new Date(2000, month, 1)).format('MMMM'),
    monthDate: String(month + 1),
  })).slice(first - 1);
};

/**
 * The day is fixed at 1, so 2018 and 6 with "-" give "1-6-2018".
 */
export const combineMonthAndYear = (year: string | number, month: string | number, separator: string) =>
  [1, month, year].join(separator);

export const generateCurrentMonth = () => {
  const now = dayjs();
  return { monthTitle: now.format('MMMM YYYY'), monthDate: combineMonthAndYear(now.year(), now.month() + 1, '-') };
};

/** "5/3/2024" is "05 Mar 2024". A name that is no date stays as it is. */
export const getReaderTitleFromName = (name: string, separator = '/') => {
  // A missing day or month becomes 0, but the year has no default: its absence marks a name with
  // fewer than three parts, which is returned untouched.
  const [day = 0, month = 0, year] = name.split(separator).map(Number);
  if (year === undefined) return name;
  const date = new Date(year, month - 1, day);
  // Date rolls impossible days over, so 31/2 becomes a day in March. Comparing day and month with
  // the input catches that, and also fails for NaN, so such names stay as they are.
  return date.getDate() === day && date.getMonth() === month - 1 ? dayjs(date).format('DD MMM YYYY') : name;
};

/**
 * Going through Number drops leading zeros: "05/03/2024" becomes "2024/3/5". Names with fewer than
 * three parts come back unchanged.
 */
export const reverseReaderTitleFromName = (name: string, separator: string) => {
  const parts = name.split(separator);
  return parts.length < 3 ? name : parts.slice(0, 3).map(Number).reverse().join(separator);
};
