/*
 * Builds one page from hostile values, runs its own script in a bare context, and feeds what it
 * posts to `readPageMessage`. So the writer and the reader of the messages are tested against each
 * other, without a web view. `load` gives each test a fresh provider, alert and list of posts,
 * while the HTML is shared.
 */
import { runInNewContext } from 'node:vm';
import { zuoraEmbedHTML } from './page';
import { readPageMessage } from './pageMessage';

/**
 * Would end a script block and open another if it went in as it is. U+2028 also counts as a line
 * end in JavaScript.
 */
const EVIL = '</script><script>alert("\u2028")</script>';
const own = { baseUrl: 'https://zentora.test', pageKey: 'key' };
const html = zuoraEmbedHTML({
  email: 'anna@readers.test',
  signature: { defaultBillingAddress: { city: EVIL } },
  pageKey: own.pageKey,
  colors: { backgroundDefault: '#eee', accent: 'red', textDark: '#222', commentsButton: '#fff' },
  scriptUrl: `https://pay.test/"${EVIL}`,
  termsUrl: `"${EVIL}`,
  privacyPolicyUrl: '',
  callCenterNumber: `021 555 ${EVIL}`,
});

/** Runs the page's own script against a provider that draws nothing. */
const load = () => {
  const posted: string[] = [];
  const Z = { renderWithErrorHandler: jest.fn(), sendErrorMessageToHpm: jest.fn() };
  const alert = jest.fn();
  const window = { ReactNativeWebView: { postMessage: (text: string) => posted.push(text) } };
  // The pattern needs a `<script>` without attributes, so it passes over the provider's and finds
  // the inline one. There is no `document` here: `showLoader` throws, catches that itself and logs
  // it, which is why a `console` is given.
  runInNewContext(`${/<script>(.*?)<\/script>/s.exec(html)?.[1]};loadHostedPage()`, {
    Z,
    alert,
    window,
    console: { log() {} },
  });
  const [, fields, onResult, onError] = Z.renderWithErrorHandler.mock.calls[0];
  const read = () => posted.map((text) => readPageMessage(text, own.baseUrl, own));
  return { Z, alert, fields, onResult, onError, read };
};

test('nothing that goes into the page becomes a part of it', () => {
  // The provider's script and our own; a third would come from `EVIL`.
  expect(html.match(/<script/g)).toHaveLength(2);
  // A dot doesn't match U+2028, so this finds the first raw one after `formFields` on that line.
  expect(html).not.toMatch(/var formFields.*\u2028/);
  expect(load().fields).toEqual({ email: 'anna@readers.test', city: EVIL });
});

test("a field's error stays in the page, in our words; any other is posted and alerted", () => {
  const { Z, alert, onError, read } = load();
  onError('creditCardNumber', '002', 'Bad');
  // There is no text of ours for `009`, so the provider's message is shown.
  onError('creditCardNumber', '009', 'Their words');
  expect(read()).toEqual([]);
  onError('error', 'x', 'Missing C:BillTo/C:LastName');
  onError('error', 'x', 'a&nbsp;b&nbsp;c');
  expect(Z.sendErrorMessageToHpm.mock.calls).toEqual([
    ['creditCardNumber', 'This is an invalid card number. Please try again.'],
    ['creditCardNumber', 'Their words'],
    ['creditCardHolderName', 'Please enter your surname.'],
  ]);
  expect(alert.mock.calls).toEqual([['Please enter your surname.'], ['a\nb&nbsp;c']]);
  expect(read()).toMatchObject([{ success: false }, { success: false }]);
});

test('a card is stored only with its reference', () => {
  const { onResult, read } = load();
  // The text 'true' counts as success, but a success without a `refId` is read as a failure.
  for (const response of [{ success: 'true', refId: 'r1' }, { success: true }, { success: false, refId: 'r2' }])
    onResult(response);
  expect(read()).toMatchObject([{ success: true, refId: 'r1' }, { success: false }, { success: false }]);
});

/**
 * `JSON.stringify` leaves out an undefined `pageKey`, so `stored()` makes a message without a key.
 */
const stored = (pageKey?: string) => JSON.stringify({ pageKey, success: true, response: { refId: 'r1' } });

test('a phone that names no more than the site of our page is believed', () => {
  const page = { ...own, baseUrl: 'https://zentora.test/app/card?from=app' };
  for (const from of ['https://zentora.test', 'https://zentora.test/', page.baseUrl])
    expect(readPageMessage(stored('key'), from, page)).toMatchObject({ refId: 'r1' });
});

test.each([
  ['no JSON', '{"succ', own.baseUrl],
  ['no record', 'null', own.baseUrl],
  ['a frame or another page of the same site', stored(), own.baseUrl],
  ['a page that the view went on to', stored('key'), 'https://zentora.test.evil.test/'],
])('%s is not listened to', (_, text, from) => {
  // The first three fail on the key, as a text that can't be parsed or is `null` has none. The
  // last has the right key but another host.
  expect(readPageMessage(text, from, own)).toBeUndefined();
});
