/** Opens the e-edition library on this machine. The profile service hands it to readers who are signed in. */
export const LIBRARY_KEY = 'local-library';
