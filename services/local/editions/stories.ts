/*
 * Draws the lead and the rows of one planned page, from the top down. The plan brings the heights,
 * and `drawStories` adds them to a running `top` in the order in which the plan reserved them; a
 * height added twice or left out would shift everything below. Horizontal places are column
 * numbers, turned into page units only when drawn.
 */
import { fonts, type Line } from './columns';
import type { Copy } from './copy';
import { type PagePlan, ROW_GAP } from './plan';
import type { Sheet } from './sheet';
import { COLUMN, COLUMNS, GUTTER, LINE, leftOf, MARGIN, sans, sansBold, widthOf, wrap } from './type';

/**
 * Stands in the middle of the gutter to the left of `column`, so callers leave out column 0, which
 * has only the margin there.
 */
const hairline = (sheet: Sheet, column: number, top: number, height: number) =>
  sheet.box(leftOf(column) - GUTTER / 2, top, 1, height, '#b5b2aa');

/**
 * `first` is the page's column where the text begins; each entry of `columns` goes one further to
 * the right.
 */
function drawColumns(sheet: Sheet, columns: Line[][], first: number, top: number, colour: string) {
  const letters = {
    text: { font: fonts.text },
    subhead: { font: fonts.subhead },
    quote: { font: fonts.quote, colour },
    byline: { font: sansBold(16), colour, spacing: 1 },
  };
  for (const [at, lines] of columns.entries()) {
    const x = leftOf(first + at);
    // As long as the text to its right, which may be shorter than the column before.
    if (at) hairline(sheet, first + at, top, lines.length * LINE);
    for (const [row, { kind, text, indent = 0, initial }] of lines.entries()) {
      const baseline = top + row * LINE + 20;
      if (kind === 'rule') sheet.box(x, baseline - 8, COLUMN, 3, colour);
      else sheet.write(text, x + indent, baseline, letters[kind]);
      // The initial shares its baseline with the line two further down: for the first line that is
      // 72 below `top` instead of 20. The lines' own `indent` has to keep its place free.
      if (initial) sheet.write(initial, x, baseline + 2 * LINE, { font: fonts.initial, colour });
    }
  }
}

/** The picture and its caption together are as high as `height`. */
async function drawPicture(sheet: Sheet, copy: Copy, column: number, span: number, top: number, height: number) {
  const [x, width] = [leftOf(column), widthOf(span)];
  const [plain, bold] = [{ font: sans(18) }, { font: sansBold(18) }];
  const lines = wrap(plain.font, copy.caption, width);
  const end = sheet.widthOf(lines.at(-1) ?? '', plain) + 8;
  // The credit follows the caption's last line if it fits there, and otherwise takes a line of its
  // own, which `count` adds.
  const hasRoom = end + sheet.widthOf(copy.credit, bold) <= width;
  const count = lines.length + (hasRoom ? 0 : 1);
  // Worked out from the bottom up. With a height of 400 and two lines, the caption starts at 340,
  // and the picture runs from 4 to 330.
  const captionTop = top + height - count * 23 - 14;
  await sheet.picture(copy.picture ?? '', x, top + 4, width, captionTop - top - 14);
  sheet.display({ ...plain, leading: 23, lines }, x, captionTop);
  sheet.display({ ...bold, leading: 23, lines: [copy.credit] }, x + (hasRoom ? end : 0), captionTop + (count - 1) * 23);
}

export async function drawStories(sheet: Sheet, { lead, rows }: PagePlan, from: number, colour: string) {
  sheet.display(lead.headline, MARGIN, from);
  let top = from + lead.headline.height;
  const last = COLUMNS - 1;
  await drawPicture(sheet, lead.copy, 0, lead.standfirst ? last : COLUMNS, top, lead.picture);
  if (lead.standfirst) {
    hairline(sheet, last, top, lead.picture);
    sheet.display(lead.standfirst, leftOf(last), top);
    drawColumns(sheet, lead.columns, last, top + lead.standfirst.height, colour);
  } else drawColumns(sheet, lead.columns, 0, top + lead.picture, colour);
  // With a standfirst the text stands beside the picture, so the picture's height covers both.
  // Without one the text follows underneath and is added.
  top += lead.picture + (lead.standfirst ? 0 : lead.textHeight);

  for (const { stories, height } of rows) {
    sheet.box(MARGIN, top + ROW_GAP / 2, widthOf(COLUMNS), 2);
    top += ROW_GAP;
    let column = 0;
    for (const { copy, headline, columns, picture } of stories) {
      // Runs the full height of the row, even beside a shorter story.
      if (column) hairline(sheet, column, top, height);
      sheet.display(headline, leftOf(column), top);
      if (picture) await drawPicture(sheet, copy, column, columns.length, top + headline.height, picture);
      // `picture` is 0 for a story without one, so its text then follows the headline directly.
      drawColumns(sheet, columns, column, top + headline.height + picture, colour);
      // A row split into 2, 1 and 1 columns has its stories at columns 0, 2 and 3.
      column += columns.length;
    }
    // Added once, after the stories, since they all hang from the same top.
    top += height;
  }
}
