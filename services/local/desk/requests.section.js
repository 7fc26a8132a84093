/*
 * Shows the latest requests that match the search field. `follow` asks again every second, so
 * typing needs no listener: the next round reads the field anew.
 */
import { ask, entry, follow, more } from '/kit.js';

export const title = 'Requests';

const row = ({ at, service, environment, operation, method, path, query, headers, body, status }) => {
  const from = [service, environment, status ?? 'no answer'].filter(Boolean).join(' · ');
  const made = entry(
    { at, title: `${method} ${path}`, from },
    more([['operation', operation], ...Object.entries(query ?? {}), ['body', body], ...Object.entries(headers)]),
  );
  // Without an answer the status is undefined, the comparison is false and the row isn't marked as
  // failed.
  made.classList.toggle('failed', status >= 400);
  return made;
};

export function draw(page) {
  page.innerHTML = `<div class="tools">
      <input type="search" placeholder="Find a service or a path" aria-label="Find a service or a path">
    </div>
    <ol class="list" data-empty="No requests yet."></ol>`;
  const [search, list] = page.querySelectorAll('input, ol');
  // A row that stays keeps its element, and so stays unfolded.
  let rows = new Map();
  const read = () => ask(`/requests/latest?find=${encodeURIComponent(search.value.trim())}`);
  return follow(page, read, (requests) => {
    // The status is part of the key, so a request that gets its answer later also gets a new row.
    const keyed = requests.map((request) => [`${request.id} ${request.status}`, request]);
    // The new map holds only the keys of this answer, so rows that dropped out are let go.
    rows = new Map(keyed.map(([key, request]) => [key, rows.get(key) ?? row(request)]));
    list.replaceChildren(...rows.values());
  });
}
