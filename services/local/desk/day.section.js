/*
 * Draws the page on which a person picks a scene and sees its readers and the addresses; a click
 * sends the scene to `/reset` and draws everything again from new answers.
 */
import { addresses, ask, element, table } from '/kit.js';

export const title = 'The day';

/**
 * Nested keys are joined by spaces: `{ a: { qa: 1 } }` becomes the row `a qa`, 1, which the filter
 * in `draw` can then drop by its ending.
 */
const flat = (record, name = '') =>
  Object.entries(record).flatMap(([key, value]) =>
    typeof value === 'object' ? flat(value, `${name}${key} `) : [[name + key, value]],
  );

export async function draw(page) {
  const [{ current, scenes }, readers] = await Promise.all([ask('/scenes'), ask('/readers')]);
  const choice = ([scene, { about }]) => {
    const onclick = () => ask('/reset', { scene }).then(() => draw(page));
    return element('button', { type: 'button', ariaPressed: String(scene === current), onclick }, about);
  };
  page.replaceChildren(
    element('p', {}, 'The services tell another day when you choose one. Readers and their data begin anew.'),
    element('div', { id: 'scenes' }, ...Object.entries(scenes).map(choice)),
    element('h2', {}, 'Readers'),
    table(readers.map(({ email, kind, phoneNumber, password }) => [email, kind, phoneNumber ?? '', password])),
    element('h2', {}, 'Addresses'),
    table(flat(addresses).filter(([name]) => !/ (staging|qa|dev2?)$/.test(name))),
  );
}
