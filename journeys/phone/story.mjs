/**
 * Opens a story's text, and plays an article that must fall silent when the reader goes back.
 */
export default [
  { tap: 'Water bill passes', see: 'Every household in the country will have a legal right' },
  {
    as: 'subscriber',
    route: 'ListenToArticles',
    tap: 'press to play the audio',
    see: 'Now playing',
    errand: async (phone) => {
      await phone.back();
      await phone.silent();
    },
  },
];
