export * from './bookmarks';
export * from './downloads';
export * from './library';
export * from './publications';
export * from './reading';
