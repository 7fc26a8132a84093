import { useEffect } from 'react';
import { dismissAlert } from '../../../../platform/alert';
import { heldRequests } from '../../heldRequests';
import { navToMainApp } from '../../navToMainApp';
import { getNavigator, isDialogInFront, navigateBack } from '../../service';

// The browser's back button leaves a page whose history has one entry. One more entry always waits in front of the
// app: going back takes that one away, the app goes a step back itself, and the entry is put there again.
const guard = () => history.pushState(null, '');

/** React Native's own `Modal`, such as the list of countries, takes Escape itself. */
const isUnderModal = () => document.querySelector('[aria-modal="true"]') !== null;

/** A `Modal` that is still fading in lets the key through to the window. Then it is pressed again. */
const closeModal = () => {
  if (!isUnderModal()) return;
  const again = () => setTimeout(closeModal, 50);
  window.addEventListener('keyup', again);
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  window.removeEventListener('keyup', again);
};

const onBack = () => {
  if (dismissAlert()) return guard();
  if (isUnderModal()) {
    guard();
    // A screen on its way covers the app too, and is given up.
    heldRequests.fill([]);
    return closeModal();
  }
  const canGoBack = getNavigator()?.canGoBack();
  if (canGoBack) navigateBack();
  if (canGoBack || navToMainApp()) return guard();
  // Leaves the app. Where nothing stands before it in the history, it stays, and so must the guard.
  history.back();
  setTimeout(guard, 500);
};

const onKey = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.isComposing) return;
  // Or the browser would close the next alert too.
  if (dismissAlert()) event.preventDefault();
  else if (isDialogInFront() && !isUnderModal()) navigateBack();
};

/** The browser's back button goes one screen back, and Escape closes the dialog in front. */
export const useBackKeys = () => {
  useEffect(() => {
    guard();
    window.addEventListener('popstate', onBack);
    // In the capture phase, since text fields stop the event before it bubbles up.
    window.addEventListener('keydown', onKey, true);
    return () => {
      window.removeEventListener('popstate', onBack);
      window.removeEventListener('keydown', onKey, true);
    };
  }, []);
};
