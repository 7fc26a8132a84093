/**
 * Supplies the commentary for race weekends, as tables of a moment and a text. Race remarks are
 * timed by lap and told as far as the race has come; those of the other sessions are timed by
 * minute and told in full once the session has begun. All tables run from oldest to newest, and
 * `commentaryOf` in the race code turns them round. The grid gets an empty list, so its session
 * says that it has no commentary.
 */
type Remark = [at: number, text: string];

/** By lap. */
export const raceRemarks: Remark[] = [
  [0, 'The tyre blankets are off. Twenty cars weave round to the grid.'],
  [1, 'Everyone gets through the first corner, some of them on the outside of it.'],
  [2, 'Holm has lost a piece of his front wing and says that it feels better.'],
  [3, 'The rear wings may be opened from here on.'],
  [5, 'A train of six cars behind Auer, who is driving the widest car in the field.'],
  [7, 'Moretto locks both front wheels and makes a square of one tyre.'],
  [9, 'A board has come loose at turn 9. The marshals have it.'],
  [11, 'Fastest lap for Minase, who has nobody in front of him for nine seconds.'],
  [13, 'Tarrant is told to save fuel. He asks what for.'],
  [15, 'Five seconds for Claes: he left the track and came back with two more places.'],
  [18, 'The first stops. Two seconds and a bit, no drama.'],
  [20, 'A slow stop at Meridien. The left rear didn’t want to leave.'],
  [22, 'Lindqvist and Carrère go through three corners side by side, and both come out.'],
  [24, 'The hard tyre takes two laps to wake up. Ferrandi has counted them on the radio.'],
  [26, 'Everybody has stopped once.'],
  [28, 'The leaders reach the back of the field. Blue flags all down the straight.'],
  [30, 'Something is lying on the track at turn 9. The field slows down while it’s fetched.'],
  [32, 'The track is clear and they’re racing again.'],
  [36, 'It’s slippery off the line. Amaral finds out how much.'],
  [40, 'Corvane call Carrère in, twice.'],
  [44, 'Yellow flags: Brightwater have parked one on the grass. Halász walks home.'],
  [47, 'Second stops for the leaders.'],
  [53, 'Four cars within two seconds. Nobody looks after their tyres any more.'],
  [56, 'Smoke from Wiegert’s engine, two laps from the end.'],
  [57, 'Last lap.'],
  [58, 'Chequered flag.'],
];

/**
 * The three practice sessions share these remarks. Each is stamped from its own session’s start,
 * so the spin at the hairpin comes 23 minutes into all of them.
 */
const practice: Remark[] = [
  [1, 'The light is green. Both Osterbergs were waiting at it.'],
  [6, 'Slow laps, with measuring rakes behind the front wheels.'],
  [14, 'The first proper times. The track gains a second every five minutes.'],
  [23, 'Ruuska spins at the hairpin and keeps the engine running.'],
  [35, 'Soft tyres all round. The order turns over within two minutes.'],
  [48, 'Long runs on full tanks. Nothing to see, and every engineer is looking.'],
  [60, 'The flag. They line up on the grid to practise their starts.'],
];

/**
 * Shared by all three parts of qualifying, so no remark can name a part or say who goes through.
 */
const qualifying: Remark[] = [
  [1, 'A queue in the pit lane. Nobody wants to be first, nobody last.'],
  [4, 'The first times are in, and a tenth covers four cars.'],
  [7, 'Back to the garages for new tyres.'],
  [10, 'Everybody is out again, crawling through the last corner to find a gap.'],
  [12, 'The flag is out. Laps that have begun still count.'],
];

/** By minute. The grid has none. */
export const sessionRemarks = (name: string) =>
  name.startsWith('PRACTICE') ? practice : name.startsWith('QUALIFYING') ? qualifying : [];
