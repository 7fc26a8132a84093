/*
 * Serves made-up figures for currencies, commodities, share indices, grain futures and meat
 * through one Twin that answers three API classes. Fixed tables hold the base levels; indicators,
 * futures and the meat handler shift them with chance, keyed by a name and the day, and in
 * indicators also by the minute. No figures are stored between requests: an answer comes from the
 * tables and the clock alone.
 */
import { CommoditiesApi, CurrenciesApi, IndicesApi, type MarketIndicator } from '../../markets';
import { answer, refuse } from '../answer';
import { chance } from '../chance';
import { dayFromNow } from '../southAfrica';
import { environmentsOf, type Twin } from '../twin';

/**
 * Without digits, indicators shows two decimals. The yen asks for 4, since 0.1173 would otherwise
 * shrink to 0.12.
 */
type Instrument = [english: string, afrikaans: string, price: number, digits?: number];

const currencies: Instrument[] = [
  ['Rand - Dollar', 'Rand - Dollar', 17.62],
  ['Rand - Pound', 'Rand - Pond', 23.41],
  ['Rand - Euro', 'Rand - Euro', 20.08],
  ['Rand - Aus dollar', 'Rand - Aus. dollar', 11.54],
  ['Rand - Yen', 'Rand - Jen', 0.1173, 4],
  ['Rand - Pula', 'Rand - Pula', 1.31],
];
const commodities: Instrument[] = [
  ['Gold', 'Goud', 3384.2],
  ['Platinum', 'Platinum', 1342],
  ['Palladium', 'Palladium', 1108],
  ['Silver', 'Silwer', 38.16],
  ['Brent crude', 'Brent-ruolie', 68.75],
];
const jse: Instrument[] = [
  ['All Share', 'Alle Aandele', 98_312],
  ['Top 40', 'Top 40', 90_744],
  ['Financial 15', 'Finansieel 15', 21_530],
  ['Industrial 25', 'Industrieel 25', 141_206],
  ['Resource 10', 'Hulpbronne 10', 74_918],
];
/**
 * The handler for these passes no language, so indicators falls back to English and the second
 * element stays unread.
 */
const international: Instrument[] = [
  ['London 100', '', 8924],
  ['New York Composite', '', 20_631],
  ['Tokyo 225', '', 41_820],
  ['Frankfurt 40', '', 24_103],
  ['Hong Kong', '', 24_884],
];

/**
 * Where the locale writes a decimal comma, it becomes a point. A string pattern replaces the first
 * comma only, so this relies on thousands not being parted by commas.
 */
const grouped = (price: number, digits: number) =>
  price.toLocaleString('en-ZA', { minimumFractionDigits: digits, maximumFractionDigits: digits }).replace(',', '.');

/** Prices drift a little each minute around the day's level. */
function indicators(instruments: Instrument[], language = 'Eng'): MarketIndicator[] {
  if (language !== 'Eng' && language !== 'Afr') refuse(400, 'language is "Eng" or "Afr"');
  const minute = Math.floor(Date.now() / 60_000);
  return instruments.map(([english, afrikaans, price, digits = 2]) => {
    // With draws from 0 to 1 the day's level lies between -1.44 and 1.56 percent, and the minute
    // adds at most 0.1 either way. Draws of 0.8 and 0.7 give 0.96 + 0.04 = 1, so gold at 3384.2
    // shows 3418.04.
    const ofDay = (chance(english, dayFromNow())() - 0.48) * 3;
    const movement = Number((ofDay + (chance(english, minute)() - 0.5) * 0.2).toFixed(2));
    return {
      description: language === 'Afr' ? afrikaans : english,
      price: grouped(price * (1 + movement / 100), digits),
      movement,
      movementDescription: movement.toFixed(2),
    };
  });
}

export const grain = ['White maize', 'Yellow maize', 'Wheat', 'Sunflower', 'Soya'];
/**
 * Matched to grain by index, so both lists must keep the same order and length; a grain without a
 * price here starts from 4000.
 */
const grainPrices = [4126, 4038, 6275, 9310, 7844];
const monthsAhead = [1, 2, 3, 5, 7, 9, 12, 15, 19];

/** "MAR 27" */
const contractMonth = (ahead: number) => {
  // The month in the text counts from 1 and Date.UTC counts from 0. Months past December roll into
  // the next year: 2026-11 with 5 ahead gives "APR 27".
  const [year = 0, month = 0] = dayFromNow().split('-').map(Number);
  const [, , name = '', fullYear = ''] = new Date(Date.UTC(year, month - 1 + ahead)).toUTCString().split(' ');
  return `${name.toUpperCase()} ${fullYear.slice(2)}`;
};

const futures = () =>
  grain.flatMap((description, index) =>
    monthsAhead.map((ahead) => {
      // The draws are taken in sequence: whether the contract traded, its last price if it did,
      // then the day's high. An extra draw in between would change the later figures.
      const next = chance(description, ahead, dayFromNow());
      const openingPrice = Math.round((grainPrices[index] ?? 4000) * (1 + ahead * 0.004));
      // Some contracts aren't traded all day.
      const lastTradedPrice = next() < 0.12 ? openingPrice : Math.round(openingPrice * (0.985 + next() * 0.03) * 5) / 5;
      return {
        contract: `${contractMonth(ahead)} ${description}`,
        description,
        openingPrice,
        lastTradedPrice,
        // The day's highest price, whatever its name says.
        highVolume: Math.ceil(Math.max(openingPrice, lastTradedPrice) * (1 + next() * 0.004)),
      };
    }),
  );

/** Cents a kilogram. */
const meat: [english: string, afrikaans: string, price: number][] = [
  ['Beef, class A', 'Bees, klas A', 6412],
  ['Beef, class C', 'Bees, klas C', 5338],
  ['Lamb, class A', 'Lam, klas A', 9874],
  ['Mutton, class C', 'Skaap, klas C', 7420],
  ['Pork', 'Vark', 3655],
  ['Chicken, fresh', 'Hoender, vars', 3912],
];

export const markets: Twin = {
  name: 'markets',
  at: environmentsOf('markets'),
  routes(app) {
    answer(app, CurrenciesApi, { v1CurrenciesGet: (_currency, language) => indicators(currencies, language) });
    answer(app, CommoditiesApi, {
      v1CommoditiesGet: (language) => indicators(commodities, language),
      v1CommoditiesAfgriGet: futures,
      // The current price is 97 to 103 percent of the table's: beef at 6412 with a draw of 0.75
      // becomes 6508.
      v1CommoditiesAmtGet: (language) =>
        meat.map(([english, afrikaans, price]) => ({
          name: language === 'Afr' ? afrikaans : english,
          previousPrice: price,
          currentPrice: Math.round(price * (0.97 + chance(english, dayFromNow())() * 0.06)),
          previousDate: dayFromNow(-8),
          currentDate: dayFromNow(-1),
        })),
    });
    answer(app, IndicesApi, {
      v1IndicesJSEGet: (language) => indicators(jse, language),
      v1IndicesInternationalGet: () => indicators(international),
    });
  },
};
