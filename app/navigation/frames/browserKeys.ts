/** Phones have their own back key, which the navigator follows by itself. */
export const useBrowserKeys = () => {};
