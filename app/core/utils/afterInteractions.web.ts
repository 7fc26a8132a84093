/** The browser build moves no whole screens: the next turn is soon enough, and doesn't wait until the page is idle. */
export const afterInteractions = (task: () => void) => {
  const timer = setTimeout(task);
  return () => clearTimeout(timer);
};
