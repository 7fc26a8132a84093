// Plain browser script of the control page: nothing builds it. Each section is drawn when it is first shown.
import { ask, element } from '/kit.js';

/**
 * Stands in for a section whose script fails to load. Its link stays in the menu and the error
 * shows only when it is opened, so one bad section doesn't stop the others.
 */
const broken = (name, error) => ({ title: name, draw: () => Promise.reject(error) });
const load = async (name) => {
  const { title, draw } = await import(`/sections/${name}.js`).catch((error) => broken(name, error));
  return { name, draw, link: element('a', { href: `#${name}` }, title), page: element('main', {}) };
};
const sections = await Promise.all((await ask('/sections')).map(load));
document.querySelector('nav').append(...sections.map(({ link }) => link));
document.body.append(...sections.map(({ page }) => page));

const drawn = new Set();
const show = async () => {
  // An empty or unknown hash opens the first section.
  const chosen = sections.find(({ link }) => link.hash === location.hash) ?? sections[0];
  for (const section of sections)
    for (const part of [section.link, section.page]) part.classList.toggle('chosen', section === chosen);
  if (drawn.has(chosen)) return;
  // Marked before the drawing ends, so that coming back meanwhile doesn't start a second one. A
  // failure takes the mark away, and the next visit tries again.
  drawn.add(chosen);
  try {
    await chosen.draw(chosen.page);
  } catch (error) {
    drawn.delete(chosen);
    chosen.page.textContent = `This section could not be drawn: ${error.message}`;
  }
};
addEventListener('hashchange', show);
show();
