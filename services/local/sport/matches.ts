/**
 * Holds two rugby and two football matches as plain data, together with the types that describe
 * them. A match has no stored score or status: `matchDetails` works both out from the events up to
 * the current minute. Two matches carry a clock and move on with an article; the other two have
 * none and count as finished, with every event played. To change a result, change the events, and
 * keep the wording of the remarks in step with the points they bring.
 */
type Side = 'home' | 'away';
/**
 * The kind decides what an event does. A goal, try, conversion, penalty or drop adds points and a
 * scorer, yellow and red add a card, and a note is only told. Something that fails is therefore a
 * note: Jephta’s conversion drifts wide in minute 15, and South Africa stay on the 5 points of the
 * try. In the Drovers’ match the home side has 24 points and the away side 29 by minute 78, which
 * is the “five points in it” of that note; the last try and conversion make it 31–29.
 */
type Kind = 'goal' | 'try' | 'conversion' | 'penalty' | 'drop' | 'yellow' | 'red' | 'note';

/** What the commentator wrote, and what it did to the score. */
export type MatchEvent = [minute: number, text: string, kind?: Kind, side?: Side, player?: string];

/**
 * One side of a match. Its name and crest go to the scorecard, with the crest sent as the logo,
 * and its players become the squad. Events don’t refer to a team by its name but by “home” or
 * “away”, so a team can be renamed without touching them.
 */
export interface Team {
  name: string;
  /**
   * The squad is made by splitting this string at every comma followed by a space, so a name can’t
   * contain one. Moving a name changes its shirt number and perhaps its place in the team: rugby
   * starts the first 15 and football the first 11. Lovell stands fifteenth for the Mariners and
   * starts in number 15, while Themba Gwala, next in line, is a substitute. Events give the
   * surname alone and aren’t checked against this list, so a new spelling has to be made in both
   * places.
   */
  crest: string;
  /** In the order of their shirt numbers; the substitutes come last. */
  players: string;
}

/**
 * A match with a clock takes its minute from the list, step by step as the article goes on. The
 * football match against Morocco starts at 45, which shows “Half-time”, goes on to 46, which shows
 * “46'”, and ends at 93, where its last event is. The last minute of a clock must reach the last
 * event, or the match never gets to “Full time”. Steps may fall between events: at minute 68 of
 * the rugby against Ireland the latest remark is still the dropped goal from 58.
 */
export interface Match {
  /**
   * The ids 4801 and 4804 belong to the cricket matches, which are kept apart because their
   * details have another shape.
   */
  id: string;
  /**
   * Decides the length of a half, the number of starters and which lists of scorers are sent:
   * football gets goals, rugby gets tries, conversions, penalties and dropped goals.
   */
  sport: 'rugby' | 'football';
  home: Team;
  away: Team;
  /** Of a match that is still played: its article, and the minute of play post by post. */
  clock?: { article: string; minutes: [number, ...number[]] };
  /**
   * Commentary is this list turned round, without sorting, so the order written here is the order
   * shown. Two things in one incident need two events: a try and its conversion stand a minute
   * apart, and Hendry’s card comes before the goal from the penalty he gave away. In football that
   * penalty is written as a goal, since “penalty” brings the 3 points of rugby and isn’t among the
   * football scorers.
   */
  events: MatchEvent[];
}

