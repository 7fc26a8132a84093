/*
 * Checks which mark a site gets under different configurations, what stands in for a missing mark,
 * and how wide a drawing becomes.
 */
import { renderHook, screen } from '@testing-library/react-native';
import { startApp } from '../../../start/testing';
import { PlatformConstants, type SitemapEntry } from '../../core/config';
import { communityNewspapers, publications } from '../../core/config/product/titles';
import { headerLogos, siteLogos } from '.';
import { useRatioWidth } from './Logo';
import { SiteLogo } from './SiteLogo';

const site = (id: string, more = {}) => ({ id, name: id, ...more }) as SitemapEntry;
const { zentora, zentoraAlt, zentoraElections } = headerLogos;

const show = async (given: SitemapEntry, configured: object) => {
  const app = await startApp({ config: configured });
  app.render(<SiteLogo site={given} />);
};

// The columns are the site, the gate, the configured name and the expected drawing. The capital in
// 'Zentora' shows that case doesn't matter. A missing name leads to the alternative icon of the
// platform, whereas an empty or unknown one leads back to the site's own mark. Another site keeps
// its mark even with the gate on.
test.each([
  ['the default site', site('Zentora'), false, 'zentoraElections', zentora],
  ['the default site, gate on', site('zentora'), true, 'zentoraElections', zentoraElections],
  ['no name configured', site('zentora'), true, undefined, zentoraAlt],
  ['an empty name', site('zentora'), true, '', zentora],
  ['a name without a mark', site('zentora'), true, 'gone', zentora],
  ['another site, gate on', site('Brisel'), true, 'zentoraElections', siteLogos.brisel],
])('%s', async (_, given, useAltIcon, logoName, expected) => {
  await show(given, { alternativeBranding: { logoName }, featureGates: { useAltIcon } });
  expect(screen.UNSAFE_getByType(expected)).toBeTruthy();
});

test('a site without a mark shows its name in its colour', async () => {
  await show(site('Nowhere', { color: '#123456' }), {});
  expect(screen.getByText('Nowhere')).toHaveStyle({ color: '#123456' });
});

test('every title of the group has a mark', () => {
  const { siteLogos: installed } = PlatformConstants.instance;
  const ids = [...publications, ...communityNewspapers].map(({ id }) => id);
  // Collects the titles without a mark, so that a failure names them.
  expect(ids.filter((id) => !installed[id])).toEqual([]);
});

// 120 × 20 has a ratio of 6, so height 24 gives 144 unless the limit is lower. A limit of 0
// doesn't limit, and a height of 0 gives no width.
test.each([
  [24, 120, 120],
  [24, 200, 144],
  [24, 0, 144],
  [0, 120, undefined],
])('at height %p and at most %p wide a drawing of 120 × 20 is %p wide', (height, maxWidth, expected) => {
  const Drawing = Object.assign(() => null, { size: { width: 120, height: 20 } });
  expect(renderHook(() => useRatioWidth(Drawing, maxWidth, height)).result.current).toBe(expected);
});
