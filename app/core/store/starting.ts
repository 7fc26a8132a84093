/** A failure that comes later has a cause of its own, such as an event of the device. */
const LONGEST_START = 1000;

let actionsSeen = 0;

/** The root effect tells of every action that an effect may answer. */
export const countAction = () => {
  actionsSeen += 1;
};

/**
 * Call it when an effect starts again. The function that it gives tells whether the effect is still starting: no action
 * has come yet on which it could have failed. Starting takes a while when an effect begins with a promise.
 */
export const watchStart = () => {
  const seen = actionsSeen;
  const begun = Date.now();
  return () => actionsSeen === seen && Date.now() - begun < LONGEST_START;
};
