/*
 * Builds the details of two cricket matches from tables: one whose score moves on with its
 * article, and one that is over and stays as it is. For the first, `stageOf` picks a row of the
 * evening table for the given day, and the batting, the bowling, the total and the commentary are
 * worked out from that row so that they agree. Matches are written as short tuples, which two
 * small helpers turn into named fields. `cricketMatch` is the way in and chooses by id.
 */
import type { Innings, LiveMatchDetails } from '../../sport';
import type { NewsDay } from '../content/newsDay';
import { stageOf } from './clock';

/**
 * The columns are told apart by position alone. Runs and balls are both numbers, so swapping them
 * still compiles and shows a wrong card.
 */
type Batting = [name: string, wicket: string, runs: number, balls: number, fours: number, sixes: number];
type Bowling = [name: string, overs: number, maidens: number, runs: number, wickets: number];
/**
 * Overs count on through the second innings: in the T20, 39 is the 19th over of the chase, after
 * Ireland’s 20.
 */
type Remark = [over: number, text: string];

/**
 * Names the columns of both tables. The batting rows keep the order in which they are written, so
 * the batting order is the order of the table.
 */
const innings = (number: number, battingTeam: string, batting: Batting[], bowling: Bowling[]): Innings => ({
  number,
  battingTeam,
  batsmen: batting.map(([name, wicket, runs, balls, fours, sixes]) => ({ name, wicket, runs, balls, fours, sixes })),
  bowlers: bowling.map(([name, overs, maidens, runs, wickets]) => ({ name, overs, maidens, runs, wickets })),
});

/**
 * The over goes out under the name `minutes`, the same field that holds the minute of play in
 * rugby and football.
 */
const commentaryOf = (remarks: Remark[]) => remarks.map(([minutes, text]) => ({ minutes, text }));

const umpires = [
  { name: 'Graham Oxenham', position: 'Umpire' },
  { name: 'Shafiq Rahmani', position: 'Umpire' },
  { name: 'Petra van Wyngaardt', position: 'TV Umpire' },
];

/**
 * One row for each step of the article. Rows may repeat: the last two are equal, so the score
 * stands still after stumps. The type asks for at least one row.
 */
type Evening = [overs: number, oelofse: number, crafford: number, extras: number];
// biome-ignore format: a table
const evening: [Evening, ...Evening[]] = [
  [83, 98, 21, 10], [83, 98, 21, 10], [84, 99, 21, 10], [85, 99, 21, 10], [86, 103, 21, 10],
  [88, 104, 24, 11], [89, 104, 24, 15], [90, 104, 24, 15], [90, 104, 24, 15],
];

/**
 * Newest first. Filtering by over keeps this order, so the first remark left is the latest: at 83
 * overs that is Crafford sending Oelofse back.
 */
const firstDay: Remark[] = [
  [90, 'Stumps: 271/5.'],
  [89, 'Four byes, out of the rough.'],
  [86, 'A hundred for Oelofse, with a cut over the man on the boundary.'],
  [84, 'Oelofse goes to 99.'],
  [83, 'Oelofse pushes Pelham to mid-off and wants the single. Crafford sends him back.'],
  [82, 'Dropped! Hollis gets both hands to it at first slip and it runs away for four.'],
  [80, 'New Zealand take the new ball.'],
  [76, 'Six. Crafford puts Talwar on the roof of the ice-cream van.'],
  [72, 'Drinks: 219/5.'],
  [69, 'Wicket! Arendse run out 29. The substitute hits the one stump he can see.'],
  [65, 'Arendse flicks to leg, and that’s 200.'],
  [58, 'A puff of dust from Talwar’s second ball after tea.'],
  [57, 'Tea: 178/4.'],
  [54, 'Fifty for Oelofse, off 102 balls.'],
  [50, 'Wicket! Sithebe c Hollis b Wharepapa 0.'],
  [48, 'Wicket! Vermaak b Wharepapa 78.'],
  [41, 'A maiden from Talwar, his third in a row.'],
  [33, 'Fifty for Vermaak, through the covers.'],
  [27, 'Lunch: 84/2.'],
  [19, 'Wicket! Tyala lbw b Pelham 9.'],
  [10, 'Wicket! Ramlall c Lockyer b Rooke 12.'],
  [1, 'Four off the first ball.'],
  [0, 'South Africa win the toss and bat.'],
];

