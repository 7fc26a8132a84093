/*
 * Decides which stories belong to a stream, one word of its path at a time. isAbout settles what
 * the word means once, then returns a test that choose in streams.ts runs over the day's stories.
 * Most topics come from two makers of such tests: one matches a pattern against a story's texts,
 * the other compares its sections. A story may pass several tests, so streams can overlap.
 */
import type { Published } from './newsDay';

/**
 * The body is not searched. The bar between the texts stops a phrase from matching across two of
 * them, such as "fifty" ending a title and "overs" opening the synopsis. Patterns must not carry
 * the g flag: test() would then remember its position from one story to the next.
 */
const about = (pattern: RegExp) => (story: Published) =>
  pattern.test([story.title, story.synopsis, ...Object.values(story.keywords).flat()].join(' | '));
/**
 * Compares whole section paths: "life" does not take in a story filed under "life/health".
 */
const within = (...sections: string[]) => (story: Published) =>
  [story.section, ...story.also].some((section) => sections.includes(section));

/** What belongs into a stream, by a word of its path. A word that isn't here is the name of a section. */
export const topics: Record<string, (story: Published) => boolean> = {
  // An exclusive story needs nothing else, a locked one also needs a top place other than 0.
  spotlight: ({ badge, isLocked, top }) => badge === 'exclusive' || (isLocked && Boolean(top)),
  followitlive: ({ type, also }) => type === 'live' || also.includes('followitlive'),
  forsubscribers: ({ isLocked }) => isLocked,
  analysis: within('explainers', 'investigations'),
  longreads: ({ body }) => body.length > 5000,

  gauteng: about(/Gauteng|Johannesburg|Pretoria|Soweto|Kyalami|Marabou/),
  westerncape: about(/Western Cape|Cape Town|Saldervlei|Oudehoek|Paarl|George\b|Stellenbosch|West Coast|Weskus|Kraaiberg/),
  kwazulunatal: about(/KwaZulu|Durban|Pietermaritzburg|Umzimba/),
  easterncape: about(/Eastern Cape|Gqeberha|East London|Makhanda|Mthatha/),
  freestate: about(/Free State|Vrystaat|Bloemfontein|Harrismith/),
  limpopo: about(/Limpopo|Polokwane|Mopanedrift/),
  mpumalanga: about(/Mpumalanga|Mbombela|Steenkop|Ysterhoogte/),
  northwest: about(/North West|Noordwes|Rustenburg|Rietkuilsdrif/),
  northerncape: about(/Northern Cape|Noord-Kaap|Kimberley|Upington|Doornspruit/),
  courts: about(/court|judge|hof\b|trial|accused|sentenc/i),
  education: about(/school|skool|matric|pupil|teacher|leerling|universit/i),

  companies: about(/Kestrel|Tollgate|Umlambo|Meridia|Baobab|Companies|shares/),
  economy: about(/rand\b|budget|inflation|jobs|treasury|Economy/i),
  markets: about(/shares|rand\b|market|Markets|price/i),
  energy: about(/solar|wind|power|krag|battery|Energy|petrol|diesel/i),
  technology: about(/Technology|app\b|software|robot|data/i),
  property: about(/house|flat|property|rent|building/i),
  farming: about(/farm|boer|plaas|maize|mielie|harvest|cattle|hail/i),
  yourmoney: about(/fee|pay|bank|price|prys|refund|insur|R\d/i),

  tests: about(/Test\b|Proteus/),
  provincial: about(/Union Shield|Southerners|Drovers|Mariners|Harriers|province/i),
  sevens: about(/sevens/i),
  women: about(/women|vroue|girls|Grundling|Khoza/i),
  clubs: about(/club|klub/i),
  oneday: about(/one-day|fifty overs|50 overs/i),
  t20: about(/Gannets|Kites|20 overs|T20/),
  local: about(/Rovers|Umzimba|league|Lanterns/i),
  international: about(/Denmark|World Cup|international|national side/i),
  school: about(/school|skool/i),
  netball: about(/netball/i),
  athletics: about(/athletics|marathon|sprint|runner/i),
  waterpolo: about(/water polo/i),
  motorsport: within('sport/formulaone'),
  golf: about(/golf/i),

  vitorin: within('life/health'),
  body: about(/knee|heart|sleep|medicine|bite|exercise/i),
  mind: about(/sleep|stress|memory|grief|alone/i),
  children: about(/child|kind|baby|school/i),
  family: about(/child|kind|family|ouma|mother|father|school/i),
  weekendsaway: about(/weekend|night|nagte/i),
  camping: about(/camp|tent/i),
  trails: about(/trail|hik|walk|mountain|berg/i),
  gear: about(/tent|boots|bicycle|camp/i),
  abroad: within('world'),
  trains: about(/train|trein|station/i),
  home: about(/home|house|garden|repair/i),
  garden: about(/garden|rose|tuin|tree|bathwater/i),
  rooms: about(/room|house|flat|lamp/i),
  repairs: about(/repair|fix|damage|leak/i),
  pets: about(/dog|cat\b|hond|pet\b/i),
  culture: about(/book|film|music|choir|theatre|dance/i),
  books: about(/book|novel|library|biblioteek/i),
  film: within('documentaries'),
  shortfilms: within('documentaries'),
  series: within('documentaries'),
  music: about(/choir|music|band|dance|song/i),
  stage: about(/theatre|stage|play\b|dance/i),
  trends: within('life'),
  style: within('life'),
  motoring: about(/car\b|cars|road|petrol|truck|driver/i),

  // Looks at the main section alone, so a story that has "opinion" only in its also list is no
  // leader.
  leaders: ({ byline, section }) => section === 'opinion' && byline === 'Zentora',
  columns: within('opinion'),
  letters: within('opinion'),
  cartoons: within('opinion'),
  voices: within('opinion'),
  // The property's name decides, in capitals or not; its value is not looked at.
  podcasts: ({ properties }) => Object.keys(properties).some((key) => /^audioarticle$/i.test(key)),
  crime: about(/police|court|fraud|stolen|arrest/i),
};

