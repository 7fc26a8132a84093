/**
 * Sends a search for 'tortoise' and expects a story whose headline does not have the word.
 */
export default {
  tap: 'Search',
  errand: async (phone) => {
    await phone.type('search input', 'tortoise');
    await phone.submit('search input');
    await phone.see('The storm in pictures');
  },
};
