export default [
  {
    as: 'subscriber',
    tap: 'Water bill passes',
    errand: async (phone) => {
      await phone.tap('View all comments');
      await phone.see('Load more replies…');
      await phone.type('Add a comment', 'About time.');
      await phone.tap('POST');
      await phone.see('All comments (343)');
      await phone.tap('EDIT');
      await phone.see('UPDATE');
    },
  },
  {
    as: 'subscriber',
    link: '/giftedarticle/gift-valid',
    errand: async (phone) => {
      await phone.tap('Share this subscriber article');
      await phone.type('Recipient email address', 'friend@readers.test');
      await phone.tap('Share this article');
      await phone.see(/4 articles left/);
      await phone.route('SharedArticles');
      await phone.see(/4 more subscriber articles left/);
    },
  },
];
