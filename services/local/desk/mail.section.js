/*
 * Mails and texts are fetched one after the other, merged into a single list and drawn again by
 * `follow` when that list changes.
 */
import { ask, element, entry, follow, openInApp } from '/kit.js';

export const title = 'Mail and messages';

const attachment = (text) =>
  element('details', {}, element('summary', {}, 'Log file'), element('p', { className: 'letter' }, text || 'Empty'));

/**
 * What has no subject, as a text message, gets that title instead; the link opens in the app.
 */
const letter = ({ at, to, subject = 'Text message', text, link, attachments = [] }) =>
  entry(
    { at, title: subject, from: to },
    element('p', { className: 'letter' }, text, ...(link ? ['\n', openInApp(link)] : [])),
    ...attachments.map(attachment),
  );

/**
 * Times are compared as text, which sorts rightly only while both sources write `at` in the same
 * form.
 */
const read = async () =>
  [...(await ask('/mails')), ...(await ask('/texts'))].sort((one, other) => other.at.localeCompare(one.at));

export function draw(page) {
  page.innerHTML = '<ol class="list" data-empty="No mail and no messages yet."></ol>';
  return follow(page, read, (letters) => page.firstChild.replaceChildren(...letters.map(letter)));
}
