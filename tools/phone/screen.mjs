// The phone's screen: the tree of native views that React builds, made-up sizes for them, and their events.
import { faultsOfProps, faultsOfStyle } from './declarations.mjs';
import { views } from './standIns.mjs';

export const SIZE = { width: 390, height: 844 };
const LINE = 24;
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

export const createScreen = (phone, declarations) => {
  let root = [];
  let handleEvent;
  let isSettling = false;

  /** An event of a native view: `topLayout` reaches `onLayout`. */
  const send = ({ view }, type, event = {}) => handleEvent(view.fiber, type, { target: view.tag, ...event });

  const settle = () => {
    isSettling = false;
    const placed = [];
    for (const node of root) layOut(node, 0, placed);
    for (const node of placed) {
      const { view } = node;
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

  const all = (nodes, skips) => nodes.flatMap((node) => (skips?.(node) ? [] : [node, ...all(node.children, skips)]));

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
    dispatchCommand() {},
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
  return { manager, measuring, send, inReach };
};
