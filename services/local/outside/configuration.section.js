/*
 * Shows the remote configuration as editable JSON, refilled through follow and sent back whole
 * with a PUT when the form is submitted.
 */
import { ask, follow, onSend } from '/kit.js';

export const title = 'Configuration';

export function draw(page) {
  page.innerHTML = `<p>A key that stands here replaces the app's built-in one whole.</p>
    <form class="wide">
      <label>Remote configuration <textarea name="text" class="code" rows="26" spellcheck="false"></textarea></label>
      <button type="submit">Save</button>
    </form>`;
  const form = page.querySelector('form');
  onSend(form, async ({ text }) => {
    // Malformed text throws in JSON.parse before any request is made, and the text null is sent as
    // an empty object.
    await ask('/configuration', JSON.parse(text) ?? {}, 'PUT');
    return 'Saved. Load the app anew to see it.';
  });
  // Another scene, or a test, changes the document too.
  return follow(
    page,
    () => ask('/configuration'),
    (values) => {
      form.elements.text.value = JSON.stringify(values, null, 2);
    },
  );
}
