/*
 * Draws notifications as elements on top of the page. The first one shown adds the style sheet and
 * the list to the body, and later ones reuse them. A press takes the notification away and hands
 * its message to the listener; dismissing only takes it away.
 */
import { make } from '../elements/index.web';
import { isAllowed } from '../notificationPermission/allowed.web';
import type { PushMessage, Tray } from './types';

/**
 * The tray itself lets clicks through to the app beneath, and the notifications in it take them
 * back.
 */
const SHEET = `
.tray { position: fixed; z-index: 2147483647; top: 0; left: 0; right: 0; max-width: 480px; max-height: 60dvh; margin: auto;
  padding: 0 8px 20px; overflow-y: auto; pointer-events: none; font: 14px/20px system-ui, sans-serif }
.tray div { display: flex; align-items: flex-start; margin-top: 8px; border-radius: 24px; background: #f2f1f7;
  box-shadow: 0 4px 16px rgba(0, 0, 0, 0.3); pointer-events: auto }
.tray button { padding: 0; border: 0; border-radius: 24px; background: none; color: #45464f; font: inherit; cursor: pointer }
.tray .message { flex: 1; min-width: 0; padding: 14px 0 16px 20px; text-align: left; overflow-wrap: anywhere }
.tray small, .tray b { display: block }
.tray b { color: #1b1b1f; font-size: 15px }
.tray .dismiss { width: 48px; height: 48px; font-size: 20px }
@media (prefers-reduced-motion: no-preference) { .tray div { animation: tray 0.2s ease-out } }
@keyframes tray { from { opacity: 0; transform: translateY(-24px) } }`;

/**
 * Looked up at the time of the press, so a listener set after a notification was shown still hears
 * of it. There is room for one: a later listener takes the place of the earlier.
 */
let onPress: ((message: PushMessage) => void) | undefined;
let list: HTMLElement | undefined;

/** Notifications stand over the phone, the newest first, until they are pressed or dismissed. */
export const tray: Tray = {
  show: (pushed, { replaces }) => {
    if (!isAllowed()) return;
    if (!list) {
      list = make('section', { className: 'tray', ariaLabel: 'Notifications', ariaLive: 'polite' });
      document.body.append(make('style', {}, SHEET), list);
    }
    // May name the notification before it is made below, because it runs on a press and not
    // before.
    const open = () => {
      notification.remove();
      onPress?.(pushed);
    };
    const notification = make(
      'div',
      {},
      make(
        'button',
        { className: 'message', onclick: open },
        make('small', {}, __APP__.name),
        make('b', {}, pushed.title ?? ''),
        pushed.message ?? '',
      ),
      make('button', { className: 'dismiss', ariaLabel: 'Dismiss', onclick: () => notification.remove() }, '×'),
    );
    // Those replaced vanish without being reported as pressed.
    if (replaces) list.replaceChildren();
    list.prepend(notification);
  },
  onPress: (listener) => {
    onPress = listener;
  },
};
