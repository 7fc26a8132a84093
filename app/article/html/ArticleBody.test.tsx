/*
 * Tests an article's text from the HTML to what a reader sees and can press. Most tests go through
 * show, which starts the app, draws the text and waits, and then compare words() or the addresses
 * that a press handed on. Navigation and the system's link opener are replaced by functions that
 * collect addresses in arrays; afterEach puts the real ones back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { device } from '../../../platform/device';
import { builtInConfig } from '../../../start/targetConfig';
import { startApp, wait } from '../../../start/testing';
import { AppFeatures, type ConfigDocument } from '../../core/config';
import * as navigation from '../../navigation/links/deepLink';
import { ArticleBody } from './ArticleBody';
import { HtmlDocument } from './HtmlDocument';
import { Element } from './model/Element';
import { NativeHtml } from './NativeHtml';

/**
 * The wait is needed because NativeHtml first shows a spinner and reads the HTML once the screen
 * has settled.
 */
const show = async (text: React.ReactElement, config?: Partial<ConfigDocument>) => {
  const app = await startApp({ config });
  app.render(text);
  await wait(50);
};

/** Everything that can be read on the screen, from top to bottom. */
const words = () => {
  const all: string[] = [];
  const read = (node: unknown) => {
    if (typeof node === 'string') all.push(node);
    else if (Array.isArray(node)) node.forEach(read);
    else if (node && typeof node === 'object') read((node as { children?: unknown }).children);
  };
  read(screen.toJSON());
  // Icon fonts keep their glyphs in this private range of Unicode; they are drawn as text but
  // can't be read.
  const pictograms = /[\ue000-\uf8ff]/g;
  return all.join('').replace(pictograms, '').replace(/\s+/g, ' ').trim();
};

// The broken embeds below make React and the logger report errors, which would fill the test's
// output.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

it('shows an article with its quotes, facts and pictures, and no code', async () => {
  const html = `<h2>Water</h2><style>p { color: red }</style><script>alert(1)</script>
        <p onclick="alert(2)">It <em>rained</em>.</p>
        <div data-embedqd="Blockquote"><div class="text">We <i>were</i> wet.</div><div class="citation">Anna</div></div>
        <div data-embedqd="InfoBlock"><div class="heading">Facts</div><div class="text">21 mm</div></div>
        <div data-embedqd="Images"><div class="slide"><img src="a.jpg"><div class="caption">Rain</div></div></div>
        <ol> <li>one</li> <li>two</li></ol><img width="0" height="0" src=""><iframe></iframe><iframe src="//x"></iframe>`;
  await show(<ArticleBody>{html}</ArticleBody>);
  // Words of neighbouring blocks touch because words() joins the texts without a separator.
  // Styles, scripts and the empty frames leave nothing behind.
  expect(words()).toBe('WaterIt rained.We were wet.- AnnaFacts21 mmRain1one2two');
  expect(screen.getAllByRole('header').length).toBe(2);
});

/**
 * Fails when React draws it, after toNativeEl has already returned.
 */
const Broken = () => {
  throw new Error('on the screen');
};
/**
 * Fails while the tree of components is still being built, so an error boundary of React alone
 * would not catch it.
 */
class Early extends Element {
  toNativeEl(): never {
    throw new Error('before');
  }
}
class Late extends Element {
  toNativeEl() {
    return <Broken />;
  }
}

it('leaves the neighbours of a broken embed standing', async () => {
  const html = '<p>one</p><early>x</early><p>two</p><late>x</late><p>three</p>';
  // The class names match the tags early and late because HtmlDocument compares names in lower
  // case.
  await show(<NativeHtml elements={{ Early, Late }} html={html} />);
  expect(words()).toBe('onetwothree');
});

it('has the beginning of a list without end on the screen at once', () => {
  const html = `<ol>${'<li>a</li>'.repeat(1000)}</ol>`;
  // Drawn without NativeHtml, so there is no spinner and no waiting: what counts is the very first
  // draw, with 20 of the 1000 items.
  render(new HtmlDocument({ html }).parse().toNativeEl() as React.ReactElement);
  expect(screen.getAllByText('a').length).toBe(20);
});

it('opens mails and documents with the system, everything else in the app', async () => {
  const system: string[] = [];
  const app: string[] = [];
  // Documents go to the system on Android alone; elsewhere the second link would open in the app.
  jest.replaceProperty(device, 'os', 'android');
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'openURL').mockImplementation(async (url) => system.push(url));
  jest.spyOn(navigation, 'deepLink').mockImplementation(async (url) => void app.push(url));
  // The third address has spaces around it, which are gone when it arrives. The fourth contains
  // ".pdf" but doesn't begin with http, so it is not taken for a document.
  const links = ['mailto:a@b.test', 'https://x.test/plan.pdf', ' https://x.test/story ', 'javascript:alert(".pdf")'];
  // The attribute stands in single quotes because the script address contains double ones.
  await show(<ArticleBody>{links.map((href, index) => `<p><a href='${href}'>${index}</a></p>`).join('')}</ArticleBody>);
  for (const link of screen.getAllByRole('link')) await act(async () => fireEvent.press(link));
  expect(system).toEqual(links.slice(0, 2));
  // The last link is a script, which `deepLink` refuses.
  expect(app).toEqual(['https://x.test/story', links[3]]);
});

it('opens every link in the app when the pattern for documents is broken', async () => {
  const app: string[] = [];
  jest.replaceProperty(device, 'os', 'android');
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(navigation, 'deepLink').mockImplementation(async (url) => void app.push(url));
  const html = '<a href="https://x.test/plan.pdf">plan</a>';
  // An asterisk with nothing before it to repeat is no valid regular expression. The other article
  // settings stay as they are built in.
  const articles = { ...builtInConfig.articles, documentMatchRegex: '*.pdf' };
  await show(<ArticleBody>{html}</ArticleBody>, { articles });
  await act(async () => fireEvent.press(screen.getByRole('link')));
  expect(app).toEqual(['https://x.test/plan.pdf']);
});

it.each([
  ['a picture', '<p>See <a href="/one"><img src="a.jpg" alt="the plan"></a></p>', false],
  ['a heading', '<a href="/one"><h2>The plan</h2></a>', false],
  ['words, where links are boxes', '<p>See <a href="/one">the plan</a> now.</p>', true],
])('can press a link around %s', async (_, html, isAccessible) => {
  jest.replaceProperty(AppFeatures, 'ACCESSIBLE_MODE_ON', isAccessible);
  const pressed: unknown[] = [];
  await show(<NativeHtml eventHandler={(_event, address) => pressed.push(address)} html={html} />);
  // The event that the system sends. A box that has only an `onPress` doesn't hear it.
  fireEvent(screen.getByRole('link'), 'click', { stopPropagation: () => {} });
  // The handler gets the address as it is written in the HTML, not joined to a base address.
  expect(pressed).toEqual(['/one']);
});