/**
 * These words narrow nothing down. In "zentora/sport" choose takes sport first, and zentora then
 * lets in the remaining stories if sport gave too few.
 */
const known = new Set(['zentora', 'topstories', 'mobile']);

/** The stories of one word of a stream's path. */
export function isAbout(word: string): (story: Published) => boolean {
  if (known.has(word)) return () => true;
  // The word comes from an address. Without the own-property check "constructor" would find the
  // built-in Object function, which returns something truthy for every story.
  const topic = Object.hasOwn(topics, word) ? topics[word] : undefined;
  // A town's newspaper leads with its town: "saldervleicourier".
  const town = new RegExp(`^(${towns.join('|')})`).exec(word)?.[0];
  // Here any one part of the path is enough: "sport/formulaone" answers to "sport" and to
  // "formulaone".
  const isInSection = ({ section, also }: Published) => [section, ...also].some((path) => path.split('/').includes(word));
  if (town) return about(new RegExp(town, 'i'));
  return (story) => isInSection(story) || Boolean(topic?.(story));
}

/**
 * Lower case, as streamOf makes its paths. The names go into a pattern unescaped and the first
 * that fits wins, so a longer name must stand before one that it begins with.
 */
const towns = [
  'saldervlei', 'oudehoek', 'steenkop', 'kleinrivier', 'doornspruit', 'onderdrif', 'vinkelberg', 'skulpkraal',
  'seekatbaai', 'langvlerk', 'agterkrans', 'mopanedrift', 'rietkuilsdrif', 'ysterhoogte', 'rooiklipspruit',
  'witdoring', 'tierkop', 'soutpanspruit', 'blinkstrand', 'kanariefontein',
];
