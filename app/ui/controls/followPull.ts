interface Point {
  clientX: number;
  clientY: number;
}

/** A mouse that moves less than this is clicking. */
const TREMBLE = 8;

const FIELDS = 'input, textarea, select, [role="slider"]';

/**
 * In the browser: tells how far a finger or the mouse has pulled a list down from its top, and how far when it lets go.
 * Gives the function that ends it.
 */
export const followPull = (scroller: HTMLElement, onPull: (far: number) => void, onRelease: (far: number) => void) => {
  const listening = new AbortController();
  const { signal } = listening;
  let start: Point | undefined;
  let pulled = 0;
  let hasMousePulled = false;

  const begin = (point?: Point) => {
    hasMousePulled = false;
    start = scroller.scrollTop <= 0 ? point : undefined;
  };
  const pull = (point?: Point) => {
    if (!start || !point) return;
    const down = point.clientY - start.clientY;
    const aside = Math.abs(point.clientX - start.clientX);
    if (pulled === 0 && Math.max(aside, Math.abs(down)) < TREMBLE) return;
    // A swipe to the next page sinks a little on its way.
    if (pulled === 0 && aside > Math.abs(down)) start = undefined;
    pulled = !start || scroller.scrollTop > 0 ? 0 : Math.max(0, down);
    onPull(pulled);
  };
  const end = (far: number) => {
    if (!start) return;
    start = undefined;
    pulled = 0;
    onRelease(far);
  };

  const passive = { passive: true, signal };
  scroller.addEventListener('touchstart', ({ touches }) => begin(touches[1] ? undefined : touches[0]), passive);
  scroller.addEventListener('touchmove', ({ touches }) => pull(touches[0]), passive);
  scroller.addEventListener('touchend', () => end(pulled), passive);
  scroller.addEventListener('touchcancel', () => end(0), passive);

  const press = (event: MouseEvent) =>
    begin(event.button === 0 && !(event.target as Element).closest(FIELDS) ? event : undefined);
  const drag = (event: MouseEvent) => {
    // The mouse button was released over a frame, which doesn't tell the page.
    if (!event.buttons) return end(0);
    pull(event);
    if (pulled === 0) return;
    hasMousePulled = true;
    getSelection()?.removeAllRanges();
  };
  // A pull that begins and ends on the same card must not count as a press on it.
  const click = (event: MouseEvent) => {
    if (hasMousePulled && event.detail > 0) event.stopPropagation();
  };
  scroller.addEventListener('mousedown', press, { capture: true, signal });
  scroller.addEventListener('click', click, { capture: true, signal });
  addEventListener('mousemove', drag, passive);
  addEventListener('mouseup', () => end(pulled), passive);
  return () => listening.abort();
};
