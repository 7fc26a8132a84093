import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Names a dialog for screen readers after its first heading, also when its content changes; else after the app. */
export const useDialogName = (): RefObject<View | null> | undefined => {
  const card = useRef<View>(null);
  useEffect(() => {
    const dialog = card.current as unknown as HTMLElement;
    const name = () =>
      dialog.setAttribute('aria-label', dialog.querySelector('[role="heading"]')?.textContent || document.title);
    name();
    const changes = new MutationObserver(name);
    changes.observe(dialog, { childList: true, characterData: true, subtree: true });
    return () => changes.disconnect();
  }, []);
  return card;
};
