/*
 * Answers addresses whose query asks for something, with a table of school results or of votes by
 * area. `resultsPage` picks the kind by the end of the path and returns undefined for any other,
 * so that the caller goes on looking.
 */
import { chance } from '../chance';
import { leaders, metros, provinces } from '../publicData/elections';
import type { Page } from './about';
import { escapeHtml } from './pages';

/**
 * Headings and cells go in unescaped.
 */
const table = (headings: string[], rows: (string | number)[][]) =>
  `<table><thead><tr>${headings.map((heading) => `<th>${heading}</th>`).join('')}</tr></thead><tbody>
${rows.map((cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`).join('')}</tbody></table>`;

const schools = ['Steenkop Secondary', 'Oudehoek High', 'Hoërskool Doornspruit'];

const matricSearch = (term: string): Page => {
  const next = chance(term);
  // Two draws for each school: 0.5 both times would give 120 and 84.5%.
  const rows = schools.map((school) => [school, 60 + Math.floor(next() * 120), `${(70 + next() * 29).toFixed(1)}%`]);
  return [
    'Matric results',
    `<h2>You searched for “${escapeHtml(term)}”</h2><p>This year’s results are not out yet. These are last year’s.</p>
${table(['School', 'Wrote', 'Passed'], rows)}`,
  ];
};

const electionMap = (isNational: boolean, year: string, provinceId: number): Page => {
  // Provinces count from 1 in the address. A missing number becomes 0, finds nothing and falls
  // back to the whole country.
  const province = provinces[provinceId - 1] ?? 'South Africa';
  const inProvince = Object.entries(metros).filter(([id]) => id.startsWith(String(provinceId)));
  // A provincial vote is split by metro; without a matching metro, one row stands for the whole
  // province.
  const areas = isNational || inProvince.length === 0 ? [province] : inProvince.map(([, name]) => name);
  const rows = areas.map((area) => [
    area,
    ...leaders(area, year, {}).map(
      ({ partyAbbreviation, votePercentage }) => `${partyAbbreviation} ${votePercentage}%`,
    ),
  ]);
  return [`How ${province} voted`, `<p>Results of ${escapeHtml(year)}.</p>${table(['Area', 'First', 'Second'], rows)}`];
};

/** The pages that answer a question in their address: the matric hub's search, and an election's map of a province. */
export function resultsPage(path: string, query: URLSearchParams): Page | undefined {
  if (/matricresults\/(search|soek)$/.test(path)) return matricSearch(query.get('term') ?? '');
  const electionType = /elections\/map\/(\w+)$/.exec(path)?.[1];
  return electionType
    ? electionMap(electionType === 'pnpe', query.get('year') ?? '', Number(query.get('provid')))
    : undefined;
}
