/*
 * Builds the list of titles that editions are made for, once, when the module loads. Language, day
 * and colour are worked out from a publication's name and its place in the list. The entry in
 * `magazines`, if there is one, is spread last and so replaces those values.
 */
import { publications } from '../../../app/epublications/publications';
import { chance } from '../chance';

export type Desk = 'news' | 'world' | 'business' | 'opinion' | 'life' | 'travel' | 'sport';

/** How a magazine's name stands on its cover. */
export type Lettering = 'box' | 'spaced' | 'capitals' | 'serif' | 'italic';

export interface Title {
  id: string;
  name: string;
  /** The first day of its archive, as 2018-06-01. */
  since: string;
  lang: 'en' | 'af';
  colour: string;
  /** A number is a day of the week, from Sunday's 0. */
  appears: 'daily' | 'monthly' | number;
  /** In the order of its pages. */
  desks: Desk[];
  /**
   * Its presence gives the edition a cover. `subjects` is tested against the picture names of
   * stories, to find those that suit that cover.
   */
  magazine?: { lettering: Lettering; subjects: RegExp };
}

const SATURDAY = 6;
/**
 * A desk that is repeated gets more pages, as `planOf` spreads the list evenly over them: of 20
 * pages, six ask for news and four for sport.
 */
const ALL_DESKS: Desk[] = ['news', 'news', 'news', 'world', 'business', 'opinion', 'life', 'travel', 'sport', 'sport'];
/**
 * The first group must begin the name and the second must end it. Capitals don't count, so an
 * ending also matches inside a compound word.
 */
const AFRIKAANS = /^(Stelvon|Gravelo|Plaas|Veldkyker|Weskus)|(nuus|Bode|Tyd|Pos|Stem|Mynwerker)$/i;
const DAILY = ['Ravelport', 'Stelvon', 'Gravelo', 'Calderis', 'Saldervlei Courier'];

// biome-ignore format: a table
const magazines: Record<string, Partial<Title>> = {
  Brisel: { colour: '#dd1f26', desks: ['life'], magazine: { lettering: 'box', subjects: /^food/ } },
  Merrowin: { colour: '#7a4a6e', desks: ['travel', 'world'], magazine: { lettering: 'spaced', subjects: /^(mountain|sea)/ } },
  Tolvane: { colour: '#8a3c12', desks: ['travel', 'life', 'opinion'], magazine: { lettering: 'italic', subjects: /^hills/ } },
  Kaptein: { colour: '#14634a', desks: ['sport'], magazine: { lettering: 'capitals', subjects: /^(rugby|soccer|cricket|tennis)/ } },
  'Plaas & Pad': { colour: '#4f6420', appears: 'monthly', magazine: { lettering: 'serif', subjects: /^(hills-[14]|solar)/ } },
  Veldkyker: { colour: '#1b3573', appears: 'monthly', magazine: { lettering: 'italic', subjects: /^(hills-3|mountain)/ } },
};

const weekdayOf = (name: string) => {
  // The monthly magazines pass here too, but their entry in the table then replaces the day.
  if (name in magazines || /Saterdag|Saturday|Naweek/.test(name)) return SATURDAY;
  // Any other title gets a day from 2 to 5, Tuesday to Friday. Only the name goes into the draw,
  // not the place in the list.
  return name.includes('Sunday') ? 0 : 2 + Math.floor(chance(name)() * 4);
};

/** Neighbours on the shelf are far apart on the wheel of colours. */
const colourAt = (place: number) => `hsl(${Math.round(356 + place * 137.5) % 360}, 64%, 32%)`;

/**
 * `place` counts on from the newspapers into the magazines, so a title put in between changes the
 * colour of those after it that have none in the table.
 */
export const titles: Title[] = [...publications.newspapers, ...publications.magazines].map(
  ({ id, name, archiveStartDate = '1-2020' }, place) => {
    // The month comes first and may have one digit: "6-2018" becomes 2018-06-01. Without a date
    // the archive starts on 2020-01-01.
    const [month = '', year] = archiveStartDate.split('-');
    return {
      id,
      name,
      since: `${year}-${month.padStart(2, '0')}-01`,
      lang: AFRIKAANS.test(name) ? 'af' : 'en',
      colour: colourAt(place),
      appears: DAILY.includes(name) ? 'daily' : weekdayOf(name),
      desks: ALL_DESKS,
      ...magazines[name],
    };
  },
);
