/*
 * Shows the analytics calls that the recorder has collected and adds new ones as they arrive.
 * `draw` fetches the list once, then an event stream appends to the same `calls`, and the chosen
 * kind and the search text decide which of them appear. `read` brings the differing shapes of
 * calls down to a title and values, from which `row` builds an entry.
 */
import { addresses, ask, element, entry, more, values } from '/kit.js';

export const title = 'Events';

let calls = [];

const isScreenView = ({ sdk, call }) => sdk === 'firebase analytics' && call === 'logScreenView';
/** Each screen view is told as an event too, under the same id. */
const repeatsScreenView = ({ data }) =>
  calls.some((other) => isScreenView(other) && other.data.eventId === data.params.eventId);
/**
 * The two comparisons come first because `repeatsScreenView` reads `data.params.eventId`, which
 * calls of another kind may lack.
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
  const record = data && typeof data === 'object' ? data : { value: data };
  if (call === 'logEvent') return { title: record.name, values: record.params ?? record.values };
  if (sdk === 'event collector' && record.events) {
    return {
      title: `${record.events.length} events`,
      values: { names: record.events.map(({ name }) => name).join(', ') },
    };
  }
  if (call === 'logScreenView') {
    // The name is taken out because it already is the title, and the class and `screenName` are
    // dropped; only what is left is shown as values.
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

const row = (call) => {
  const { title, values: told = {} } = read(call);
  const entries = Object.entries(told);
  return entry(
    { at: call.at, title, from: call.sdk },
    values(entries.filter(([name]) => !technical.has(name))),
    more(entries.filter(([name]) => technical.has(name))),
  );
};

export async function draw(page) {
  page.innerHTML = `<div class="tools">
      <div class="chips"></div>
      <input type="search" placeholder="Find an event or a value" aria-label="Find an event or a value">
      <button type="button">Clear</button>
    </div>
    <ol class="list" data-empty="Nothing yet. Open the app and touch something."></ol>`;
  const [chips, search, clear, list] = page.querySelectorAll('.chips, input, button, ol');

  const isWanted = (call) =>
    kinds[kind](call) && JSON.stringify(call).toLowerCase().includes(search.value.trim().toLowerCase());
  const chip = (name) => {
    const onclick = () => {
      kind = name;
      drawCalls();
    };
    return element('button', { type: 'button', ariaPressed: String(name === kind), onclick }, name);
  };
  const drawCalls = () => {
    // Filtered before it is cut, so these are the latest 200 that match, not the matches among the
    // latest 200.
    list.replaceChildren(...calls.filter(isWanted).slice(-200).reverse().map(row));
    chips.replaceChildren(...Object.keys(kinds).map(chip));
  };

  search.oninput = drawCalls;
  clear.onclick = () => {
    // The recorder isn't told, so loading the page anew asks for its calls again.
    calls = [];
    drawCalls();
  };
  calls = await ask(`${addresses.recorder}/calls`);
  drawCalls();
  new EventSource(`${addresses.recorder}/calls/stream`).onmessage = ({ data }) => {
    const call = JSON.parse(data);
    // Keeps the latest 500 for later filtering. The new row goes on top by itself, without drawing
    // the others again, and only if it fits the current kind and search.
    calls = [...calls, call].slice(-500);
    if (isWanted(call)) list.prepend(row(call));
  };
}
