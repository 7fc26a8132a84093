// The phone's screen: the tree of native views that React builds, made-up sizes for them, and their events.
import { faultsOfProps, faultsOfStyle } from './declarations.mjs';
import { views } from './standIns.mjs';

export const SIZE = { width: 390, height: 844 };
const LINE = 24;
/** The odd fraction tells the room that a page makes for the keyboard from all other room. */
const KEYBOARD = 300.75;
/** Sizes that follow from each other must come to rest. */
const MOST_LAYOUTS = 40;
const TAKES_TEXT = /^RCT(Virtual|Selectable)?Text$|TextInput/;

export const isList = ({ name, props }) => name === 'RCTScrollView' && !props.horizontal;

const isHidden = ({ props }) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants';

export const textOf = (node) => (node.name === 'RCTRawText' ? node.props.text : node.children.map(textOf).join(''));

/** Children stand under or beside each other; what stretches is as large as the screen. */
const layOut = (node, y, placed) => {
  const { props, children } = node;
  const isRow = props.flexDirection === 'row';
  let content = node.name === 'RCTText' ? LINE : 0;
  for (const child of children) {
    const height = layOut(child, isRow ? 0 : content, placed);
    if (child.props.position !== 'absolute') content = isRow ? Math.max(content, height) : content + height;
  }
  const fills = isList(node) || (props.position === 'absolute' && props.top === 0 && props.bottom === 0);
  const height = typeof props.height === 'number' ? props.height : fills ? SIZE.height : content;
  const width = typeof props.width === 'number' ? props.width : SIZE.width;
  node.view.frame = { x: 0, y, width, height: height || (props.flex > 0 ? SIZE.height : 0) };
  placed.push(node);
  return height;
};

/** Yoga adds such a minimum to a child's share of the room, a browser holds it against the share. */
const sharesBeyondMinimum = ({ name, props, children }) => {
  const least = props.flexDirection === 'row' ? 'minWidth' : 'minHeight';
  const sharing = children.filter((child) => child.props.flex > 0);
  const faulty = sharing.length > 1 && sharing.find((child) => child.props[least] > 0);
  return faulty && `In a ${name} a ${faulty.name} has a ${least} beside its flex, and a phone adds the two.`;
};

export const createScreen = (phone, declarations) => {
  let root = [];
  let handleEvent;
  let isSettling = false;
  /** The field that has the keyboard. */
  let field;

  /** An event of a native view: `topLayout` reaches `onLayout`. */
  const send = ({ view }, type, event = {}) => handleEvent(view.fiber, type, { target: view.tag, ...event });

  const all = (nodes, skips) => nodes.flatMap((node) => (skips?.(node) ? [] : [node, ...all(node.children, skips)]));
  const isDrawn = (node) => all(root).some(({ view }) => view === node.view);

  /** As the system does it: one field at a time has the keyboard, which comes and goes with it. */
  const giveKeyboard = (node) => {
    if (field?.view === node?.view) return;
    const former = field;
    field = node;
    if (former && isDrawn(former)) send(former, 'topBlur');
    if (node) send(node, 'topFocus');
    if (former && node) return;
    const height = node ? KEYBOARD : 0;
    const endCoordinates = { screenX: 0, screenY: SIZE.height - height, width: SIZE.width, height };
    const event = { duration: 0, easing: 'keyboard', endCoordinates };
    for (const time of phone.isIos ? ['Will', 'Did'] : ['Did'])
      phone.emit(`keyboard${time}${node ? 'Show' : 'Hide'}`, event);
  };

  const settle = () => {
    isSettling = false;
    const placed = [];
    for (const node of root) layOut(node, 0, placed);
    if (field && !isDrawn(field)) giveKeyboard(undefined);
    for (const node of placed) {
      const { view } = node;
      const fault = sharesBeyondMinimum(node);
      if (fault) phone.complain(fault);
      if (!view.hasAppeared) views[node.name]?.(node, (type, event) => send(node, type, event), phone);
      view.hasAppeared = true;
      const frame = JSON.stringify(view.frame);
      if (!node.props.onLayout || view.toldFrame === frame || ++view.layouts > MOST_LAYOUTS) continue;
      view.toldFrame = frame;
      send(node, 'topLayout', { layout: view.frame });
    }
  };

  const checked = (name, props) => {
    for (const fault of faultsOfProps(declarations, name, props)) phone.complain(fault);
    return props;
  };
  const clone = (node, children, props) => ({
    ...node,
    children,
    props: { ...node.props, ...checked(node.name, props) },
  });
  const boxOf = (node) => {
    const { width, height } = node?.view?.frame ?? SIZE;
    return [0, 0, width, height];
  };
  const measuring = {
    measure: (node, tell) => tell(...boxOf(node), 0, 0),
    // As if under a header: a page may wait until it stands there.
    measureInWindow: (node, tell) => tell(0, 80, ...boxOf(node).slice(2)),
    measureLayout: (node, _other, _fail, tell) => tell(...boxOf(node)),
    getBoundingClientRect: boxOf,
    setNativeProps: (node, props) => void checked(node.name, props),
  };

  const manager = {
    ...measuring,
    createNode: (tag, name, _root, props, fiber) => {
      for (const fault of faultsOfStyle(name, fiber?.pendingProps?.style)) phone.complain(fault);
      return { name, props: { ...checked(name, props) }, children: [], view: { tag, fiber, layouts: 0 } };
    },
    cloneNodeWithNewChildren: (node) => clone(node, []),
    cloneNodeWithNewProps: (node, props) => clone(node, node.children, props),
    cloneNodeWithNewChildrenAndProps: (node, props) => clone(node, [], props),
    appendChild: (parent, child) => {
      if (child.name === 'RCTRawText' && !TAKES_TEXT.test(parent.name))
        phone.complain(`The text "${child.props.text}" stands outside a Text, in a ${parent.name}.`);
      parent.children.push(child);
    },
    createChildSet: () => [],
    appendChildToSet: (set, child) => set.push(child),
    completeRoot: (_root, children) => {
      root = children;
      if (!isSettling) setTimeout(settle, 16);
      isSettling = true;
    },
    registerEventHandler: (handler) => {
      handleEvent = handler;
    },
    findShadowNodeByTag_DEPRECATED: (tag) => all(root).find(({ view }) => view.tag === tag),
    dispatchCommand: (node, command) => {
      if (!TAKES_TEXT.test(node.name)) return;
      if (command === 'focus') setTimeout(giveKeyboard, 16, node);
      if (command === 'blur' && field?.view === node.view) setTimeout(giveKeyboard, 16, undefined);
    },
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
  };

  /** The views that a reader can get at, the topmost last. */
  const inReach = () => all(root, isHidden);
  /** Whether a page still makes room for a keyboard that has gone. */
  const keepsRoom = () =>
    !field &&
    inReach().some(({ props }) => [props.paddingBottom, props.height].some((size) => size % 1 === KEYBOARD % 1));
  return { manager, measuring, send, giveKeyboard, keepsRoom, inReach };
};
