/*
 * Supplies the month dialog with the texts on its wheels and turns a picked pair back into the
 * stored title and date. The wheels work with names, so a month's number is found by its place in
 * the full list of twelve.
 */
import { useSelector } from '../../core';
import { getSelectedEditionArchive } from '../selectors';
import {
  combineMonthAndYear,
  generateCurrentMonth,
  generateRangeOfMonths,
  generateRangeOfYears,
} from './EPubDateUtils';

export const yearTitles = generateRangeOfYears;

export const monthTitles = (startDate?: string, year?: string) =>
  generateRangeOfMonths(startDate, year).map(({ monthTitle }) => monthTitle);

export const createFormattedMonthTitle = (month: string, year: string) => `${month} ${year}`;

/**
 * The list is asked for without a year, so it holds all twelve months and the index is the true
 * month: "March" and "2018" give "1-3-2018". An unknown name has index -1, which becomes 0 and
 * then falls back to 1.
 */
export const createFormattedMonthDateString = (month: string, year: string) =>
  combineMonthAndYear(year, monthTitles().indexOf(month) + 1 || 1, '-');

export const generatePickerItems = (texts: string[]) => texts.map((text) => ({ label: text, value: text }));

/**
 * Until a month has been stored, today's stands in for it.
 */
const useSelectedMonth = () => {
  const selected = useSelector(getSelectedEditionArchive);
  return selected.monthDate ? selected : generateCurrentMonth();
};

/** Where the dialog's wheels start. */
export const useGetYear = (startDate?: string) => {
  const { monthDate } = useSelectedMonth();
  const years = yearTitles(startDate);
  // Looks for the year inside the date, as "2018" in "1-6-2018". A year outside the archive's
  // range falls back to the newest.
  return years.find((year) => monthDate.includes(year)) ?? years[0] ?? '';
};

export const useGetMonth = () => {
  // The first word of a title such as "June 2018". A name not in the current list, for instance
  // after a change of language, falls back to the first month.
  const [name] = useSelectedMonth().monthTitle.split(' ');
  return monthTitles().find((month) => month === name) ?? monthTitles()[0] ?? '';
};
