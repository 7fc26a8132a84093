export { BookmarksTab } from './bookmarks/BookmarksTab';
