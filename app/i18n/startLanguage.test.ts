/**
 * Checks that the browser's start language follows "?lang=af" only where look pages are shown, and
 * is English otherwise.
 */
const scope = globalThis as unknown as { deployment?: object; location?: { search: string } };

afterEach(() => {
  delete scope.deployment;
  delete scope.location;
});

test.each([
  [true, '?full&lang=af', 'af'],
  [true, '?lang=nl', 'en'],
  [true, '', 'en'],
  [false, '?lang=af', 'en'],
])('in the browser, with look pages %s and "%s" starts in %s', (showsLookPages, search, expected) => {
  scope.deployment = { showsLookPages };
  scope.location = { search };
  // The module reads the globals once, while it loads, so each case needs a fresh copy.
  jest.isolateModules(() => expect(require('./startLanguage.web').startLanguage).toBe(expected));
});
