/*
 * Times two ways of reading the same generated article, htmlparser2 alone and the app's
 * HtmlDocument, then prints both medians and their ratio as JSON. All rounds run synchronously in
 * one effect after mounting, so the page stays empty until the result is set.
 */
import { Parser } from 'htmlparser2';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { HtmlDocument } from '../../app/article/html/HtmlDocument';

const ROUNDS = 60;
const sentence =
  'The council met at <b>seven</b> and read <a href="https://example.org/minutes">the minutes</a> &amp; more. ';
const embed =
  '<div data-embedqd="Blockquote"><div class="text">Read it first.</div><div class="citation">A clerk</div></div>';
/**
 * The remainder is 0 for every tenth paragraph, beginning with the first, so 20 of the 200 are
 * followed by the embed.
 */
const article = Array.from(
  { length: 200 },
  (_, index) => `<p>${sentence.repeat(4)}</p>\n${index % 10 ? '' : embed}`,
).join('');

/** The parsing library alone, with a listener for everything that it reports. */
const bare = () => {
  let heard = 0;
  const listen = () => {
    heard += 1;
  };
  const handler = { onopentag: listen, ontext: listen, onclosetag: listen };
  new Parser(handler, { decodeEntities: true, recognizeSelfClosing: true }).end(article);
  return heard;
};

const ours = () => new HtmlDocument({ html: article }).parse();

/**
 * Sorts a copy and takes the upper middle: of 40 times, the one at index 20.
 */
const median = (times: number[]) => [...times].sort((one, other) => one - other)[times.length >> 1] ?? 0;
const timeOf = (run: () => unknown) => {
  const start = performance.now();
  run();
  return performance.now() - start;
};

/** Reads an article of 200 paragraphs into elements, and with the bare parsing library, in turn. */
export const HtmlBench = () => {
  const [result, setResult] = useState('');
  useEffect(() => {
    // Both readers run within each round, so a slow spell of the machine tends to touch both. The
    // first 60 / 3 = 20 rounds are dropped as warm-up, leaving 40.
    const rounds = Array.from({ length: ROUNDS }, () => [timeOf(bare), timeOf(ours)] as const).slice(ROUNDS / 3);
    const reference = median(rounds.map(([time]) => time));
    const own = median(rounds.map(([, time]) => time));
    setResult(JSON.stringify({ reference, ours: own, ratio: own / reference }));
  }, []);
  return result ? <Text {...{ dataSet: { look: 'ready' } }}>{result}</Text> : null;
};
