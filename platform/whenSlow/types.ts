/** Runs heavy tasks that can wait, so that they don't hold up a fast scroll. Gives back how to call one off. */
export type WhenSlow = (task: () => void) => () => void;
