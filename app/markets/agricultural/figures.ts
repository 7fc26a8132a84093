import { dayjs } from '../../i18n';

/** In per cent; 0 where a price is absent or 0. */
export const changeOf = (earlier?: number, later?: number) =>
  earlier && later ? ((later - earlier) / earlier) * 100 : 0;

/** To one decimal place, which is left off when it is 0. */
export const grainPrice = (price?: number) => (price === undefined ? '' : String(Number(price.toFixed(1))));

export const monthAndDay = (text = '') => {
  const date = dayjs(text);
  return date.isValid() ? date.format('MM/DD') : '';
};
