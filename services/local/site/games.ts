/*
 * Builds the games pages once, when the module loads, as pairs of a heading and HTML. `game` adds
 * the link back to the list, `questions` folds answers away, and `sudoku` brings its own script
 * that checks the grid in the browser. The table at the end makes each page findable by one word
 * of its address.
 */
import type { Page } from './about';

/**
 * The text goes in unescaped, because callers pass markup and even a script.
 */
const game = (heading: string, text: string): Page => [heading, `${text}<p><a href="/zentora/games">All games</a></p>`];

/**
 * A details element opens and closes by itself, so the answers need no script.
 */
const questions = (...lines: [question: string, answer: string][]) =>
  lines.map(([question, answer]) => `<details><summary>${question}</summary>${answer}</details>`).join('');

/** Each row, column and quarter holds 1 to 4; a dot is for the player. */
const sudoku = (level: string, rows: string): Page =>
  game(
    `Sudoku, ${level}`,
    `<p>Every row, every column and every quarter holds the numbers from 1 to 4.</p>
<div class="grid">${[...rows].map((figure) => `<input inputmode="numeric" maxlength="1" aria-label="Field" ${figure === '.' ? '' : `value="${figure}" readonly`}>`).join('')}</div>
<p id="result" role="status"></p>
<script>
const fields = [...document.querySelectorAll('.grid input')];
const groups = [0, 1, 2, 3].flatMap((n) => [
  fields.filter((_, i) => Math.floor(i / 4) === n),
  fields.filter((_, i) => i % 4 === n),
  fields.filter((_, i) => Math.floor(i / 8) * 2 + Math.floor((i % 4) / 2) === n),
]);
document.querySelector('.grid').addEventListener('input', () => {
  const isSolved = groups.every((group) => group.map(({ value }) => value).sort().join('') === '1234');
  document.querySelector('#result').textContent = isSolved ? 'Solved. The next one comes at five in the morning.' : '';
});
</script>`,
  );

/**
 * Sixteen characters, row after row, because the page's script works out the groups from the
 * position alone. Position 13, the 3 here, is row 3, column 1 and quarter 2, all counted from 0.
 * Solved, this grid reads 1234, 3412, 2143, 4321.
 */
const easy = sudoku('easy', '1..4.........32.');
const medium = sudoku('medium', '1..4.4.22...4..1');
/**
 * Solved, this one reads 2341, 1432, 3124, 4213.
 */
const hard = sudoku('hard', '..4.1.......42..');

/**
 * 1 across and 1 down start in the same square, so their answers must share the first letter, here
 * the S of STORM and SLICE. The number in brackets is the length of the answer.
 */
const crossword = game(
  'Crossword',
  questions(
    ['1 across: It keeps ferries in harbour (5)', 'STORM'],
    ['4 across: Opens on one side of the wall, closes on the other (4)', 'DOOR'],
    ['1 down: Loaf’s first third (5)', 'SLICE'],
    ['2 down: What a referee swallows when he’s wrong (5)', 'PRIDE'],
  ),
);

const olderCrossword = game(
  'Last week’s crossword',
  questions(
    ['1 across: The moon pulls them up the beach twice a day (5)', 'TIDES'],
    ['3 across: On its way, and not by car (5)', 'AFOOT'],
    ['1 down: It waits at one platform while you wait at the other (5)', 'TRAIN'],
    ['2 down: What rain comes in, and what a careless fielder does (5)', 'DROPS'],
  ),
);

const quiz = game(
  'The week’s quiz',
  questions(
    ['How many litres of water a month does the new law give every household?', '6 000'],
    ['What did the jockey of Summerveld ask for besides R9 000?', 'A bag of carrots'],
    ['How long is the runway in Upington?', '4 900 metres'],
    ['Who stopped the opening of Iceland’s longest tunnel?', 'A sheep'],
  ),
);

const wordFlower = game(
  'Word flower',
  `<p>Make words of four letters or more from <b>A, E, L, N, R, T</b>, always with <b>I</b> in the middle.</p>
${questions(['Words with seven letters', 'LATRINE, RELIANT, RETINAL'], ['Some shorter ones', 'TRAIN, LINER, INLET, ALIEN, RETAIN'])}`,
);

/**
 * The word that remains of each path must be a key of `gamePages`: "sudoku/easy/daily" needs
 * `easy`, "quiz/weekly" needs `weekly`. A new entry here needs its page there too.
 */
const names: [path: string, name: string][] = [
  ['crosswords/daily', 'Crossword'],
  ['sudoku/easy/daily', 'Sudoku, easy'],
  ['sudoku/medium/daily', 'Sudoku, medium'],
  ['sudoku/hard/daily', 'Sudoku, hard'],
  ['wordflower/daily', 'Word flower'],
  ['quiz/weekly', 'The week’s quiz'],
  ['crosswords/archive', 'Older crosswords, for subscribers'],
];

/** By the last word of their address; "daily" belongs to the word before it. */
export const gamePages: Record<string, Page> = {
  games: [
    'Games',
    names
      .map(([path, name]) => `<div class="card"><h2><a href="/zentora/games/${path}">${name}</a></h2></div>`)
      .join(''),
  ],
  crosswords: crossword,
  archive: olderCrossword,
  sudoku: easy,
  easy,
  medium,
  hard,
  wordflower: wordFlower,
  quiz,
  weekly: quiz,
};
