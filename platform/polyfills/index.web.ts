// Browsers bring everything the app needs.
export {};
