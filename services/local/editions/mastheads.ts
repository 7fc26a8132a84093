/*
 * Draws the tops of inside pages, the front of a newspaper and the cover of a magazine onto a
 * sheet. Positions are fixed in the page's own units, while type sizes follow from measuring the
 * words, so long names still fit. Later strokes cover earlier ones: on a cover the picture comes
 * first, then the shade, then the words.
 */
import { dateLineOf, type Issue } from './calendar';
import type { Copy } from './copy';
import { INK, type Sheet } from './sheet';
import type { Desk, Lettering } from './titles';
import {
  COLUMN,
  leftOf,
  MARGIN,
  PAGE,
  sansBlack,
  sansBold,
  serifBlack,
  serifBold,
  serifBoldItalic,
  widthOf,
  wrap,
} from './type';

const RIGHT = PAGE.width - MARGIN;
/**
 * Shared by drawing and measuring; with another font or spacing the measured width would be wrong.
 */
const small = { font: sansBold(17), spacing: 1 };

const deskNames: Record<Desk, { en: string; af: string }> = {
  news: { en: 'NEWS', af: 'NUUS' },
  world: { en: 'WORLD', af: 'WÊRELD' },
  business: { en: 'BUSINESS', af: 'SAKE' },
  opinion: { en: 'OPINION', af: 'MENINGS' },
  life: { en: 'LIFE', af: 'LEWE' },
  travel: { en: 'PLACES', af: 'PLEKKE' },
  sport: { en: 'SPORT', af: 'SPORT' },
};

/** The largest size, up to `most`, at which the text is no wider than `width`. */
const sizeFor = (sheet: Sheet, text: string, face: (size: number) => string, width: number, most: number) =>
  Math.min(most, Math.floor((100 * width) / sheet.widthOf(text, { font: face(100) })));

export function drawFolio(sheet: Sheet, issue: Issue, page: number, desk: Desk) {
  const { name, colour, lang } = issue.title;
  const date = dateLineOf(issue).toUpperCase();
  sheet.flag(deskNames[desk][lang], MARGIN, 56, 42, colour);
  sheet.write(String(page), RIGHT, 88, { font: sansBold(32), align: 'right' });
  sheet.write(date, RIGHT - 56, 86, { ...small, align: 'right' });
  // Built from the right: the date ends 56 before the margin, and the name ends 80 plus the date's
  // width before it, which leaves 24 between them however long the date is.
  sheet.write(name, RIGHT - 80 - sheet.widthOf(date, small), 88, { font: serifBlack(32), align: 'right' });
  sheet.box(MARGIN, 110, widthOf(4), 6);
}

/** A newspaper's name, the rest of it on a flag, and a word on what leads page 3. */
export async function drawMasthead(sheet: Sheet, issue: Issue, teaser?: Copy) {
  const { name, colour, lang } = issue.title;
  // "The Morning Paper" splits into "The Morning" and "Paper". A name of one word doesn't match,
  // and stays whole without a flag.
  const [, first = name, rest = ''] = name.match(/^((?:The )?\S+) (.+)$/) ?? [];
  // The length of the whole name picks the face, so a title keeps the same one in every issue:
  // nine characters give 0, the first face.
  const face = [serifBlack, sansBlack, serifBoldItalic][name.length % 3] ?? serifBlack;
  // Measured before the name, which then gets what the flag leaves of three columns; the fourth is
  // for the teaser.
  const flagWidth = rest ? sheet.widthOf(rest.toUpperCase(), { font: sansBold(40), spacing: 4 }) + 96 : 0;
  // The title's colour goes to the flag if there is one, and otherwise to the letters.
  const letters = { font: face(sizeFor(sheet, first, face, widthOf(3) - flagWidth, 164)), colour: rest ? INK : colour };
  sheet.write(first, MARGIN, 192, letters);
  if (rest) sheet.flag(rest.toUpperCase(), MARGIN + sheet.widthOf(first, letters) + 14, 126, 66, colour);

  // Without a picture the whole teaser is left out, and its column stays empty.
  if (teaser?.picture) {
    const font = serifBold(20);
    const lines = wrap(font, teaser.title, COLUMN - 126);
    await sheet.picture(teaser.picture, leftOf(3), 86, 110, 110);
    // Starts higher the more lines there are, so the title always ends at 174, above the page
    // line: two lines start at 126, three at 102.
    sheet.display({ font, leading: 24, lines }, leftOf(3) + 126, 174 - 24 * lines.length);
    sheet.write(lang === 'af' ? 'BLADSY 3' : 'PAGE 3', leftOf(3) + 126, 196, { ...small, colour });
  }
  sheet.box(MARGIN, 228, widthOf(4), 6);
  sheet.write(dateLineOf(issue).toUpperCase(), MARGIN, 258, small);
  sheet.write('1', RIGHT, 258, { ...small, align: 'right' });
  sheet.box(MARGIN, 270, widthOf(4), 2);
}

