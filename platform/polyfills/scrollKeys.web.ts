// Keys scroll what has the focus, or what is around it. That is the page or a screen, and the list lies within those.

const KEYS = ['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '];

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && ['auto', 'scroll'].includes(getComputedStyle(element).overflowY);

const listInSight = () => {
  let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (element && !scrolls(element)) element = element.parentElement;
  return element as HTMLElement | null;
};

addEventListener('keydown', ({ key, target, defaultPrevented }) => {
  if (defaultPrevented || !KEYS.includes(key) || !(target instanceof HTMLElement) || target.tabIndex >= 0) return;
  const list = listInSight();
  if (!list || list === target || !target.contains(list)) return;
  list.tabIndex = -1;
  list.style.outline = 'none';
  list.focus({ preventScroll: true });
});
