// Plain browser script of the desk page: nothing builds it.
const byId = (id) => document.getElementById(id);
const ask = async (path, body) => {
  // Without a body fetch gets undefined as its options and sends a GET; with one it posts JSON.
  // The answer has to be JSON too, or the promise rejects.
  const answer = await fetch(
    path,
    body && { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) },
  );
  return answer.json();
};
const element = (name, properties, ...children) => {
  // The properties are set on the DOM object, hence className and textContent instead of attribute
  // names. Children may be nodes or strings; append turns a string into a text node, so its markup
  // is not parsed.
  const made = Object.assign(document.createElement(name), properties);
  made.append(...children);
  return made;
};
const timeOf = (at) => new Date(at).toLocaleTimeString('en-ZA');

// Pages

const showPage = () => {
  const chosen = location.hash.slice(1) || 'events';
  for (const page of document.querySelectorAll('main')) page.classList.toggle('chosen', page.dataset.page === chosen);
  for (const link of document.querySelectorAll('nav a')) link.classList.toggle('chosen', link.hash === `#${chosen}`);
};
addEventListener('hashchange', showPage);
showPage();

// Events

const addresses = await ask('/settings');
let calls = [];

const isScreenView = ({ sdk, call }) => sdk === 'firebase analytics' && call === 'logScreenView';
/** Each screen view is told as an event too, under the same id. */
const repeatsScreenView = ({ data }) =>
  calls.some((other) => isScreenView(other) && other.data.eventId === data.params.eventId);
/**
 * The checks of sdk and call come first because repeatsScreenView reads data.params, which other
 * calls may not have.
 */
const isEvent = (call) => call.sdk === 'firebase analytics' && call.call === 'logEvent' && !repeatsScreenView(call);
const kinds = {
  'Screen views': isScreenView,
  Events: isEvent,
  'Other services': ({ sdk }) => sdk !== 'firebase analytics',
  All: () => true,
};
let kind = 'Screen views';

/** Analytics calls are known by their event's or screen's name. */
const read = ({ sdk, call, data }) => {
  // Wraps null and plain values, so that 'abc' becomes { value: 'abc' } and the code below can
  // read properties from any record.
  const record = data && typeof data === 'object' ? data : { value: data };
  if (call === 'logEvent') return { title: record.name, values: record.params ?? record.values };
  if (sdk === 'event collector' && record.events) {
    return {
      title: `${record.events.length} events`,
      values: { names: record.events.map(({ name }) => name).join(', ') },
    };
  }
  if (call === 'logScreenView') {
    // Takes the name out for the title and drops the class and the second name, so that the values
    // under the title do not repeat them.
    const { screen_name: title, screen_class: _class, screenName: _name, ...values } = record;
    return { title: title ?? 'Screen', values };
  }
  return { title: call, values: record };
};

/** The same in every record, or of use to machines alone: behind a click. */
const technical = new Set(
  `eventId deviceId eventDate lotameBreadcrumb content_group articlePermaTitle appVersion device appName platform
  schemaVersion siteName breadcrumbWithoutSite sequenceId firebaseId advertisingId userId`.split(/\s+/),
);

/**
 * Leaves out undefined, null and empty text but keeps 0 and false, which do say something.
 */
const valueList = (entries) =>
  entries
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) =>
      element(
        'span',
        {},
        element('b', { textContent: `${name} ` }),
        typeof value === 'object' ? JSON.stringify(value) : String(value),
      ),
    );

const row = (call) => {
  // The default covers a logEvent record that has neither params nor values; Object.entries would
  // throw on undefined.
  const { title, values = {} } = read(call);
  const entries = Object.entries(values);
  const rest = valueList(entries.filter(([name]) => technical.has(name)));
  return element(
    'li',
    {},
    element('time', { textContent: timeOf(call.at) }),
    element('strong', { textContent: title }),
    element('span', { className: 'from', textContent: call.sdk }),
    element('p', { className: 'values' }, ...valueList(entries.filter(([name]) => !technical.has(name)))),
    rest.length > 0
      ? element(
          'details',
          {},
          element('summary', { textContent: 'More' }),
          element('p', { className: 'values' }, ...rest),
        )
      : '',
  );
};

/**
 * Searches the whole call as JSON, so a match may lie in a value that the row hides behind More.
 * An empty search matches each call, since every string includes ''.
 */
const isWanted = (call) =>
  kinds[kind](call) && JSON.stringify(call).toLowerCase().includes(byId('search').value.trim().toLowerCase());

const drawCalls = () => {
  const wanted = calls.filter(isWanted);
  // Calls are held with the newest last. The last 200 that match are taken and then reversed, so
  // the newest stands on top, where the stream also prepends its rows.
  byId('calls').replaceChildren(...wanted.slice(-200).reverse().map(row));
  byId('quiet').hidden = wanted.length > 0;
  byId('kinds').replaceChildren(
    ...Object.keys(kinds).map((name) => {
      const button = element('button', { type: 'button', textContent: name, ariaPressed: String(name === kind) });
      button.onclick = () => {
        kind = name;
        drawCalls();
      };
      return button;
    }),
  );
};

