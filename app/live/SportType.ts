export const SportType = {
  FORMULA_ONE: 'formulaone',
  FOOTBALL: 'football',
  RUGBY: 'rugby',
  CRICKET: 'cricket',
} as const;

/** The sport that an article follows, and the id of its match or race. The sport may be any text. */
export const sportOf = ({ raceid, st, mid }: Record<string, string | undefined> = {}) =>
  raceid ? { sportType: SportType.FORMULA_ONE, matchId: raceid } : { sportType: st, matchId: mid ?? '' };
