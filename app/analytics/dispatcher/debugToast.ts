import { Duration, showSnackbar } from '../../core';

const QUIET_FOR = 1000;

/** Gives a function to call at every new text. After a second without a call, the new texts are shown together. */
export const debugToast = (takeText: () => string) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      const text = takeText();
      if (text) showSnackbar({ text, duration: Duration.LENGTH_LONG, atTop: true });
    }, QUIET_FOR);
  };
};