// biome-ignore format: tables
export const matches: Match[] = [
  {
    id: '4802',
    sport: 'rugby',
    home: { name: 'Winelands Drovers', crest: 'DRO', players: 'Neels Kotzee, Pikkie Wiid, Hanco Brits, Thulani Mabuza, Reinard Loubser, Juandre Stander, Sicelo Mpela, Francois Rautenbach, Herschel Arries, Dewald Marnewick, Ayabonga Gcilitshana, Damian Windvogel, Lukas Tredoux, Siviwe Matyolo, Curwin Plaatjies, Bongani Xaba, Jaco Slabbert, Enrico Fortuin' },
    away: { name: 'Durban Mariners', crest: 'DBN', players: 'Wandile Cele, Brett Haslam, Nqoba Khuzwayo, Ruan Pistorius, Callum Strydom, Musa Ntombela, Greg Pillay, Sanele Zondi, Ryan Delport, Keenan Naicker, Sipho Mthiyane, Kyle Govindsamy, Luke Rennie, Avuyile Duma, Grant Lovell, Themba Gwala, Dean Coetzer, Lungelo Nxele' },
    events: [
      [1, 'The Drovers kick off, with the wind behind them.', 'note'],
      [3, 'Penalty to the Mariners, and Lovell makes it look like training.', 'penalty', 'away', 'Lovell'],
      [9, 'Ntombela takes the ball at the back of a maul and falls over the line with four men on him.', 'try', 'away', 'Ntombela'],
      [10, 'Lovell converts from in front.', 'conversion', 'away', 'Lovell'],
      [14, 'Three scrums in a row, and the same three minutes gone.', 'note'],
      [18, 'Marnewick steps inside two tacklers and scores under the posts.', 'try', 'home', 'Marnewick'],
      [19, 'He converts his own try.', 'conversion', 'home', 'Marnewick'],
      [27, 'Govindsamy reads a long pass and has 60 metres of grass to himself.', 'try', 'away', 'Govindsamy'],
      [28, 'Lovell converts.', 'conversion', 'away', 'Lovell'],
      [33, 'A shoulder to the head. Rautenbach goes to the bin and doesn’t argue.', 'yellow', 'home', 'Rautenbach'],
      [38, 'Ntombela again, from a scrum that went backwards for the Drovers all the way.', 'try', 'away', 'Ntombela'],
      [39, 'Lovell converts from the 15-metre line.', 'conversion', 'away', 'Lovell'],
      [40, 'Half-time. Some people are going to their cars.', 'note'],
      [41, 'The Drovers send on a whole new front row.', 'note'],
      [46, 'Line-out, maul, Wiid. It took eleven seconds.', 'try', 'home', 'Wiid'],
      [47, 'Marnewick converts.', 'conversion', 'home', 'Marnewick'],
      [52, 'The Mariners are held up over the line.', 'note'],
      [57, 'The same line-out, the same maul, the same Wiid.', 'try', 'home', 'Wiid'],
      [58, 'Marnewick converts and the ground is loud.', 'conversion', 'home', 'Marnewick'],
      [62, 'The people who went to their cars are coming back.', 'note'],
      [66, 'Lovell beats three men on his own. He misses the conversion.', 'try', 'away', 'Lovell'],
      [73, 'Marnewick from 41 metres, into the wind.', 'penalty', 'home', 'Marnewick'],
      [78, 'Five points in it. The Mariners try to keep the ball for two minutes.', 'note'],
      [81, 'The hooter has gone. Lovell kicks it to Gcilitshana, who runs it back, all of it.', 'try', 'home', 'Gcilitshana'],
      [82, 'In off the post, from the touchline.', 'conversion', 'home', 'Marnewick'],
    ],
  },
  {
    id: '4803',
    sport: 'football',
    home: { name: 'Umzimba United', crest: 'UMZ', players: 'Sabelo Mchunu, Kamo Letsholo, Nhlaka Biyase, Andile Shezi, Wayne Hendry, Tumelo Ramokone, Mpho Tladi, Sihle Ndwandwe, Olwethu Mbhele, Katlego Moatshe, Riaan Fynn, Vusi Maseko, Dumisani Gabela, Ashwin Maharaj, Thato Seema, Bheki Nzuza' },
    away: { name: 'Bayview Rovers', crest: 'BAY', players: 'Brandon Esau, Jarryd Kemp, Siyanda Mavuso, Lebo Nkwe, Craig Botes, Mandla Xulu, Tyrone Isaacs, Ricardo Fortein, Sanele Vezi, Kabelo Pheko, Duane Josephs, Luyolo Sam, Musa Ntshangase, Clint Adriaanse, Sizwe Hadebe, Nathan Abels' },
    events: [
      [1, 'Kick-off at Kingfisher Stadium, in front of 48 000.', 'note'],
      [12, 'Rovers press United’s centre-backs and win the ball 20 metres from goal. Josephs shoots over.', 'note'],
      [22, 'Hendry has a handful of Fortein’s shirt. Penalty, and a card.', 'yellow', 'home', 'Hendry'],
      [23, 'Fortein takes it himself and sends Mchunu the wrong way.', 'goal', 'away', 'Fortein'],
      [37, 'Isaacs is late on Ndwandwe.', 'yellow', 'away', 'Isaacs'],
      [45, 'Half-time. Rovers have been the better side.', 'note'],
      [52, 'Moatshe wriggles past two and is stopped by the third.', 'note'],
      [61, 'Moatshe takes it on his chest, lets it bounce and finds the far corner. He points at his grandmother.', 'goal', 'home', 'Moatshe'],
      [70, 'Everyone is tired and nobody sits deeper.', 'note'],
      [77, 'Esau comes 30 metres out of his goal, misses the ball and takes the legs.', 'red', 'away', 'Esau'],
      [79, 'Luyolo Sam, 18, puts on the gloves.', 'note'],
      [88, 'Sam saves with his face. He wants to play on.', 'note'],
      [94, 'Biyase! The left-back lost count of the corners and stayed. His first goal in 96 matches.', 'goal', 'home', 'Biyase'],
      [96, 'It’s over.', 'note'],
    ],
  },
  {
    id: '4812',
    sport: 'rugby',
    clock: { article: 'rugby-live-south-africa-ireland', minutes: [40, 41, 46, 52, 58, 68, 69, 80] },
    home: { name: 'South Africa', crest: 'RSA', players: 'Odwa Ngxola, Werner Haupt, Lesego Tshabane, Jannes Kriel, Athi Mdlankomo, Deon Vosloo, Khanya Sibeko, Pieter-Louis Maass, Marvin Orie-Links, Ethan Jephta, Luthando Qwabe, Stefan Ungerer, Wandisile Zulu, Rayno Benjamin-Fouche, Cheswin Kolbooi, Tiaan Nortier, Mzwakhe Dube, Heinrich Ackerman' },
    away: { name: 'Ireland', crest: 'IRE', players: 'Cormac Fennelly, Dara Quillinan, Fionn Hession, Eoin Tarpey, Rory Clandillon, Conall Devaney, Oran Lyng, Mahon Teague, Tiernan Scully, Darragh Nestor, Shay Hanratty, Colm Breslin, Ronan Gilsenan, Kilian Mulvany, Odhran Feeley, Donal Cusker, Ruairi Minihan, Senan Loftus' },
    events: [
      [1, 'Ireland kick off, high, and Haupt holds on to it.', 'note'],
      [6, 'Nestor from 35 metres.', 'penalty', 'away', 'Nestor'],
      [3, 'The first scrum goes down, and so does the second.', 'note'],
      [10, 'Zulu breaks from his own 22 and runs out of friends.', 'note'],
      [14, 'Qwabe in the corner, after eleven phases and one loose boot.', 'try', 'home', 'Qwabe'],
      [15, 'Jephta’s conversion drifts wide and he glares at the flag.', 'note'],
      [18, 'A water break. It’s 33 degrees on the grass.', 'note'],
      [21, 'Ireland turn down three points and kick for the corner.', 'note'],
      [24, 'Ireland roll the maul 15 metres. Quillinan is under it somewhere.', 'try', 'away', 'Quillinan'],
      [25, 'Nestor converts.', 'conversion', 'away', 'Nestor'],
      [28, 'Kriel steals a line-out with one hand.', 'note'],
      [31, 'Offside in front of the posts. Jephta takes the three.', 'penalty', 'home', 'Jephta'],
      [36, 'A deliberate knock-on by Breslin. Ten minutes.', 'yellow', 'away', 'Breslin'],
      [40, 'Half-time.', 'note'],
      [45, 'Sibeko picks up from the base, against fourteen.', 'try', 'home', 'Sibeko'],
      [46, 'Jephta converts.', 'conversion', 'home', 'Jephta'],
      [52, 'Haupt comes off, under protest.', 'note'],
      [55, 'Nineteen phases from Ireland, for four metres.', 'note'],
      [58, 'Nestor drops back and drops a goal. Nobody saw it coming, least of all Nestor.', 'drop', 'away', 'Nestor'],
      [69, 'Jephta from the halfway line. It clears the bar by a hand.', 'penalty', 'home', 'Jephta'],
      [74, 'Sibeko wins a penalty on the ground, five metres from his line.', 'note'],
      [80, 'Ireland lose the last line-out. That’s that.', 'note'],
    ],
  },
  {
    id: '4813',
    sport: 'football',
    clock: { article: 'soccer-live-south-africa-morocco', minutes: [45, 46, 56, 67, 74, 83, 90, 93] },
    home: { name: 'South Africa', crest: 'RSA', players: 'Thabang Motaung, Siya Ngubo, Kegan Daniels-Roux, Aubrey Mokgosi, Nkosi Hlela, Tebogo Sefako, Luvuyo Mpongo, Yanga Mafani, Relebo Khoza, Oswin Petrus, Lyle Davidse, Ronald Sithagu, Grant Mabena, Sipho Dlozi, Iqraam Toefy, Evidence Malope' },
    away: { name: 'Morocco', crest: 'MAR', players: 'Anas Berrahou, Ilyas Tazi, Soufiane Lamrini, Yassir Benhima, Adil Chahdi, Walid Ouazzani, Bilal Serghini, Nabil Kadmiri, Reda Haddioui, Zakaria Mernissi, Hamza Filali, Omar Benslimane, Amine Rguibi, Tarik Louahbi, Mehdi Saadoune, Ismail Kettani' },
    events: [
      [1, 'They’re off in Polokwane. 27 degrees, no wind.', 'note'],
      [3, 'Morocco keep the ball for two minutes. The crowd counts the passes.', 'note'],
      [5, 'The first corner, to South Africa. It finds the first defender.', 'note'],
      [6, 'Khoza is offside by the length of a bus.', 'note'],
      [8, 'Mernissi curls one past the post.', 'note'],
      [11, 'Motaung comes out for a cross and gets most of it.', 'note'],
      [13, 'Petrus goes past Tazi twice, the second time for pleasure.', 'note'],
      [16, 'A long throw from Ngubo. Nobody expected it, on either side.', 'note'],
      [18, 'Chahdi brings down Petrus on the left. Free kick.', 'note'],
      [19, 'Davidse gets his head to a free kick. It’s in before anyone jumps.', 'goal', 'home', 'Davidse'],
      [22, 'Morocco answer at once: Filali heads over from six metres.', 'note'],
      [25, 'A break for water.', 'note'],
      [28, 'Serghini stops a counter-attack with both arms.', 'yellow', 'away', 'Serghini'],
      [31, 'Mafani shoots from 35 metres. Throw-in.', 'note'],
      [33, 'Hlela blocks Mernissi’s shot with a part that will hurt tomorrow.', 'note'],
      [36, 'Three corners in a row for Morocco.', 'note'],
      [39, 'South Africa haven’t crossed the halfway line for five minutes.', 'note'],
      [41, 'Haddioui, low, from the edge of the box. Level.', 'goal', 'away', 'Haddioui'],
      [43, 'Davidse goes down in the box. The referee tells him to get up, and he does.', 'note'],
      [45, 'Half-time.', 'note'],
      [46, 'The second half begins, with no changes.', 'note'],
      [56, 'Motaung tips a shot on to the bar. He pats the bar.', 'note'],
      [67, 'Mpongo argues and is booked for it.', 'yellow', 'home', 'Mpongo'],
      [74, 'Two new wings for South Africa.', 'note'],
      [83, 'Petrus walks it round the goalkeeper. He had all the time in the world.', 'goal', 'home', 'Petrus'],
      [93, 'The whistle. South Africa win.', 'note'],
    ],
  },
];
