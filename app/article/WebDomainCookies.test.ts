/*
 * Checks how a web address gets the app's mark and that writes of one cookie to one site keep
 * their order, against a cookie store in memory whose writes can be slowed down.
 */
import { deployment } from '../../deployments';
import { startApp } from '../../start/testing';
import { clearAuthToken, requiresIsAppQueryString, setAuthToken } from './WebDomainCookies';

/**
 * Jest moves the jest.mock call to the top and lets its factory use outer variables only if their
 * names begin with mock.
 */
const mockJar: Record<string, { value: string; expires?: string }> = {};
const mockDelays: number[] = [];
jest.mock('../../platform/cookies', () => ({
  cookies: {
    set: async (site: string, cookie: { name: string; value: string; expires?: string }) => {
      await new Promise((resolve) => setTimeout(resolve, mockDelays.shift() ?? 0));
      mockJar[`${cookie.name} ${site}`] = cookie;
    },
    remove: async () => true,
  },
}));

test.each([
  ['https://z/a', 'https://z/a?isapp=true'],
  ['https://z/a?b=1', 'https://z/a?b=1&isapp=true'],
  ['https://z/a?b=1#part?2', 'https://z/a?b=1&isapp=true#part?2'],
  ['https://z/a?isapp=false', 'https://z/a?isapp=false'],
  ['https://own.example/a', 'https://own.example/a'],
  ['', ''],
])('a page learns from %s that it is in the app', async (url, expected) => {
  await startApp({ config: { excludeIsAppSites: ['own.example'] } });
  expect(requiresIsAppQueryString(url)).toBe(expected);
});

test('a token that is written slowly doesn’t come back after a sign-out', async () => {
  // The three writes of the token take 30 ms each and the removals none. If a removal didn't wait
  // for the write before it, 'anna' would be written last and stay.
  mockDelays.push(30, 30, 30);
  const written = setAuthToken('anna');
  await Promise.all([written, clearAuthToken()]);
  const left = deployment.webDomains.map(({ rootUrl }) => mockJar[`qduat ${rootUrl}`]);
  expect(left.map((cookie) => cookie?.value)).toEqual(['', '', '']);
  expect(Date.parse(left[0]?.expires ?? '')).toBeLessThan(Date.now());
});
