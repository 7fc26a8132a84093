/*
 * Makes up election results for the metros, the provinces and the country, and serves them through
 * the election detail API. For each area two different parties are drawn with their shares, and
 * the area's identifiers are added to both. The same party list supplies the colours of the
 * results and the SVG marks, which are registered separately on whichever server is given.
 */
import type { FastifyInstance } from 'fastify';
import { ElectionDetailApi, type ElectionSummary } from '../../specialProjects';
import { answer, refuse } from '../answer';
import { chance } from '../chance';
import { environmentsOf, type Twin } from '../twin';

/** Made-up parties. The product's web site has their marks. */
const parties = [
  { partyAbbreviation: 'BWP', partyColour: '#2e7d4f' },
  { partyAbbreviation: 'NHV', partyColour: '#c8472b' },
  { partyAbbreviation: 'UCP', partyColour: '#2a5ba8' },
  { partyAbbreviation: 'LKB', partyColour: '#b98a17' },
];

/** The parties' marks stand on the product's web site. */
export const partyMarkRoutes = (app: FastifyInstance) => {
  // One route per party, so an entry added to the list above gets its mark at a path with its
  // abbreviation.
  for (const { partyAbbreviation: name, partyColour } of parties)
    app.get(`/elections/parties/transparent/${name}.svg`, (_, reply) =>
      reply
        .type('image/svg+xml')
        .send(`<svg xmlns="http://www.w3.org/2000/svg" width="96" height="48" viewBox="0 0 96 48">
<path fill="${partyColour}" d="M12 4h80l-8 40H4z"/><text x="48" y="32" font-family="Hanken Grotesk, Helvetica, sans-serif"
font-size="22" font-weight="700" text-anchor="middle" fill="#ffffff">${name}</text></svg>`),
    );
};

/**
 * The first digit of a number must be the province's place in the list below, counted from 1:
 * 3003, Johannesburg, belongs to 3, Gauteng. Reordering the provinces would break that link.
 */
export const metros: Record<number, string> = {
  1001: 'Nelson Mandela Bay',
  1117: 'Buffalo City',
  2207: 'Mangaung',
  3002: 'Ekurhuleni',
  3003: 'Johannesburg',
  3004: 'Tshwane',
  4005: 'eThekwini',
  9006: 'Cape Town',
};
// biome-ignore format: a table
export const provinces = [
  'Eastern Cape', 'Free State', 'Gauteng', 'KwaZulu-Natal', 'Mpumalanga', 'Northern Cape', 'Limpopo', 'North West',
  'Western Cape',
];

/** The two leading parties of an area. */
export function leaders(area: string, year: string, place: Partial<ElectionSummary>): ElectionSummary[] {
  // Area and year go into the draw. The calls to `next` follow a fixed order, so adding one in
  // between shifts the values after it.
  const next = chance(area, year);
  const first = Math.floor(next() * parties.length);
  // Steps one to three places on from the first party, so the two never coincide. With four
  // parties, first 3 and a draw of 0.5 give (3 + 1 + 1) % 4 = 1.
  const second = (first + 1 + Math.floor(next() * (parties.length - 1))) % parties.length;
  // The leader has from 34 to just under 54 percent, and the second party 50 to 90 percent of
  // that. A leader at 40 leaves the other between 20 and 36.
  const share = 34 + next() * 20;
  return [first, second].map((index, rank) => ({
    partyAbbreviation: parties[index]?.partyAbbreviation ?? '',
    partyColour: parties[index]?.partyColour ?? '',
    votePercentage: Number((rank ? share * (0.5 + next() * 0.4) : share).toFixed(2)),
    summaryDescription: `Results ${year} - ${area}`,
    ...place,
  }));
}

/**
 * Four digits are enough to pass; anything else is answered with status 400.
 */
const check = (year: string) => /^\d{4}$/.test(year) || refuse(400, `"${year}" is no year`);

export const specialProjects: Twin = {
  name: 'specialProjects',
  at: environmentsOf('specialProjects'),
  routes(app) {
    answer(app, ElectionDetailApi, {
      electionsV1ElectionDetailMetroElectiontypeYearGet: (year) => {
        check(year);
        // A metro's number begins with its province's.
        const place = (id: string) => ({ municipalityID: Number(id), provinceID: Number(id[0]) });
        // Each metro adds two summaries, leader first, both with the same municipality and
        // province.
        const areas = Object.entries(metros);
        return { summaries: areas.flatMap(([id, name]) => leaders(name, year, place(id))) };
      },
      electionsV1ElectionDetailNationalprovincialElectiontypeYearGet: (year) => {
        check(year);
        // The position in the list supplies the province's number. The country's two summaries
        // come first and carry no province.
        const summaries = provinces.flatMap((name, index) => leaders(name, year, { provinceID: index + 1 }));
        return { summaries: [...leaders('South Africa', year, {}), ...summaries] };
      },
    });
  },
};
