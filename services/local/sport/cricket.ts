import type { Batsman, Bowler, LiveMatchDetails } from '../../sport';

// biome-ignore format: tables
const batting: [string, string, number, number, number, number][] = [
  ['Rikus Vermaak', 'b Wharepapa', 78, 141, 10, 0],
  ['Kavish Ramlall', 'c Lockyer b Rooke', 12, 28, 1, 0],
  ['Mzi Tyala', 'lbw b Pelham', 9, 22, 1, 0],
  ['Dawid Oelofse', 'not out', 98, 190, 12, 0],
  ['Lwazi Sithebe', 'c Hollis b Wharepapa', 0, 7, 0, 0],
  ['Jaden Arendse', 'run out', 29, 71, 2, 0],
  ['Ruben Crafford', 'not out', 21, 39, 1, 1],
  ['Imraan Salie', '-', 0, 0, 0, 0],
];
// biome-ignore format: tables
const bowling: [string, number, number, number, number][] = [
  ['Jack Rooke', 20, 4, 61, 1],
  ['Ned Pelham', 19, 5, 52, 1],
  ['Tane Wharepapa', 18, 3, 49, 2],
  ['Arun Talwar', 26, 4, 89, 0],
];

/** The second Test against New Zealand, as far as the news day tells it. */
export const secondTest: LiveMatchDetails = {
  scorecard: {
    homeTeam: { name: 'South Africa', logo: 'RSA', score: '257/5' },
    awayTeam: { name: 'New Zealand', logo: 'NZL', score: 'Yet to bat' },
    matchStatus: 'Day 1, 83 overs',
  },
  matchInfo: { toss: 'South Africa won the toss and chose to bat', manOfMatch: '-' },
  umpires: [
    { name: 'Graham Oxenham', position: 'Umpire' },
    { name: 'Shafiq Rahmani', position: 'Umpire' },
    { name: 'Petra van Wyngaardt', position: 'TV Umpire' },
  ],
  inningsList: [
    {
      number: 1,
      battingTeam: 'South Africa',
      batsmen: batting.map(
        ([name, wicket, runs, balls, fours, sixes]): Batsman => ({
          name,
          wicket,
          runs,
          balls,
          fours,
          sixes,
        }),
      ),
      bowlers: bowling.map(
        ([name, overs, maidens, runs, wickets]): Bowler => ({ name, overs, maidens, runs, wickets }),
      ),
    },
  ],
  commentary: [
    { minutes: 83, text: 'Oelofse pushes Pelham to mid-off and wants the single. Crafford sends him back.' },
    { minutes: 82, text: 'Dropped! Hollis gets both hands to it at first slip and it runs away for four.' },
    { minutes: 80, text: 'New Zealand take the new ball.' },
    { minutes: 76, text: 'Six. Crafford puts Talwar on the roof of the ice-cream van.' },
    { minutes: 69, text: 'Wicket! Arendse run out 29. The substitute hits the one stump he can see.' },
    { minutes: 50, text: 'Wicket! Sithebe c Hollis b Wharepapa 0.' },
    { minutes: 48, text: 'Wicket! Vermaak b Wharepapa 78.' },
    { minutes: 27, text: 'Lunch: 84/2.' },
    { minutes: 0, text: 'South Africa win the toss and bat.' },
  ],
};
