// What a web view can do with any page on a phone, a browser frame can do only with a page that helps. Every page of the
// local web sites loads this script; the app adds it to the pages that it makes itself.
//
// The page says to its parent (window.postMessage, always an object with `page`):
//   { page: 'loaded', url, title }              once its content is there, and after each change of the hash or title
//   { page: 'size', width, height }             whenever its content takes another size
//   { page: 'navigate', id, url, type }         before it goes to another address: `type` is "click" for a link, else "other".
//                                               The page waits for the answer, two seconds at most, then stays.
//   { page: 'message', data }                   what its scripts hand to ReactNativeWebView.postMessage(text)
// The parent says to the page (an object with `frame`):
//   { frame: 'hello', scripts }                 it looks after this page: run these scripts, and ask before leaving.
//                                               Without it the page is an ordinary one.
//   { frame: 'answer', id, isAllowed }          may the page go there?
//   { frame: 'run', script }                    run this script now
//   { frame: 'message', data }                  an event "message" for the page's own scripts, on document and window
//   { frame: 'go', to }                         'reload' or 'stop'
// Only a parent on this machine is listened to. A page that is looked after takes the former one's place in the browser's
// history: the parent itself goes back.
(() => {
  if (window.parent === window || window.isHelped) return;
  window.isHelped = true;

  const say = (message) => window.parent.postMessage(message, '*');
  const isLocal = (origin) => /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin);
  const waiting = new Map();
  let isLookedAfter = false;
  let count = 0;

  window.ReactNativeWebView = { postMessage: (data) => say({ page: 'message', data: String(data) }) };

  let place = '';
  const sayLoaded = () => {
    const next = `${location.href} ${document.title}`;
    if (place === next) return;
    place = next;
    say({ page: 'loaded', url: location.href, title: document.title });
  };
  let size = '';
  const saySize = () => {
    // The body's own height: the document is never less tall than its frame.
    const height = Math.ceil(document.body.getBoundingClientRect().bottom + window.scrollY);
    const width = document.documentElement.scrollWidth;
    if (size === `${width}x${height}`) return;
    size = `${width}x${height}`;
    say({ page: 'size', width, height });
  };

  const run = (script) => {
    const element = document.createElement('script');
    element.textContent = script;
    document.head.append(element);
    element.remove();
  };

  const ask = (url, type, go) => {
    count += 1;
    const id = count;
    waiting.set(id, go);
    setTimeout(() => waiting.delete(id), 2000);
    say({ page: 'navigate', id, url, type });
  };

  const answers = {
    hello({ scripts = [] }) {
      if (isLookedAfter) return;
      isLookedAfter = true;
      document.documentElement.classList.add('in-app');
      scripts.forEach(run);
    },
    answer({ id, isAllowed }) {
      const go = waiting.get(id);
      waiting.delete(id);
      if (isAllowed) go?.();
    },
    run: ({ script }) => run(script),
    message({ data }) {
      for (const target of [document, window]) target.dispatchEvent(new MessageEvent('message', { data }));
    },
    go({ to }) {
      if (to === 'reload') location.reload();
      else window.stop();
    },
  };

  window.addEventListener('message', (event) => {
    if (event.source !== window.parent || !isLocal(event.origin)) return;
    const answer = event.data && Object.hasOwn(answers, event.data.frame) && answers[event.data.frame];
    if (!answer) return;
    event.stopImmediatePropagation();
    answer(event.data);
  });

  document.addEventListener('click', (event) => {
    const link = event.target instanceof Element && event.target.closest('a[href]');
    if (!isLookedAfter || !link || event.defaultPrevented || event.ctrlKey || event.metaKey) return;
    const isHere = link.href.replace(/#.*/, '') === location.href.replace(/#.*/, '') && link.href.includes('#');
    const go = () => location.replace(link.href);
    event.preventDefault();
    if (isHere) go();
    else ask(link.href, 'click', go);
  });
  document.addEventListener('submit', (event) => {
    if (!isLookedAfter || event.defaultPrevented) return;
    event.preventDefault();
    const form = event.target;
    if (form.method !== 'get') return ask(form.action, 'other', () => form.submit());
    const url = new URL(form.action);
    url.search = new URLSearchParams(new FormData(form, event.submitter));
    ask(url.href, 'other', () => location.replace(url));
  });

  const begin = () => {
    sayLoaded();
    saySize();
    new ResizeObserver(saySize).observe(document.body);
    new MutationObserver(sayLoaded).observe(document.head, { childList: true, subtree: true, characterData: true });
    window.addEventListener('hashchange', sayLoaded);
    window.addEventListener('load', saySize);
  };
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', begin);
  else begin();
})();
