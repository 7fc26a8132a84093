/**
 * Checks two market screens; the second route is a pair, a name with 'afgri'.
 */
export default [
  { route: 'Markets', see: 'Rand - Dollar' },
  { route: ['AgriculturalMarketsType', 'afgri'], tap: 'Wheat', see: 'Highest Price' },
];
