/*
 * Shows alerts on the web with the browser's dialog element and keeps a stack of the open ones.
 * Pressing a button, the browser's cancel event and dismissAlert all end in the same function,
 * which takes the alert off the stack and out of the document before it runs a button's action.
 * Several alerts can be open at once, and dismissing works from the last one back.
 */
import { make } from '../elements/index.web';
import { type AlertButton, isListing, type ShowAlert, wayOut } from './types';

/**
 * The flex display hangs on the open attribute, as it would otherwise override the browser's rule
 * that hides a closed dialog. Only the section scrolls, so the buttons stay visible under a long
 * text.
 */
const SHEET = `
.alert { box-sizing: border-box; width: min(342px, 100vw - 48px); max-height: calc(100dvh - 96px); padding: 0; border: 0;
  border-radius: 12px; flex-direction: column; background: #fff; color: #212121; font: 15px/22px proximanova, sans-serif }
.alert[open] { display: flex }
.alert::backdrop { background: rgba(33, 33, 33, 0.5) }
.alert section { margin-top: 24px; padding: 0 24px; overflow-y: auto; overflow-wrap: anywhere; white-space: pre-wrap }
.alert h2 { margin: 0; font-size: 17px; line-height: 24px }
.alert .listing { font-size: 13px; line-height: 18px; font-weight: normal }
.alert p { margin: 8px 0 0 }
.alert footer { display: flex; flex-wrap: wrap; justify-content: flex-end; padding: 12px }
.alert button { min-width: 64px; min-height: 44px; padding: 0 12px; border: 0; border-radius: 22px; background: none;
  color: #21418d; font: inherit; font-weight: bold; cursor: pointer }
.alert button:active { opacity: 0.6 }
.alert .destructive { color: #dd1f26 }
.alert :focus-visible { outline: 2px solid #21418d; outline-offset: -2px }`;

/** For each open alert the function that dismisses it; the last one is in front. */
const open: (() => void)[] = [];

// The browser's own modal dialog keeps the focus inside, and gives it back.
export const showAlert: ShowAlert = (title, message, given) => {
  // A missing list and an empty one both give a single OK button, so no alert is without a way to
  // close it.
  const buttons: AlertButton[] = given?.length ? given : [{ text: 'OK' }];
  // The action comes last: if it shows or dismisses another alert, this one is already off the
  // stack and can't be mistaken for the one in front.
  const end = (pressed?: AlertButton) => {
    open.splice(open.indexOf(leave), 1);
    dialog.close();
    dialog.remove();
    pressed?.onPress?.();
  };
  // Leaves by the button that wayOut picks; if it picks none, the alert closes and no action runs.
  const leave = () => end(wayOut(buttons));

  const drawn = buttons.map((button) =>
    make('button', { className: button.style ?? '', onclick: () => end(button) }, button.text),
  );
  const heading = make('h2', { className: isListing(title, message) ? 'listing' : '' }, title);
  const words = make('section', {}, heading, message ? make('p', {}, message) : '');
  const dialog = make(
    'dialog',
    { className: 'alert', role: 'alertdialog', ariaLabel: title, ariaDescription: message ?? null, oncancel: leave },
    make('style', {}, SHEET),
    words,
    make('footer', {}, ...drawn),
  );
  open.push(leave);
  // showModal throws for a dialog outside the document, so it has to be appended first.
  document.body.append(dialog);
  dialog.showModal();
  // A hasty Enter must delete nothing.
  drawn[buttons.indexOf(wayOut(buttons) as AlertButton)]?.focus();
  // Heights can be measured only once the dialog is shown. A text that overflows becomes
  // focusable, so that the keyboard can scroll it; a short one adds no extra stop.
  if (words.scrollHeight > words.clientHeight) words.tabIndex = 0;
};

/** Dismisses the alert in front, and answers whether there was one. */
export const dismissAlert = (): boolean => {
  // With no alert open this is undefined: nothing is called and the answer is false.
  const leave = open.at(-1);
  leave?.();
  return Boolean(leave);
};

export type { AlertButton } from './types';
