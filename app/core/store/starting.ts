/** A failure that comes later has a cause of its own, such as an event of the device. */
const LONGEST_START = 1000;

let actionsSeen = 0;

/** The root effect tells of every action that an effect may answer. */
export const countAction = () => {
  actionsSeen += 1;
};

/**
 * For an effect that starts again now. Tells later whether it is still starting, as one is that begins with a promise:
 * no action has come that it could have failed on.
 */
export const watchStart = () => {
  const seen = actionsSeen;
  const begun = Date.now();
  return () => actionsSeen === seen && Date.now() - begun < LONGEST_START;
};
