/*
 * Turns a stream's path into a list of tests that say which stories belong to it. Each word of the
 * path is looked up as a town, then as a topic, and also counts as the name of a section. A
 * topic's test looks at a story's section, its wording or another of its fields. streams.ts fills
 * a short stream by going on to the next test in the list, so the order of the tests decides which
 * stories come first.
 */
import type { Published } from './newsDay';

type Test = (story: Published) => boolean;

export const sectionsOf = ({ section, also }: Published) => [section, ...also];
/**
 * The slash added to both sides keeps names whole: `life` takes in `life/health`, because
 * `life/health/` starts with `life/`, but not a section called `lifestyle`. It doesn't work
 * upwards: `life/travel` leaves out plain `life`.
 */
const within =
  (...names: string[]): Test =>
  (story) =>
    sectionsOf(story).some((section) => names.some((name) => `${section}/`.startsWith(`${name}/`)));

/** Says what a story is about, in its headline, summary or keywords. */
const about = (pattern: RegExp, ...names: string[]): Test => {
  // Without names the wording alone decides. The title stands first in the joined text, so
  // `^rand\b` in `currencies` fits only a title that begins with that word. Patterns must not
  // carry the g flag, or `test` would remember its place from one story to the next.
  const isWithin = names.length ? within(...names) : () => true;
  return (story) =>
    isWithin(story) && pattern.test([story.title, story.synopsis, ...Object.values(story.keywords).flat()].join(' | '));
};

/**
 * Limits the places and other news topics: a sport story that names Durban stays out of
 * `kwazulunatal` unless its `also` lists one of these sections.
 */
const newsroom = ['news', 'politics', 'business', 'investigations', 'goodnews', 'explainers', 'climatefuture'];
const inNews = (pattern: RegExp) => about(pattern, ...newsroom);
const inBusiness = (pattern: RegExp) => about(pattern, 'business', 'explainers', 'climatefuture', 'news', 'politics');
const inSport = (pattern: RegExp) => about(pattern, 'sport');
const inLife = (pattern: RegExp) => about(pattern, 'life', 'goodnews', 'documentaries', 'climatefuture');

