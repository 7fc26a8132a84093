import { addresses, ask, element, onSend } from '/kit.js';

export const title = 'Push';

const topStories = `/v2/articles/category/${encodeURIComponent('/zentora/topstories/mobile')}?pageNumber=1&pageSize=12`;

export async function draw(page) {
  page.innerHTML = `<form>
      <label>Title <input name="title" required value="Storm crosses the west coast"></label>
      <label>Text <input name="message" value="Harbours stay closed until noon."></label>
      <label>Opens <select name="opens"><option value="">the app</option><option value="Traffic">traffic</option></select></label>
      <button type="submit">Send</button>
    </form>`;
  const form = page.querySelector('form');
  onSend(form, async ({ title, message, opens }) => {
    const userdata =
      opens === 'Traffic' ? { notificationType: 'Traffic' } : { notificationType: 'Article', articleId: opens };
    const { receivers } = await ask('/push', { title, message, ...(opens && { userdata }) });
    return receivers ? 'Sent.' : 'Sent, but no app is listening.';
  });
  for (const { id, title } of await ask(addresses.services.content.live + topStories).catch(() => []))
    form.elements.opens.append(element('option', { value: id }, title));
}
