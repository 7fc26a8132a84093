// Which stories stand where in an edition. The text is set first; pictures take what it leaves.
import { chance } from '../chance';
import { type Issue, idOf, numberOf } from './calendar';
import { type Display, type Setting, set, standfirstOf } from './columns';
import { type Copy, copies } from './copy';
import { COLUMNS, LINE, MARGIN, PAGE, widthOf } from './type';

/** A story under the lead. `picture` is the height of its picture with the caption, or 0. */
export interface Placed extends Setting {
  picture: number;
}

export interface Row {
  stories: Placed[];
  height: number;
}

export interface PagePlan {
  /** With a standfirst its text is one column, beside the picture. */
  lead: Placed & { standfirst?: Display };
  rows: Row[];
}

export interface Plan {
  /** One for each page with text. A magazine's cover comes before them, and shows the first. */
  leads: Copy[];
  /** By its lead's place. Pages are filled in their order and only as far as asked: a cover needs one. */
  pageAt: (at: number) => PagePlan | undefined;
}

export const TOP = { front: 296, inside: 146 };
export const ROW_GAP = 44;

const SPLITS = [[2, 2], [2, 2], [3, 1], [1, 3], [2, 1, 1], [1, 1, 2], [4]];
const TRIES = 500;
const CHOICE = 16;
/** A lead's picture is never lower, and looks best at about the second. */
const [LOWEST, BEST] = [300, 660];
const NEVER = Number.POSITIVE_INFINITY;

type Chance = () => number;

const shuffled = <Item>(items: Item[], next: Chance) =>
  items
    .map((item) => ({ item, place: next() }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item);
const pick = <Item>(items: Item[], next: Chance) => items[Math.floor(next() * items.length)] as Item;
const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);
const subjectOf = ({ picture = '' }: Copy) => picture.split(' ')[0];
const heightOf = ({ headline, textHeight }: Setting) => headline.height + textHeight;

/** As high as its longest story. The cost is the white that remains under the others. */
function rowOf(settings: Setting[]): Row & { cost: number } {
  const height = Math.max(...settings.map(heightOf));
  let cost = 0;
  const stories = settings.map((setting) => {
    const left = height - heightOf(setting);
    const width = widthOf(setting.columns.length);
    const takesPicture = setting.copy.picture && left >= Math.max(200, width / 3) && left <= width * 1.3;
    if (!takesPicture) cost += left > 2 * LINE ? NEVER : left * 2;
    if (setting.columns.length > 1 && setting.textHeight < 5 * LINE) cost = NEVER;
    return { ...setting, picture: takesPicture ? left : 0 };
  });
  return { stories, height, cost };
}

function leadOf(copy: Copy, room: number): { lead: PagePlan['lead']; cost: number } {
  const narrow = set(copy, 1, true);
  const standfirst = standfirstOf(copy);
  const beside = room - narrow.headline.height;
  const white = beside - standfirst.height - narrow.textHeight;
  if (white >= 0 && white <= 2 * LINE && beside < 1000)
    return { lead: { ...narrow, standfirst, picture: beside }, cost: 0 };
  const wide = set(copy, COLUMNS, true);
  const picture = room - heightOf(wide);
  return { lead: { ...wide, picture }, cost: picture < LOWEST ? NEVER : Math.abs(picture - BEST) };
}

/** The best of many tries with at most `most` of the stories under the lead. The lead alone always fills a page. */
function fill(copy: Copy, choice: Copy[], most: number, room: number, next: Chance): PagePlan {
  let best = { ...leadOf(copy, room), rows: [] as Row[] };
  const fitting = Array.from({ length: TRIES }, () => {
    const split = pick(SPLITS, next);
    return choice.length ? rowOf(split.map((count) => set(pick(choice, next), count))) : [];
  })
    .flat()
    .filter(({ cost }) => cost < NEVER);
  for (const [at, row] of fitting.entries()) {
    for (const rows of [[row], ...fitting.slice(at + 1, at + 4).map((other) => [row, other])]) {
      const stories = rows.flatMap((each) => each.stories);
      const pictured = [copy, ...stories.filter(({ picture }) => picture).map((story) => story.copy)];
      if (stories.length > most || new Set(stories.map((story) => story.copy)).size < stories.length) continue;
      if (new Set(pictured.map(subjectOf)).size < pictured.length) continue;
      const { lead, cost: own } = leadOf(copy, room - sum(rows.map(({ height }) => height + ROW_GAP)));
      const strangers = stories.filter((story) => story.copy.desk !== copy.desk).length;
      const cost = own + sum(rows.map((each) => each.cost)) + 40 * strangers - 30 * stories.length;
      if (cost < best.cost) best = { lead, rows, cost };
    }
  }
  return { lead: best.lead, rows: best.rows };
}

export function planOf(issue: Issue): Plan {
  const { lang, desks, magazine } = issue.title;
  const next = chance('edition', idOf(issue));
  const pageCount = 8 + 2 * Math.floor(next() * (lang === 'af' ? 2 : 9));
  const unused = new Set(
    shuffled(
      copies.filter((copy) => copy.lang === lang),
      next,
    ),
  );
  const roomOn = (at: number) => PAGE.height - MARGIN - (at === 0 && !magazine ? TOP.front : TOP.inside);

  const subjects = new Set<string | undefined>();
  const canLead = (copy: Copy, at: number) => copy.picture && leadOf(copy, roomOn(at)).cost < NEVER;
  const takeLead = (at: number, wish: (copy: Copy) => boolean) => {
    const isFresh = (copy: Copy) => !subjects.has(subjectOf(copy));
    const stories = [...unused];
    const first = (suits: (copy: Copy) => boolean) => stories.find((copy) => suits(copy) && canLead(copy, at));
    const lead = first((copy) => wish(copy) && isFresh(copy)) ?? first(isFresh) ?? first(Boolean);
    if (!lead) throw new Error('The news day has too few stories for an edition');
    unused.delete(lead);
    subjects.add(subjectOf(lead));
    return lead;
  };

  const count = pageCount - (magazine ? 1 : 0);
  const leads = Array.from({ length: count }, (_, at) => {
    const isOfDesk = ({ desk }: Copy) => desk === desks[Math.floor((at * desks.length) / count)];
    if (at > 0 || !magazine) return takeLead(at, isOfDesk);
    // The stories that suit its cover take turns, so that an archive's month shows no cover twice.
    const covers = copies.filter(
      (copy) =>
        copy.lang === lang &&
        desks.includes(copy.desk) &&
        magazine.subjects.test(copy.picture ?? '') &&
        canLead(copy, at),
    );
    return takeLead(at, (copy) => copy === covers[numberOf(issue) % covers.length]);
  });

  const pages: PagePlan[] = [];
  const fillNext = (lead: Copy) => {
    const at = pages.length;
    const own = [...unused].filter(({ desk }) => desk === lead.desk);
    const choice = own.length >= CHOICE / 2 ? own.slice(0, CHOICE) : [...new Set([...own, ...unused])].slice(0, CHOICE);
    const page = fill(lead, choice, Math.ceil(unused.size / (count - at)), roomOn(at), next);
    for (const { copy } of page.rows.flatMap((row) => row.stories)) unused.delete(copy);
    pages.push(page);
  };
  const pageAt = (at: number) => {
    for (const lead of leads.slice(pages.length, at + 1)) fillNext(lead);
    return pages[at];
  };
  return { leads, pageAt };
}
