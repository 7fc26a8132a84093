// A door of its own: the HTML parser is too heavy for the start, so only views come in here.
import { decodeHTMLStrict } from 'entities';
import { Parser } from 'htmlparser2';

/** A "<" with no ">" before the end of its line opens nothing: the parser would take the rest of the text for a tag. */
const UNCLOSED = /<(?!br\s*\/?>)(?=[^>]*(?:<br\s*\/?>|$))/gi;

const withoutTags = (typed: string): string => {
  const text = typed.replace(UNCLOSED, '&lt;');
  let kept = '';
  const parser = new Parser(
    {
      ontext: (piece) => {
        kept += piece;
      },
      onopentagname: (name) => {
        if (name === 'br') kept += '<br />';
      },
    },
    { decodeEntities: false },
  );
  parser.end(text);
  // What stood around a removed tag can be a tag itself now: "<<b>script>".
  return kept === text ? kept : withoutTags(kept);
};

/** An "&" that a reader's card could take for the start of an encoded sign, as in "?a=1&notify=2". */
const AMBIGUOUS = /&(?=[a-z#])/gi;

/** What a reader typed, with line breaks as the only markup left. */
export const sanitiseUGCString = (typed: string): string =>
  withoutTags(decodeHTMLStrict(typed).replace(AMBIGUOUS, '&amp;'));
