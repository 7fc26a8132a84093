/**
 * A registered reader without bookmarks sees the empty list's message.
 */
export default { as: 'registered', route: 'Bookmark', see: 'You have no bookmarks yet' };
