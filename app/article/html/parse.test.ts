/*
 * Runs small HTML texts through the document and checks the resulting tree, kept markup, plugin
 * claims, links and banners. The helper read parses and then draws, and treeOf turns its result
 * into one compact string to compare. The oversized texts are only parsed, and the banner cases
 * use another root class with a mocked ad configuration.
 */
import '../../../product';
import { AdManager } from '../../analytics';
import { AdInjectingRoot } from './adRoot';
import { A } from './elements/Link';
import { HtmlDocument, type HtmlSetUp } from './HtmlDocument';
import type { Element } from './model/Element';
import { BlockQuotePlugin, CustomPlugin, InfoGraphPlugin, TwitterPlugin } from './plugins';

/**
 * Settings are spread after the html, so a case can add plugins, elements or an event handler. The
 * document is returned too, because the links are read from it.
 */
const read = (html: string, setUp: Partial<HtmlSetUp> = {}) => {
  const document = new HtmlDocument({ html, ...setUp });
  const root = document.parse();
  // Drawing makes the last runs of text.
  root.toNativeEl();
  // The list of children is read after the root has been drawn, so whatever that drawing adds to
  // it is drawn as well.
  for (const child of root.children) child.toNativeEl();
  return { document, root };
};

/**
 * Text is quoted, which keeps blanks at its ends visible, and children follow in brackets. A run
 * of text can have children itself: "Hello " followed by a bold word is printed as "Hello
 * "(b("world")).
 */
const drawingOf = (element: Element): string => {
  const inside = element.children.map(drawingOf).join(' ');
  const name = element.name === 'text' ? JSON.stringify(element.text) : element.name;
  return inside ? `${name}(${inside})` : name;
};

/**
 * Starts at the root's children, so the root's own name is not part of the expected strings.
 */
const treeOf = (html: string, setUp?: Partial<HtmlSetUp>) => read(html, setUp).root.children.map(drawingOf).join(' ');

describe('the elements of a text', () => {
  it.each([
    ['inline words flow in one run', '<p>Hello <b>world</b> again</p>', 'p("Hello "(b("world") " again"))'],
    ['letter case counts for nothing', '<P>Yes</P>', 'p("Yes")'],
    [
      'line breaks and indentation are one blank',
      '<p>one\n   two</p>\n\n  <p>three</p>',
      'p("one two") " " p("three")',
    ],
    ['a new line begins with its first word', '<p>a<br />\n b <b>c<br></b> d</p>', 'p("a"(br "b " b("c"(br)) "d"))'],
    ['entities are decoded', '<p>A &amp; B&nbsp;&lt;C&gt;</p>', 'p("A & B\u00a0<C>")'],
    ['paragraphs stay apart in a box', '<div>\n<p>a</p>\n<p>b</p>\n</div>', 'div(" " p("a") " " p("b") " ")'],
    ['items stay apart in a list', '<ul> <li>a</li> <li>b</li></ul>', 'ul(" " li("a") " " li("b"))'],
    ['an unknown tag within a line flows too', '<p>H<small>2</small>O</p>', 'p("H"(small("2") "O"))'],
    ['an exponent is no further digit', '<p>10<sup>6</sup></p>', 'p("10"(sup("⁶")))'],
    [
      'blanks at the ends of a link stand beside it',
      '<p>see<a> the <i>plan</i> </a> now, <a>or </a>not</p>',
      'p("see "(a("the "(i("plan"))) " now, " a("or") " not"))',
    ],
    ['unclosed tags', '<p>a<p>b <i>c', 'p("a") p("b "(i("c")))'],
    ['closing tags that close nothing', 'a</b></div></section>b', '"ab"'],
    ['a tag named like a thing of the language', '<constructor>a</constructor>', 'constructor("a")'],
  ])('%s', (_, html, tree) => {
    expect(treeOf(html)).toBe(tree);
  });

  it('numbers the tags, without those that a table keeps as markup', () => {
    const { root } = read('<table class="a &quot;b&quot;"><tr><td>1 &lt; 2<br>3</td></tr></table><p>after</p>');
    // The table takes number 1. Its row, cell and line break stay markup and use up no number, so
    // the paragraph after it gets 2.
    expect(root.children.map(({ id }) => id)).toEqual(['1', '2']);
    expect(root.children[0]?.innerHTML).toBe(
      '<table class="a &quot;b&quot;"><tr ><td >1 &lt; 2<br >3</td></tr></table>',
    );
  });

  it.each(['<script>', '&lt;script&gt;'])('leaves the code of an embed as it is: %s', (tag) => {
    // The line breaks matter: joined into one line, everything after the two slashes would become
    // part of the script's comment.
    const code = '\n  // The chart\n  let a = 1\n  draw(a)\n';
    const { root } = read(`<div data-embedqd="Custom">${tag}${code}</script></div>`, { plugins: [new CustomPlugin()] });
    expect(root.children[0]?.innerHTML).toContain(code);
  });

  it.each([
    ['<ul><li>a</li></ul>', 'bold'],
    ['<ul><li><b>a</b> b</li><li>c</li></ul>', 'normal'],
    ['<ul><li><b>a</b><ul><li>b</li></ul></li></ul>', 'normal'],
  ])('keeps bold words apart from the items around them: %s', (html, weight) => {
    const items = read(html).root.filterByTag('li');
    expect(items.map(({ style }) => style.fontWeight)).toEqual(items.map(() => weight));
  });

  it('lets plugins claim tags, each before the ones it found', () => {
    const names = (html: string) =>
      read(html, { plugins: [new TwitterPlugin(), new BlockQuotePlugin(), new InfoGraphPlugin(), new CustomPlugin()] })
        .root.children.map((element) => element.constructor.name)
        .join();
    // One class of several is enough for a plugin, so the extra word wide does not hinder the
    // claim, while the plain quote keeps its ordinary class.
    expect(names('<blockquote class="twitter-tweet wide">a</blockquote><blockquote>b</blockquote>')).toBe(
      'TwitterElement,BlockQuote',
    );
    expect(names('<div data-embedqd="Blockquote">a</div><div>b</div><script src="x">c</script>')).toBe(
      'BlockQuoteElement,DIV,Hidden',
    );
  });

  it('counts links in the order of the text and asks for their address trimmed', () => {
    const pressed: unknown[] = [];
    const { document, root } = read('<p><a href=" /one ">1</a><a>none</a><a href="/two">2</a></p>', {
      eventHandler: (...event) => pressed.push(event),
    });
    // The paragraph is element 1 and the three links are 2, 3 and 4. Number 3 has no address and
    // is left out.
    expect(Object.keys(document.links ?? {})).toEqual(['2', '4']);
    const link = root.findByTag('a') as A;
    link.press();
    expect(pressed).toEqual([[A.Events.LinkPress, '/one', link]]);
  });
});