/** The second Test against New Zealand, as far as its article has told it. */
function secondTest(day: NewsDay): LiveMatchDetails {
  const [overs, oelofse, crafford, extras] = stageOf(day, 'cricket-live-second-test-gqeberha', evening).stage;
  // Overs bowled since the first row, from 0 to 7. The bowlers share them so that their overs
  // still add up: at 90 they have 24, 21, 18 and 27.
  const late = overs - 83;
  // The two batsmen had 98 + 21 = 119 in the first row. What they add, 9 by stumps, is all charged
  // to Rooke, while extras stay out of the bowling.
  const lateRuns = oelofse + crafford - 119;
  // biome-ignore format: tables
  const southAfrica = innings(1, 'South Africa', [
    ['Rikus Vermaak', 'b Wharepapa', 78, 141, 10, 0],
    ['Kavish Ramlall', 'c Lockyer b Rooke', 12, 28, 1, 0],
    ['Mzi Tyala', 'lbw b Pelham', 9, 22, 1, 0],
    ['Dawid Oelofse', 'not out', oelofse, 190 + 3 * late, oelofse > 99 ? 13 : 12, 0],
    ['Lwazi Sithebe', 'c Hollis b Wharepapa', 0, 7, 0, 0],
    ['Jaden Arendse', 'run out', 29, 71, 2, 0],
    ['Ruben Crafford', 'not out', crafford, 39 + 3 * late, 1, 1],
    ['Imraan Salie', '-', 0, 0, 0, 0],
  ], [
    ['Jack Rooke', 20 + Math.ceil(late / 2), 4, 61 + lateRuns, 1],
    ['Ned Pelham', 19 + Math.min(2, Math.floor(late / 2)), 5, 52, 1],
    ['Tane Wharepapa', 18, 3, 49, 2],
    ['Arun Talwar', late < 6 ? 26 : 27, 4, 89, 0],
  ]);
  // The five batsmen who are out made 128 between them, and the rest comes from the row: 128 + 104
  // + 24 + 15 gives the 271/5 of the stumps remark. Change one of their scores in the table and
  // the 128 has to follow.
  return {
    scorecard: {
      homeTeam: { name: 'South Africa', logo: 'RSA', score: `${128 + oelofse + crafford + extras}/5` },
      awayTeam: { name: 'New Zealand', logo: 'NZL', score: 'Yet to bat' },
      matchStatus: overs < 90 ? `Day 1, ${overs} overs` : 'Day 1, stumps',
    },
    matchInfo: { toss: 'South Africa won the toss and chose to bat', manOfMatch: '-' },
    umpires,
    inningsList: [southAfrica],
    commentary: commentaryOf(firstDay.filter(([over]) => over <= overs)),
  };
}

// biome-ignore format: tables
const womensT20: LiveMatchDetails = {
  scorecard: {
    homeTeam: { name: 'South Africa', logo: 'RSA', score: '139/3' },
    awayTeam: { name: 'Ireland', logo: 'IRE', score: '138/4' },
    matchStatus: 'South Africa won by 7 wickets',
  },
  matchInfo: { toss: 'Ireland won the toss and chose to bat', manOfMatch: 'Zinhle Radebe' },
  umpires,
  // The service sends the latest innings first.
  inningsList: [
    innings(2, 'South Africa', [
      ['Marli Fouché', 'c Devlin b Keane', 22, 19, 3, 0],
      ['Zinhle Radebe', 'not out', 71, 54, 8, 2],
      ['Aaliyah Davids', 'b Mulhern', 4, 9, 0, 0],
      ['Karabo Moloi', 'run out', 19, 21, 1, 0],
      ['Inge Smuts', 'not out', 15, 11, 2, 0],
    ], [
      ['Orla Keane', 4, 0, 27, 1], ['Sadhbh Mulhern', 4, 1, 19, 1], ['Niamh Corless', 4, 0, 33, 0],
      ['Bríd Hanafin', 4, 0, 30, 0], ['Eimear Roche', 3, 0, 27, 0],
    ]),
    innings(1, 'Ireland', [
      ['Aoife Devlin', 'c Smuts b Ntuli', 48, 40, 6, 0],
      ['Clodagh Breen', 'lbw b Jacobs', 0, 2, 0, 0],
      ['Róisín Tuohy', 'st Moloi b Pretorius', 33, 31, 3, 1],
      ['Eimear Roche', 'b Ntuli', 12, 14, 1, 0],
      ['Maeve Lacey', 'not out', 27, 22, 2, 1],
      ['Bríd Hanafin', 'not out', 11, 11, 1, 0],
    ], [
      ['Tasneem Jacobs', 4, 1, 21, 1], ['Nosipho Ntuli', 4, 0, 24, 2], ['Elzaan Pretorius', 4, 0, 29, 1],
      ['Inge Smuts', 4, 0, 31, 0], ['Lerato Phiri', 4, 0, 30, 0],
    ]),
  ],
  commentary: commentaryOf([
    [39, 'Radebe hits the last ball of the 19th over for six. South Africa win.'],
    [35, 'Moloi is run out for 19, looking the other way.'],
    [33, 'Fifty for Radebe, off 41 balls.'],
    [28, 'Mulhern bowls Davids, in a maiden over.'],
    [25, 'Fouché is caught at cover for 22.'],
    [20, 'Ireland finish on 138/4.'],
    [14, 'Ntuli has Devlin caught, two short of fifty.'],
    [1, 'Jacobs traps Breen in the first over.'],
    [0, 'Ireland win the toss and bat.'],
  ]),
};

export const cricketMatch = (id: string, day: NewsDay) =>
  id === '4801' ? secondTest(day) : id === '4804' ? womensT20 : undefined;
