/** A made-up maker with its advertisement. `picture` is a file of the news day. */
export interface House {
  /**
   * Also makes the address: 'Night Line Rail' is served at /makers/night-line-rail, so two makers
   * must not share a name.
   */
  maker: string;
  line: string;
  button: string;
  /**
   * File name without .jpg; the ad server answers 404 for a picture that no house names.
   */
  picture: string;
  ground: string;
  ink: string;
}

/**
 * The ad server picks by the character sum of unit and slot modulo the length. With five houses a
 * sum of 12 gives index 2, so adding or reordering houses moves banners.
 */
export const houses: House[] = [
  {
    maker: 'Tafelkop Farms',
    line: 'Picked on Monday. Yours by Thursday.',
    button: 'Order a box',
    picture: 'food-1',
    ground: '#2b221b',
    ink: '#f8efdc',
  },
  {
    maker: 'Night Line Rail',
    line: 'The last train now leaves at 00:40',
    button: 'See the timetable',
    picture: 'skyline-2',
    ground: '#1b1d45',
    ink: '#ffffff',
  },
  {
    maker: 'Strandloper Boots',
    line: 'Made to be walked out of the shop',
    button: 'Find your size',
    picture: 'hills-4',
    ground: '#3a2a22',
    ink: '#fbe9cf',
  },
  {
    maker: 'Second Shelf Books',
    line: 'Ten thousand books that somebody loved first',
    button: 'Browse',
    picture: 'books-1',
    ground: '#2a1d16',
    ink: '#f6ead7',
  },
  {
    maker: 'Gullwing Sailing School',
    line: 'Learn to sail before the wind learns your name',
    button: 'Book a morning',
    picture: 'sea-2',
    ground: '#12303f',
    ink: '#eaf4f5',
  },
];

/** The maker's page at the ad server. */
export const addressOf = ({ maker }: House) => `/makers/${maker.toLowerCase().replaceAll(' ', '-')}`;