// Deep nesting must not exhaust the call stack in functions that recurse through the tree, and no
// words may be lost when inner tags get no element of their own.
describe('a hostile or broken text', () => {
  it.each([
    ['10,000 levels deep', `${'<div><b>'.repeat(5000)}deep${'</b></div>'.repeat(5000)}`, 'deep'],
    ['never closed', '<div><i>'.repeat(5000).concat('open'), 'open'],
    ['20,000 pieces in one paragraph', `<p>${'a<b>b</b>'.repeat(10_000)}</p>`, 'ab'.repeat(10_000)],
    ['5 MB', `<p>${'word '.repeat(1000)}</p>`.repeat(1000), 'word '.repeat(1_000_000)],
    ['5 MB of ">"', '>'.repeat(5_000_000), '>'.repeat(5_000_000)],
  ])('%s', (_, html, words) => {
    // Comparing first and expecting true keeps a failure message short, where a direct comparison
    // could print megabytes of text.
    expect(new HtmlDocument({ html }).parse().textContent === words).toBe(true);
  });
});

describe('banners between the paragraphs', () => {
  // The getter itself is mocked, so each case sets its value before it parses.
  const config = jest.spyOn(AdManager, 'config', 'get');
  const article = {
    body: [
      { name: 'one', paragraph: 2 },
      { name: 'two', precedingCharacterCount: 20 },
    ],
    end: { name: 'end' },
  };
  // Banners are shown by their id and other elements by their tag name. Runs of text are dropped,
  // so that only the order of blocks and banners is compared.
  const placed = (html: string) =>
    read(html, { elements: { Root: AdInjectingRoot } })
      .root.children.filter(({ name }) => name !== 'text')
      .map(({ name, id }) => (name === 'AD' ? id : name))
      .join(' ');

  // Each "ten letter" paragraph has 10 characters. After banner one, two paragraphs make 20, which
  // is not more than the 20 required, so banner two waits for the third. With four paragraphs that
  // third one never comes, and only the end banner follows.
  it.each([
    ['by paragraph, then by what was read since', '<p>ten letter</p>'.repeat(6), 'p p one p p p two p end'],
    ['exactly enough read is not enough', '<p>ten letter</p>'.repeat(4), 'p p one p p end'],
    ['empty and inner paragraphs do not count', '<p></p><div><p>a</p></div><p>a</p>', 'p div p one end'],
    ['none was due', '<p>a</p>', 'p one end'],
  ])('%s', (_, html, order) => {
    config.mockReturnValue({ article });
    expect(placed(html)).toBe(order);
  });

  it('shows the text also when nothing is configured', () => {
    config.mockReturnValue({ enabled: false });
    expect(placed('<p>a</p>')).toBe('p');
  });
});
