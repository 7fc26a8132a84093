// What the sections of the control page are made of.

/** A path of the control address, or a whole address. A refusal is thrown with its reason. */
export const ask = async (path, body, method = 'POST') => {
  const sent = body && { method, headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) };
  const answer = await fetch(path, sent);
  const said = await answer.json().catch(() => undefined);
  if (!answer.ok) throw new Error(said?.message ?? `${path} answers ${answer.status}`);
  return said;
};

export const addresses = await ask('/settings');
const { address: app } = await ask('/app');

export const element = (name, properties, ...children) => {
  const made = Object.assign(document.createElement(name), properties);
  made.append(...children);
  return made;
};

export const table = (rows) =>
  element('table', {}, ...rows.map((cells) => element('tr', {}, ...cells.map((cell) => element('td', {}, cell)))));

/** A row of an `<ol class="list" data-empty="Nothing yet.">`. */
export const entry = ({ at, title, from = '' }, ...below) =>
  element(
    'li',
    {},
    element('time', {}, new Date(at).toLocaleTimeString('en-ZA')),
    element('strong', {}, title),
    element('span', { className: 'from' }, from),
    ...below,
  );

const hasValue = ([, value]) => value !== undefined && value !== null && value !== '';
const named = ([name, value]) =>
  element('span', {}, element('b', {}, `${name} `), typeof value === 'object' ? JSON.stringify(value) : String(value));

/** Pairs of name and value, below an entry; `more` puts them behind a click. */
export const values = (pairs) => element('p', { className: 'values' }, ...pairs.filter(hasValue).map(named));
export const more = (pairs) =>
  pairs.some(hasValue) ? element('details', {}, element('summary', {}, 'More'), values(pairs)) : '';

/** Reads again and again while the section is shown, and draws when the answer is another. */
export const follow = (page, read, draw) => {
  let shown;
  const look = async () => {
    const answer = await read();
    if (JSON.stringify(answer) === shown) return;
    shown = JSON.stringify(answer);
    draw(answer);
  };
  // While the services start anew there is nothing to draw.
  setInterval(() => page.classList.contains('chosen') && look().catch(() => {}), 1000);
  return look().catch(() => {});
};

/** Hands a form's fields to `send`, and shows below the form what that answers or throws. */
export const onSend = (form, send) => {
  const status = form.appendChild(element('p', { role: 'status' }));
  form.onsubmit = async (event) => {
    event.preventDefault();
    status.textContent = '';
    try {
      status.textContent = await send(Object.fromEntries(new FormData(form)));
    } catch (error) {
      status.textContent = error.message;
    }
  };
};

/** Hands the link to the running app, as a phone's system does. When none runs, it starts one. */
export const openInApp = (link) => {
  const anchor = element('a', { href: `${app}/?link=${encodeURIComponent(link)}` }, 'Open in the app');
  const status = element('span', { role: 'status' });
  anchor.onclick = async (event) => {
    event.preventDefault();
    const { receivers } = await ask('/links', { url: link });
    if (receivers) status.textContent = ' · The app that was opened last has it.';
    else open(anchor.href, 'zentora');
  };
  return element('span', {}, anchor, status);
};