/**
 * `spell` changes only how the name is written on the cover; the spaced one puts a hair space
 * between its letters. Without it the name stays as it is.
 */
const letterings: Record<Lettering, { face: (size: number) => string; spell?: (name: string) => string }> = {
  box: { face: sansBold, spell: (name) => name.toLowerCase() },
  spaced: { face: sansBold, spell: (name) => [...name.toUpperCase()].join('\u200a') },
  capitals: { face: sansBlack, spell: (name) => name.toUpperCase() },
  serif: { face: serifBlack },
  italic: { face: serifBoldItalic },
};

/** A picture, the name across its top, and two cover lines that keep clear of the app's download button. */
export async function drawCover(sheet: Sheet, issue: Issue, lettering: Lettering, story: Copy, second?: Copy) {
  const EDGE = 90;
  const { width, height } = PAGE;
  await sheet.picture(story.picture ?? '', 0, 0, width, height + 8);
  // Must come after the picture and before the shade, which would darken what is measured. A
  // bright top gets the title's colour, a darker one white.
  const colour = sheet.brightnessDownTo(380) > 180 ? issue.title.colour : '#fff';
  const shade = sheet.pen.createLinearGradient(0, 0, 0, height);
  // A white name must also stand out from the lamps and clouds of a dark picture.
  shade.addColorStop(0, colour === '#fff' && lettering !== 'box' ? '#0009' : '#0000');
  // Between these two stops the picture is untouched; below them it darkens to 80% black, so that
  // the white cover lines can be read.
  shade.addColorStop(0.3, '#0000');
  shade.addColorStop(0.42, '#0000');
  shade.addColorStop(1, '#000c');
  Object.assign(sheet.pen, { fillStyle: shade }).fillRect(0, 0, width, height + 8);

  const { face, spell = String } = letterings[lettering];
  const name = spell(issue.title.name);
  const date = { font: sansBold(40), spacing: 3, colour, align: 'right' } as const;
  if (lettering === 'box') {
    const letters = { font: face(300), colour: '#fff' };
    // The box hangs from the top edge and is 130 wider than the name, which starts 65 in and so
    // stands in its middle.
    sheet.box(EDGE, 0, sheet.widthOf(name, letters) + 130, 400, issue.title.colour);
    sheet.write(name, EDGE + 65, 340, letters);
  } else {
    const font = face(sizeFor(sheet, name, face, width - 2 * EDGE, 330));
    sheet.write(name, width / 2, 310, { font, colour, align: 'center' });
  }
  // Beside the box the date stands high, at 140; with the other letterings it goes under the name,
  // whose baseline is at 310.
  sheet.write(dateLineOf(issue).toUpperCase(), width - EDGE, lettering === 'box' ? 140 : 420, date);

  // Without a second story there are no lines, and the headline moves down into their place.
  const line = { font: sansBold(48), leading: 62, lines: second ? wrap(sansBold(48), second.title, 920) : [] };
  const headline = { font: serifBold(104), leading: 112, lines: wrap(serifBold(104), story.title, 920) };
  // Reckoned from the bottom up: two lines of the second story take 124, so they start 224 above
  // the lower edge, and a headline of three lines starts 30 + 336 above that.
  const top = height - 100 - line.lines.length * line.leading;
  sheet.display(line, EDGE, top, '#fff');
  sheet.display(headline, EDGE, top - 30 - headline.lines.length * headline.leading, '#fff');
}
