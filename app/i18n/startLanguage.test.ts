const scope = globalThis as unknown as { __DEV__: boolean; location?: { search: string } };

afterEach(() => {
  scope.__DEV__ = true;
  delete scope.location;
});

test.each([
  [true, '?full&lang=af', 'af'],
  [true, '?lang=nl', 'en'],
  [true, '', 'en'],
  [false, '?lang=af', 'en'],
])('in the browser, development build %s with "%s" starts in %s', (development, search, expected) => {
  scope.__DEV__ = development;
  scope.location = { search };
  jest.isolateModules(() => expect(require('./startLanguage.web').startLanguage).toBe(expected));
});
