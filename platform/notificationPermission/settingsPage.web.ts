/*
 * Draws the settings page as a modal dialog over the app, styles included, with a switch that
 * starts from the stored permission and writes every change straight back. Nothing is handed to
 * the caller, neither the choice nor the closing; whoever needs the permission reads isAllowed
 * again.
 */
import { make } from '../elements/index.web';
import { isAllowed, setAllowed } from './allowed.web';

const SHEET = `
.settings { box-sizing: border-box; width: 100vw; max-width: none; height: 100dvh; max-height: none; margin: 0;
  padding: 8px 16px; border: 0; background: #f2f1f7; color: #1b1b1f; font: 15px/22px system-ui, sans-serif }
.settings button { width: 48px; height: 48px; margin-left: -8px; border: 0; border-radius: 24px; background: none;
  color: inherit; font-size: 24px; cursor: pointer }
.settings h1 { margin: 40px 8px 28px; font-size: 32px; line-height: 40px; font-weight: 400 }
.settings label { display: flex; align-items: center; justify-content: space-between; gap: 16px; padding: 20px;
  border-radius: 28px; background: #dae2ff; font-size: 18px; cursor: pointer }
.settings input { appearance: none; flex: none; width: 52px; height: 32px; margin: 0; border-radius: 16px; cursor: pointer;
  background: radial-gradient(circle, #fff 11px, transparent 12px) left / 32px no-repeat #757780; transition: 0.15s }
.settings input:checked { background-color: #21418d; background-position: right }
.settings p { margin: 24px 8px; color: #45464f }`;

/** The system's page for the app, with the one setting that the app sends readers there for. */
export const showSettingsPage = () => {
  // A second call while the page is open changes nothing.
  if (document.querySelector('dialog.settings')) return;
  const allow = make('input', { type: 'checkbox', role: 'switch', checked: isAllowed(), autofocus: true });
  allow.onchange = () => setAllowed(allow.checked);
  // Closing, by the button or the Escape key, removes the page. A closed one left in the document
  // would stop the next from opening.
  const page = make(
    'dialog',
    { className: 'settings', ariaLabel: 'Settings', onclose: () => page.remove() },
    make('style', {}, SHEET),
    make('button', { ariaLabel: 'Back to the app', onclick: () => page.close() }, '←'),
    make('h1', {}, __APP__.name),
    make('label', {}, `All ${__APP__.name} notifications`, allow),
    make('p', {}, 'This page stands for the settings of a phone. While the switch is off, no notification is shown.'),
  );
  // showModal throws on a dialog that isn't in the document yet.
  document.body.append(page);
  page.showModal();
};
