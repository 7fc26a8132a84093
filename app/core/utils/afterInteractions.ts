import { InteractionManager } from 'react-native';

/** However long something on the screen goes on moving, the reader gets their articles. */
const LONGEST_WAIT = 1000;

/** Runs the task when the running touches and animations have ended. Gives back how to call it off. */
export const afterInteractions = (task: () => void) => {
  let isDone = false;
  const run = () => {
    if (isDone) return;
    end();
    task();
  };
  const waiting = InteractionManager.runAfterInteractions(run);
  const timer = setTimeout(run, LONGEST_WAIT);
  const end = () => {
    isDone = true;
    waiting.cancel();
    clearTimeout(timer);
  };
  return end;
};
