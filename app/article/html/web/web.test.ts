/*
 * Tests the rules around an embed's page without rendering one: where it may navigate, which of
 * its messages count, and which scripts are put into its markup. The functions are called directly
 * with recording callbacks, and the app is started only where a dispatched action has to be
 * observed.
 */
import { startApp } from '../../../../start/testing';
import { TOAST_FAIL_EXTERNAL_LINK } from '../../web/toast';
import { handleLoadRequest, onMessage } from './requests';
import { facebookScriptTemplate, infoGramScriptTemplate } from './services';
import { findCustomTemplate, generateHtmlTemplate, SCRIPTS } from './template';

// Each row gives a name, the address, the kind of navigation, whether the page may go, and the
// side effect. 'about:blank' passes although its scheme is not on the list, and mail is refused
// even when tapped because the scheme is checked before the click.
it.each([
  ['a page of its own accord', 'https://x.test', 'other', true, ''],
  ['an empty page', 'about:blank', 'other', true, ''],
  ['a tapped link', 'https://x.test', 'click', false, 'opened in the app'],
  ['a tapped link to nothing', 'about:blank', 'click', false, 'opened in the app'],
  ['mail', 'mailto:a@x.test', 'click', false, 'refused'],
  ['a script', 'javascript:alert(1)', 'other', false, 'refused'],
] as const)('an embed goes to %s', async (_, url, navigationType, mayGo, happens) => {
  const app = await startApp();
  const opened: string[] = [];
  const loading: boolean[] = [];
  const openUrl = async (address: string) => void opened.push(address);
  expect(handleLoadRequest(openUrl, (isLoading) => loading.push(isLoading))({ url, navigationType })).toBe(mayGo);
  expect(opened).toEqual(happens === 'opened in the app' ? [url] : []);
  // For rows without a refusal this demands that no action at all was seen.
  expect(app.typesSeen().slice(0, 1)).toEqual(happens === 'refused' ? [TOAST_FAIL_EXTERNAL_LINK] : []);
  // A refusal ends the loader at once; otherwise the flag isn't touched here.
  expect(loading).toEqual(happens === 'refused' ? [false] : []);
});

// 'null' is valid JSON without a type, while 'not for us' makes the parser throw; both must leave
// the source alone.
it.each([
  ['{"type":"navigate","url":"https://x.test/chart"}', { uri: 'https://x.test/chart' }],
  ['{"type":"navigate","url":"javascript:alert(1)"}', undefined],
  ['{"type":"navigate"}', undefined],
  ['{"type":"other","url":"https://x.test"}', undefined],
  ['null', undefined],
  ['not for us', undefined],
])('the message %s', (message, source) => {
  const set = jest.fn();
  onMessage(set)(message);
  expect(set.mock.calls).toEqual(source ? [[source]] : []);
});

it('gives a page the scripts that its content asks for', () => {
  const templates = [infoGramScriptTemplate, facebookScriptTemplate];
  // Finds the first script tag without attributes, the one in the head. The `s` flag lets the
  // match run over line breaks, which `iFrameNavigate` contains.
  const scriptIn = (html: string) => /<script>(.*?)<\/script>/s.exec(html)?.[1];
  const scriptFor = (html: string) => scriptIn(generateHtmlTemplate(html, findCustomTemplate(templates, html)));
  // The address holds both words, so this pins the order: the first matching template wins.
  expect(scriptFor('<iframe src="//infogram.test/facebook">')).toBe(SCRIPTS.iFrameNavigate);
  expect(scriptFor('<iframe src="//facebook.test">')).toBe(SCRIPTS.iFrameFullWidth);
  expect(scriptFor('<table>')).toBe('');
  // An array is joined without separators, and an unknown "#" name adds nothing.
  expect(generateHtmlTemplate('x', { foot: ['<b>', '</b>'], script: '#nothing' })).toContain('<body>x<b></b></body>');
});