byId('search').oninput = drawCalls;
byId('clear').onclick = () => {
  calls = [];
  drawCalls();
};
calls = await ask(`${addresses.recorder}/calls`);
drawCalls();
new EventSource(`${addresses.recorder}/calls/stream`).onmessage = ({ data }) => {
  const call = JSON.parse(data);
  // Keeps the newest 500: when the 501st comes, the oldest falls out. Its row may stay on the page
  // until the next full redraw.
  calls = [...calls, call].slice(-500);
  if (!isWanted(call)) return;
  byId('calls').prepend(row(call));
  byId('quiet').hidden = true;
};

// Mail and messages

const { address: app } = await ask('/app');

const letter = ({ at, to, subject, text, link }) => {
  const body = element('p', { className: 'letter', textContent: text });
  if (link) {
    // The link is encoded so that its own ? and & stay inside the one link parameter. The named
    // target lets later clicks reuse the same window.
    const open = element('a', {
      href: `${app}/?link=${encodeURIComponent(link)}`,
      target: 'zentora',
      textContent: 'Open in the app',
    });
    body.append(element('br', {}), open);
  }
  return element(
    'li',
    {},
    element('time', { textContent: timeOf(at) }),
    element('strong', { textContent: subject ?? 'Text message' }),
    element('span', { className: 'from', textContent: to }),
    body,
  );
};

let shown = '';
const drawLetters = async () => {
  // ISO times sort correctly as text. Comparing the other with the one puts the newest first
  // across mails and texts together.
  const letters = [...(await ask('/mails')), ...(await ask('/texts'))].sort((one, other) =>
    other.at.localeCompare(one.at),
  );
  // The timer asks every 1.5 seconds while the mail page is open, and unchanged letters are not
  // drawn again. An empty list is the text '[]', which differs from the initial '', so the first
  // run draws even when there is no letter.
  if (JSON.stringify(letters) === shown) return;
  shown = JSON.stringify(letters);
  byId('letters').replaceChildren(...letters.map(letter));
  byId('no-letters').hidden = letters.length > 0;
};
// While the services start anew there is nothing to draw.
setInterval(() => location.hash === '#mail' && drawLetters().catch(() => {}), 1500);
drawLetters().catch(() => {});

// Push

const opens = byId('push-form').elements.opens;
/**
 * Encoding turns the slashes of the category into %2F, which keeps it one segment of the path.
 */
const topStories = `/v2/articles/category/${encodeURIComponent('/zentora/topstories/mobile')}?pageNumber=1&pageSize=12`;
// When the stories cannot be fetched the loop runs over an empty list, and the select keeps the
// choices it already has.
for (const { id, title } of await ask(addresses.services.content.live + topStories).catch(() => []))
  opens.append(element('option', { value: id, textContent: title }));

byId('push-form').onsubmit = async (event) => {
  event.preventDefault();
  const { title, message } = Object.fromEntries(new FormData(event.target));
  // For an empty choice this also builds an Article without a usable id, but the spread below
  // leaves userdata out then, so the push names no target.
  const userdata =
    opens.value === 'Traffic'
      ? { notificationType: 'Traffic' }
      : { notificationType: 'Article', articleId: opens.value };
  const { receivers } = await ask('/push', { title, message, ...(opens.value && { userdata }) });
  byId('push-result').textContent = receivers ? 'Sent.' : 'Sent, but no app is listening.';
};

// The day

const table = (rows) =>
  rows.map((cells) => element('tr', {}, ...cells.map((text) => element('td', { textContent: text }))));

const drawDay = async () => {
  const { current, scenes } = await ask('/scenes');
  byId('scenes').replaceChildren(
    ...Object.entries(scenes).map(([scene, { about }]) => {
      const button = element('button', { type: 'button', textContent: about, ariaPressed: String(scene === current) });
      button.onclick = async () => {
        await ask('/reset', { scene });
        // Asks for the scenes again after the reset, so that the pressed button shows what the
        // service now reports as current.
        drawDay();
      };
      return button;
    }),
  );
};
drawDay();

/**
 * Joins nested keys with spaces: { content: { live: 'x' } } becomes [['content live', 'x']]. The
 * filter on the table of addresses relies on that space to drop names whose last part is staging,
 * qa, dev or dev2.
 */
const flat = (record, name = '') =>
  Object.entries(record).flatMap(([key, value]) =>
    typeof value === 'object' ? flat(value, `${name}${key} `) : [[name + key, value]],
  );
byId('addresses').replaceChildren(...table(flat(addresses).filter(([name]) => !/ (staging|qa|dev2?)$/.test(name))));
const readers = await ask('/readers');
byId('readers').replaceChildren(...table(readers.map(({ email, kind, password }) => [email, kind, password])));
