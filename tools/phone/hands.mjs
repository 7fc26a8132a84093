// What a step can do with the phone. WHAT is words, a label, a placeholder or a test id: a text, or a pattern.
import { setTimeout as sleep } from 'node:timers/promises';
import { isList, SIZE, textOf } from './screen.mjs';

const PATIENCE_MS = 30_000;

const wordsOf = (node) =>
  [node.name === 'RCTText' && textOf(node), node.view.page, node.props.accessibilityLabel, node.props.placeholder]
    .filter(Boolean)
    .map((words) => words.replace(/\s+/g, ' ').trim());
const namesOf = (node) => [...wordsOf(node), node.props.testID].filter(Boolean);
const isField = ({ name }) => name.includes('TextInput');
const isPage = ({ name }) => name === 'RNCWebView';

export const handsOn = (
  { drawAnew, screen, tray, sounds, opened, emit, expoModules, exported },
  { addresses, readers, control },
) => {
  /** The topmost view of exactly this name; failing that, the topmost that has it as a part. */
  const lookFor = (what, fits = () => true) => {
    const nodes = screen.inReach().filter(fits);
    const has = (name) => (typeof what === 'string' ? name.includes(what) : what.test(name));
    return nodes.findLast((node) => namesOf(node).includes(what)) ?? nodes.findLast((node) => namesOf(node).some(has));
  };

  const until = async (look, failure) => {
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await sleep(50)) {
      const found = await look();
      if (found) return found;
    }
    throw new Error(failure);
  };
  const see = (what, fits) => until(() => lookFor(what, fits), `"${what}" did not appear.`);

  const phone = {
    /** The services' addresses, and their control address. */
    addresses,
    control,
    /** Whatever a file of the app exports under this name. */
    exported,
    until,
    drawAnew,
    see: (what) => see(what),
    gone: (what) => until(() => !lookFor(what), `"${what}" did not go.`),
    opens: (link) => until(() => opened.includes(link), `The system was not asked to open "${link}".`),
    silent: () => until(() => sounds.size === 0, 'A sound did not stop.'),
    keepsRoom: screen.keepsRoom,
    words: () => [...new Set(screen.inReach().flatMap(wordsOf))],

    tap: async (what) => {
      const node = await see(what);
      const touch = { identifier: 0, target: node.view.tag, pageX: 1, pageY: 1, timestamp: performance.now() };
      screen.send(node, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      screen.send(node, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
      await sleep(200);
    },

    type: async (what, text) => {
      const node = await see(what, isField);
      screen.giveKeyboard(node);
      screen.send(node, 'topChange', { text, eventCount: (node.props.mostRecentEventCount ?? 0) + 1 });
      await sleep(50);
    },

    /** The keyboard's return key. */
    submit: async (what) => {
      const node = await see(what, isField);
      screen.send(node, 'topSubmitEditing', { text: node.props.text ?? '' });
      await sleep(200);
    },

    /** Reads on, in every list in reach, until this is drawn. */
    scrollTo: (what) =>
      until(async () => {
        if (lookFor(what)) return true;
        for (const list of screen.inReach().filter(isList)) {
          const contentSize = list.children.at(-1)?.view.frame ?? SIZE;
          list.view.offset = Math.max(0, Math.min((list.view.offset ?? 0) + 400, contentSize.height - SIZE.height));
          const contentOffset = { x: 0, y: list.view.offset };
          for (const event of ['topScroll', 'topMomentumScrollEnd'])
            screen.send(list, event, { contentOffset, contentSize, layoutMeasurement: SIZE, zoomScale: 1 });
        }
        await sleep(100);
      }, `"${what}" did not appear, however far the lists were scrolled.`),

    /** What the web view in front tells of its page: "topLoadingFinish", or that its process has ended. */
    tellOfPage: async (type, event = {}) => {
      const node = await until(() => screen.inReach().findLast(isPage), 'No web page appeared.');
      screen.send(node, type, { url: node.props.newSource?.uri ?? 'about:blank', title: '', loading: false, ...event });
      await sleep(200);
    },

    /** Short of memory, the system ends a page that isn't looked at. Its view stays, and is empty. */
    endPage: () =>
      phone.tellOfPage(
        exported('EnvironmentSpecifications').isApple() ? 'topContentProcessDidTerminate' : 'topRenderProcessGone',
      ),

    /** An address, or a path of the site, as another app hands it over. */
    link: async (link) => {
      emit('url', { url: link.startsWith('/') ? addresses.site + link : link });
      await sleep(200);
    },

    /** Waits for the system's notification with this title, and presses it. */
    openNotification: async (title) => {
      const shown = () => [...tray.values()].find(({ content }) => content.title === title);
      const request = await until(shown, `No notification says "${title}".`);
      tray.delete(request.identifier);
      expoModules.ExpoNotificationsEmitter.emit('onDidReceiveNotificationResponse', { notification: { request } });
      await sleep(200);
    },

    /** One of `RouteActions`, with its arguments. */
    route: async (name, ...values) => {
      const action = exported('RouteActions')[name];
      if (!action) throw new Error(`RouteActions has no ${name}.`);
      exported('navigateTo')(typeof action === 'function' ? action(...values) : action);
      await sleep(200);
    },

    /** Two steps back within 300 ms count as one. */
    back: async () => {
      exported('navigateBack')();
      await sleep(400);
    },

    /** As the seeded reader of this kind, through the dialog. */
    signIn: async (kind) => {
      const reader = readers.find((each) => each.kind === kind);
      if (!reader)
        throw new Error(`No reader is "${kind}"; there are: ${readers.map((each) => each.kind).join(', ')}.`);
      await phone.link('/auth/signin');
      await phone.type(/email address/i, reader.email);
      await phone.type('Enter your password', reader.password);
      await phone.tap('Sign in with email');
      await phone.gone('Enter your password');
      const email = () => exported('getState')().auth.user?.email;
      await until(() => email() === reader.email, `${reader.email} was not signed in.`);
    },
  };
  return phone;
};
