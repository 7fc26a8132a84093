/**
 * Downloads an edition, reads on to its second page and bookmarks it; the download must finish
 * before it's opened.
 */
export default {
  as: 'subscriber',
  route: 'EPublications',
  see: ['Magazines', 'Download: Brisel'],
  errand: async (phone) => {
    await phone.tap('Download: Brisel');
    await phone.gone('Stop download: Brisel');
    await phone.tap('Brisel');
    await phone.see('Page 1');
    await phone.tap('Next page');
    await phone.see(/^2\/\d+$/);
    await phone.tap('Bookmark');
    await phone.see('Remove bookmark');
  },
};