/** What belongs into a stream, by a word of its path. A word that isn't here is the name of a section. */
const topics: Record<string, Test> = {
  // An exclusive badge is enough. A locked story without one also needs a place in `top`, and a
  // `top` of 0 counts as none.
  spotlight: ({ badge, isLocked, top }) => badge === 'exclusive' || (isLocked && Boolean(top)),
  followitlive: ({ type }) => type === 'live',
  forsubscribers: ({ isLocked }) => isLocked,
  analysis: within('explainers', 'investigations'),
  longreads: ({ body }) => body.length > 5000,

  gauteng: inNews(/Gauteng|Johannesburg|Pretoria|Soweto/),
  westerncape: inNews(/Western Cape|Wes-Kaap|Cape Town|Saldervlei|Oudehoek|Kleinrivier|West Coast|Weskus/),
  kwazulunatal: inNews(/KwaZulu|Durban|Pietermaritzburg/),
  easterncape: inNews(/Eastern Cape|Oos-Kaap|Gqeberha|East London/),
  freestate: inNews(/Free State|Vrystaat|Bloemfontein/),
  limpopo: inNews(/Limpopo|Polokwane/),
  mpumalanga: inNews(/Mpumalanga|Steenkop|Ysterhoogte/),
  northwest: inNews(/North West|Noordwes|Rustenburg/),
  northerncape: inNews(/Northern Cape|Noord-Kaap|Kimberley|Upington|Doornspruit/),
  courts: inNews(/\bcourts?\b|\bjudge|\bhof\b|\bmagistrate/i),
  education: inNews(/school|skool|matric|teacher|leerling|universit/i),

  companies: inBusiness(/Kestrel|Tollgate|Umlambo|Meridia|Baobab|Companies/),
  economy: inBusiness(/\brand\b|budget|inflation|jobs|treasury|prices|pryse/i),
  markets: inBusiness(/\bshares\b|\brand\b|Markets|\bprice/i),
  currencies: inBusiness(/^rand\b|stronger rand|dollar|\beuro|inflation|interest rate|export/i),
  commodities: inBusiness(/\bgold|platinum|\bmines?\b|petrol|diesel|\bfuel|maize|mielie|aartappel/i),
  equities: inBusiness(/\bshares\b|Kestrel|Tollgate|Umlambo|Meridia|Baobab/),
  energy: inBusiness(/solar|wind power|krag|batter|energy|petrol|diesel|electric/i),
  technology: inBusiness(/technolog|tegnolog|software|computer|rekenaar|camera|screens/i),
  property: inBusiness(/\bhouses?\b|\bflats?\b|property|\brent\b|holiday flat/i),
  farming: inBusiness(/farm|\bboer|mielie|maize|harvest|skape|sheep/i),
  yourmoney: inBusiness(/\bfees?\b|\bbank|\bprice|prys|refund|insur|payslip|lotto/i),

  tests: inSport(/\bTests?\b|Proteus/),
  provincial: inSport(/Union Shield|Southerners|Drovers|Mariners|Harriers/),
  sevens: inSport(/sevens/i),
  women: inSport(/\bwomen|vroue|\bgirls?\b|netball/i),
  clubs: inSport(/\bclubs?\b|klub/i),
  oneday: inSport(/one-day/i),
  t20: inSport(/Gannets|Kites|T20/),
  local: inSport(/League|Rovers|Umzimba/),
  international: inSport(/International|Denmark|Norway/),
  school: inSport(/school|skool/i),
  netball: inSport(/netball/i),
  athletics: inSport(/athletics|marathon/i),
  waterpolo: inSport(/water polo/i),
  golf: inSport(/golf/i),
  motorsport: within('sport/formulaone'),

  vitorin: within('life/health'),
  body: about(/back|heart|hart|teeth|hearing|medicine|exercise/i, 'life/health'),
  mind: about(/sleep|memory|mental|demen/i, 'life/health'),
  children: about(/child|kind|baby|school/i, 'life/health', 'goodnews'),
  weekendsaway: about(/night|nagte|weekend|hotel/i, 'life/travel'),
  camping: about(/camp|tent|hik|stap|hut/i, 'life/travel'),
  trails: about(/hik|stap|mountain|berg|cycling|on foot/i, 'life/travel'),
  gear: about(/camp|tent|cycling|hik|stap/i, 'life/travel'),
  abroad: about(/Namibia|border|abroad/i, 'life/travel'),
  trains: about(/trains?\b/i, 'life/travel', 'goodnews', 'africa'),
  home: inLife(/\bhomes?\b|garden|tuin|repair|rooms?\b/i),
  garden: inLife(/garden|tuin|\broses?\b|\btrees?\b|\bboom|aloes/i),
  rooms: inLife(/\bhomes?\b|rooms?\b|paint/i),
  repairs: inLife(/repair|mend|\bfix/i),
  pets: inLife(/\bdogs?\b|\bpets?\b|animals|diere/i),
  family: inLife(/child|kind|famil|ouma|\bschool/i),
  culture: inLife(/\bbooks?\b|novel|\bfilm|music|choir|dance/i),
  books: inLife(/\bbooks?\b|novel|librar|bibliote/i),
  film: within('documentaries'),
  music: inLife(/music|choir|song|piano|opera/i),
  stage: inLife(/stage|dance|opera|choir/i),
  trends: within('life'),
  style: within('life'),
  motoring: about(/\bcars?\b|taxi|\bdriver|\btruck|traffic|toll/i, 'news', 'life', 'business', 'goodnews'),

  // The byline must be exactly this, so an opinion piece by anybody else fails here, though
  // `voices` still takes it.
  leaders: ({ byline, section }) => section === 'opinion' && byline === 'Zentora',
  letters: about(/letters/i, 'opinion'),
  voices: within('opinion'),
  // The key alone counts, whatever its value.
  podcasts: ({ properties }) => Object.keys(properties).includes('AudioArticle'),
  crime: about(/crime|fraud/i, 'podcasts', 'investigations'),
  daily: about(/daily/i, 'podcasts'),

  // The sister titles: one for politics, three for life at home and outside.
  ravelport: within('politics', 'opinion', 'investigations', 'africa'),
  brisel: within('life'),
  merrowin: within('life', 'goodnews'),
  tolvane: within('life/travel', 'climatefuture'),
};

/** A town's newspaper leads with its town, then brings what happens around it. */
// biome-ignore format: a list
const towns = [
  'saldervlei', 'oudehoek', 'steenkop', 'kleinrivier', 'doornspruit', 'onderdrif', 'vinkelberg', 'skulpkraal',
  'seekatbaai', 'langvlerk', 'agterkrans', 'mopanedrift', 'rietkuilsdrif', 'ysterhoogte', 'rooiklipspruit',
  'witdoring', 'tierkop', 'soutpanspruit', 'blinkstrand', 'kanariefontein',
];

/** What a stream is about, its narrowest subject first. */
export function subjectsOf(path: string): Test[] {
  // Reversed because the end of a path is its narrowest part: `sport/clubs` gives the test for
  // `clubs`, then the one for `sport`.
  const words = path.split('/').reverse();
  // A town brings two tests, hence flatMap, and is tried before the topics; the word need only
  // start with its name. Object.hasOwn keeps a word such as `constructor` from finding an
  // inherited function, which would accept every story. The section check is joined by "or", so
  // `netball` also takes a story in `sport/netball` whose wording doesn't fit the pattern.
  return words.flatMap((word): Test[] => {
    const town = towns.find((each) => word.startsWith(each));
    if (town) return [about(new RegExp(town, 'i')), within('news', 'goodnews', 'sport')];
    const topic = Object.hasOwn(topics, word) ? topics[word] : undefined;
    return [(story) => topic?.(story) || sectionsOf(story).some((section) => section.split('/').includes(word))];
  });
}
