const remove = (name: string, view: Window) => {
  const page = new URL(view.location.href);
  page.searchParams.delete(name);
  view.history.replaceState(view.history.state, '', page);
};

/** Reads a value of the page's query once. It leaves no trace, neither here nor in the page around the phone's frame. */
export const takeFromAddress = (name: string) => {
  const value = new URLSearchParams(location.search).get(name);
  if (value === null) return null;
  remove(name, window);
  if (parent !== window && document.referrer.startsWith(location.origin)) remove(name, parent);
  return value;
};
