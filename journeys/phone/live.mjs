/**
 * Opens live pages by link, and the Formula One standings by route, and looks on each for a detail
 * of the event itself, such as a scorer's minute.
 */
export default [
  { link: '/news/saldervlei-storm-live-20260101', see: ['LIVE NEWS FEED', /harbour master has posted/] },
  { link: '/sport/rugby/rugby-live-drovers-mariners-20260101', tap: ['SCORECARD', 'Penalties'], see: "73' Marnewick" },
  {
    link: '/sport/formulaone/formulaone-live-kalahari-grand-prix-20260101',
    tap: ['View more', 'RACE'],
    see: ['View less', 'Pits', 'Lap 32'],
  },
  { route: 'FormulaOneStandings', tap: 'DRIVER STANDINGS', see: 'Kristjan Saar' },
];
