/*
 * Turns the event type a service sends with a sport post into the label, icon and colours for
 * drawing it. The module builds its table once, passing each row through a helper that fills in
 * shared defaults. A lookup then walks the table from the top and tries an event's name and its
 * place in the table together. What matches neither gets one shared fallback entry, so callers
 * never have to handle a missing result.
 */
import type { GlyphName } from '../../ui';

interface SportEventEntry {
  /**
   * Lookup key, compared without regard to case. No name here consists of digits alone, so a name
   * can't be mistaken for a place in the table.
   */
  name: string;
  sport: string;
  description: string;
  /**
   * Absent only on the fallback entry, so whoever draws an entry must cope with having neither
   * icon nor size.
   */
  icon?: GlyphName;
  iconSize?: number;
  iconColor: string;
  backgroundColor: string;
  /** Gets a band over the post, in place of a box beside it. */
  featured: boolean;
}

/**
 * Spreads look last, so what it holds replaces the defaults above it: YellowCard passes '#F2E000'
 * and loses the '#C00000' background but keeps the white icon. A key given in look as undefined
 * would also replace its default.
 */
const event = (
  name: string,
  sport: string,
  description: string,
  icon?: GlyphName,
  iconSize?: number,
  look?: Partial<SportEventEntry>,
): SportEventEntry => ({
  name,
  sport,
  description,
  icon,
  iconSize,
  iconColor: '#FFFFFF',
  backgroundColor: '#C00000',
  featured: false,
  ...look,
});

/** In the service's own order: it may send an event's number in place of its name. */
export const SportEventTable = [
  event('_4', 'cricket', 'Four', 'icon_sport_4', 48),
  event('_6', 'cricket', 'Six', 'icon_sport_6', 48, { featured: true }),
  event('_50', 'cricket', 'Fifty', 'icon_sport_50', 48),
  event('_100', 'cricket', 'Hundred', 'icon_sport_100', 48),
  event('AllOut', 'cricket', 'All Out', 'icon_sport_all_out', 48),
  event('ConversionRugby', 'rugby', 'Conversion', 'icon_sport_conversion_drop_goal', 48),
  event('Cloudy', 'cricket', 'Cloudy', 'icon_sport_cloudy', 48),
  event('CornerKick', 'football', 'Corner Kick', 'icon_sport_corner', 45),
  event('Declared', 'cricket', 'Declared', 'icon_sport_declared', 48),
  event('Duck', 'cricket', 'Duck', 'icon_sport_duck', 48),
  event('ExtraTime', 'all', 'Extra Time', 'icon_sport_second_half_extra', 45),
  event('ExtraTimeFirstHalfStart', 'all', 'Extra Time First Half Start', 'icon_sport_first_half_extra', 45),
  event('ExtraTimeSecondHalfStart', 'all', 'Extra Time Second Half Start', 'icon_sport_second_half_extra', 45),
  event('FirstHalfStart', 'all', 'First Half Start', 'icon_sport_first_half', 45),
  event('FinalResult', 'all', 'Final Result', 'icon_sport_full_time', 45),
  event('FinalScore', 'all', 'Final Score', 'icon_sport_full_time', 45),
  event('FreeKick', 'all', 'Free Kick', 'icon_sport_freekick', 48),
  event('FullTime', 'all', 'Full Time', 'icon_sport_full_time', 100, { featured: true }),
  event('Goal', 'football', 'Goal', 'icon_sport_goal', 100, { featured: true }),
  event('GoalScorer', 'football', 'Goal Scorer', 'icon_sport_goal_scorer', 48),
  event('HalfTime', 'all', 'Half Time', 'icon_sport_half_time', 100, { featured: true }),
  event('LunchBreak', 'cricket', 'Lunch Break', 'icon_sport_lunch', 48),
  event('NewBatman', 'cricket', 'New Batsman', 'icon_sport_news_batsman', 48),
  event('OffsideSoccer', 'all', 'Offside Soccer', 'icon_sport_offside', 48),
  event('OffsideRugby', 'all', 'Offside Rugby', 'icon_sport_offside', 48),
  event('PenaltyMissed', 'all', 'Penalty Missed', 'icon_sport_penalty_missed', 48),
  event('PenaltyScored', 'soccer', 'Penalty Scored', 'icon_sport_penalty_scorer', 48),
  event('PenaltyShootout', 'football', 'Penalty Shootout', 'icon_sport_penalty_shootout', 48),
  event('PenaltySoccer', 'football', 'Penalty Soccer', 'icon_sport_goal_penalty', 48),
  event('PenaltyRugby', 'rugby', 'Penalty', 'icon_sport_penalty', 100, { featured: true }),
  event('RainInterruption', 'all', 'Rain Interruption', 'icon_sport_rainy', 48),
  event('RedCard', 'all', 'Red Card', 'icon_sport_red_card', 48),
  event('SecondHalfStart', 'all', 'Second Half Start', 'icon_sport_second_half', 45),
  event('StoppageTime', 'all', 'Stoppage Time', 'icon_sport_stoppage_time', 45),
  event('Stumps', 'cricket', 'Stumps', 'icon_sport_wicket', 48),
  event('Substitution', 'all', 'Substitution', 'icon_sport_subs', 48),
  event('Sun', 'all', 'Sun', 'icon_sport_sunny', 48),
  event('TeaBreak', 'cricket', 'Tea Break', 'icon_sport_tea_break', 48),
  event('Toss', 'cricket', 'Toss', 'icon_sport_coin_toss', 48),
  event('Try', 'rugby', 'Try', 'icon_sport_try', 150, { featured: true }),
  event('TryScorer', 'rugby', 'Try Scorer', 'icon_sport_try_scorer', 48),
  event('WaterBreak', 'cricket', 'Water Break', 'icon_sport_water_break', 48),
  event('Wicket', 'cricket', 'Wicket', 'icon_sport_wicket', 48),
  event('YellowCard', 'all', 'Yellow Card', 'icon_sport_yellow_card', 48, { backgroundColor: '#F2E000' }),
  event('PenaltyTry', 'rugby', 'Penalty Try', 'icon_sport_try', 150, { featured: true }),
  event('DropGoal', 'rugby', 'Drop Goal', 'icon_sport_conversion_drop_goal', 100, { featured: true }),
];

/**
 * Kept out of the table so that it takes up no number there. Its blue background sets it apart
 * from the table's entries.
 */
const unknownEvent = event('Unknown', 'all', 'Unknown', undefined, undefined, { backgroundColor: 'blue' });

/**
 * The first match wins. The index is compared as exact text: '7' finds CornerKick, the eighth row,
 * while '07' finds nothing and falls back. A number therefore means a place and not a score: '4'
 * gives AllOut, and the four itself is reached by '_4' or by '0'. Inserting, removing or sorting
 * rows changes what every later number finds, so a new event belongs at the end.
 */
export const findSportEvent = (eventType = '') =>
  SportEventTable.find(
    ({ name }, index) => name.toLowerCase() === eventType.toLowerCase() || String(index) === eventType,
  ) ?? unknownEvent;
