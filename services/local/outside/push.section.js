/*
 * Draws a form that sends a push message and, below it, a table of devices with the topics they
 * follow. The device list comes through follow and feeds both the table and the choice of topics.
 * The top stories are fetched last, so the form and the devices need not wait for them.
 */
import { addresses, ask, element, follow, onSend, table } from '/kit.js';

export const title = 'Push';

const topStories = `/v2/articles/category/${encodeURIComponent('/zentora/topstories/mobile')}?pageNumber=1&pageSize=12`;

/**
 * A tag of 1 means followed and 0 means left. For { sport: 1, weather: 0 } the values 0 and 1 give
 * both names, and 1 alone gives sport.
 */
const topicsOf = (tags, ...values) => Object.keys(tags).filter((name) => values.includes(tags[name]));

export async function draw(page) {
  page.innerHTML = `<form>
      <label>To <select name="topic"><option value="">every device</option></select></label>
      <label>Title <input name="title" value="Storm crosses the west coast"></label>
      <label>Text <input name="message" value="Harbours stay closed until noon."></label>
      <label>Opens <select name="opens"><option value="">the app</option><option value="Traffic">traffic</option></select></label>
      <button type="submit">Send</button>
    </form>
    <h2>Devices and their topics</h2>
    <div></div>`;
  const form = page.querySelector('form');
  onSend(form, async ({ topic, title, message, opens }) => {
    const userdata =
      opens === 'Traffic' ? { notificationType: 'Traffic' } : { notificationType: 'Article', articleId: opens };
    // Empty choices are left out of the request: no topic stands for every device, and no userdata
    // for simply opening the app.
    const { receivers, waiting } = await ask('/push', {
      title,
      message,
      ...(topic && { topic }),
      ...(opens && { userdata }),
    });
    if (receivers) return 'Sent.';
    if (waiting) return 'Sent. It arrives when the app is open again.';
    return topic ? 'No device follows this topic.' : 'No device has allowed notifications.';
  });

  follow(
    page,
    () => ask('/push/devices'),
    (devices) => {
      const choice = form.elements.topic;
      // Adds just the topics that are not offered yet, so a repeated update neither doubles them
      // nor loses the current selection.
      for (const topic of devices.flatMap(({ tags }) => topicsOf(tags, 0, 1)))
        if (![...choice.options].some(({ value }) => value === topic)) choice.append(element('option', {}, topic));
      const rows = devices.map(({ hwid, isRegistered, isListening, tags }) => [
        hwid.slice(0, 8),
        isListening ? 'listening' : isRegistered ? 'away' : 'not registered',
        element('span', { style: 'white-space: normal' }, topicsOf(tags, 1).join(', ')),
      ]);
      page.lastElementChild.replaceChildren(rows.length ? table(rows) : 'None yet: allow notifications in the app.');
    },
  );
  for (const { id, title } of await ask(addresses.services.content.live + topStories).catch(() => []))
    form.elements.opens.append(element('option', { value: id }, title));
}
