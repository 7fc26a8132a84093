import type { Copy } from './copy';
import {
  COLUMN,
  keeping,
  LINE,
  measure,
  sans,
  serifBlack,
  serifBold,
  serifBoldItalic,
  serifItalic,
  widthOf,
  wrap,
} from './type';

/** One line of a column; all are equally high. */
export interface Line {
  kind: 'text' | 'subhead' | 'byline' | 'quote' | 'rule';
  text: string;
  indent?: number;
  /** The large letter that stands before this line and the next two. */
  initial?: string;
}

/** Lines in larger letters: a headline, or the sentence under it. */
export interface Display {
  font: string;
  leading: number;
  lines: string[];
  height: number;
}

/** A story set in level columns. Its picture comes later, and takes what is left. */
export interface Setting {
  copy: Copy;
  headline: Display;
  columns: Line[][];
  textHeight: number;
}

export const fonts = { text: sans(20), subhead: serifBold(23), quote: serifBoldItalic(23), initial: serifBlack(96) };
const INDENT = 20;
const INITIAL_LINES = 3;

const display = (font: string, leading: number, text: string, width: number): Display => {
  const lines = wrap(font, text, width);
  return { font, leading, lines, height: lines.length * leading + 16 };
};

const linesOf = (kind: Line['kind'], font: string, text: string, indentAt = (_line: number) => 0): Line[] =>
  wrap(font, text, COLUMN, indentAt).map((line, at) => ({ kind, text: line, indent: indentAt(at) }));

function withInitial(text: string): Line[] | undefined {
  const initial = text.match(/^[A-IK-PR-Z]/)?.[0];
  if (!initial) return undefined;
  const room = measure(fonts.initial, initial) + 8;
  const lines = linesOf('text', fonts.text, text.slice(1).trim(), (at) => (at < INITIAL_LINES ? room : 0));
  return lines.length < INITIAL_LINES ? undefined : lines.map((line, at) => (at ? line : { ...line, initial }));
}

const bodyOf = ({ byline, paragraphs }: Copy, isLead: boolean): Line[] => [
  ...linesOf('byline', sans(18), byline.toUpperCase()),
  ...paragraphs.flatMap(({ kind, text }, at) => {
    if (kind === 'subhead') return linesOf(kind, fonts.subhead, text);
    const indent = kind === 'text' && paragraphs[at - 1]?.kind === 'text' ? INDENT : 0;
    return (
      (isLead && at === 0 && withInitial(text)) || linesOf('text', fonts.text, text, (line) => (line ? 0 : indent))
    );
  }),
];

const quoteOf = ({ quote }: Copy): Line[] =>
  quote
    ? [
        ...linesOf('quote', fonts.quote, quote.text),
        ...(quote.by ? linesOf('text', fonts.text, quote.by) : []),
        { kind: 'rule', text: '' },
      ]
    : [];

/** Each column takes its share of what is left; a subhead goes with its text, and the quote opens the last column. */
function level(body: Line[], quote: Line[], count: number): Line[][] {
  const columns: Line[][] = [];
  let rest = body;
  for (let left = count; left > 1; left -= 1) {
    let share = Math.ceil((rest.length + quote.length) / left);
    while (rest[share - 1]?.kind === 'subhead') share -= 1;
    columns.push(rest.slice(0, share));
    rest = rest.slice(share);
  }
  return [...columns, count > 1 ? [...quote, ...rest] : [...rest, ...quote]];
}

const HEADLINES: Record<number, [size: number, leading: number]> = {
  1: [32, 38],
  2: [38, 44],
  3: [54, 60],
  4: [54, 60],
};

const keptBody = keeping<Line[]>();
const keptSetting = keeping<Setting>();

/** A lead's headline runs over the whole page, however many columns its text takes. */
export const set = (copy: Copy, count: number, isLead = false) =>
  keptSetting(`${copy.slug}|${count}|${isLead}`, () => {
    const body = keptBody(`${copy.slug}|${isLead}`, () => bodyOf(copy, isLead));
    const columns = level(body, quoteOf(copy), count);
    const [size, leading] = HEADLINES[count] ?? [0, 0];
    const headline = isLead
      ? display(serifBlack(82), 86, copy.title, widthOf(4))
      : display(serifBold(size), leading, copy.title, widthOf(count));
    return { copy, headline, columns, textHeight: LINE * Math.max(...columns.map(({ length }) => length)) };
  });

/** Empty where it would only repeat the story's first words. */
export const standfirstOf = ({ synopsis, paragraphs }: Copy): Display =>
  paragraphs[0]?.text.startsWith(synopsis.slice(0, 30))
    ? { font: fonts.text, leading: 0, lines: [], height: 0 }
    : display(serifItalic(30), 37, synopsis, COLUMN);
