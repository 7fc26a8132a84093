/** A phone has no address bar to name a screen in. */
export const openAskedScreen = () => {};
