/**
 * Comment errands for a subscriber on the phone: posting a comment, replying after a failure, and
 * giving articles away. The first must end with the new comment open for editing, and the last
 * must show four gifts left, both after sharing and on the list of shared articles.
 */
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
    tap: 'Water bill passes',
    warns: [/The comment server failed/],
    errand: async (phone) => {
      await phone.tap('View all comments');
      await phone.see('Load more replies…');
      // Only one reply is refused, so the second POST goes through with the same text, without
      // typing it again. The fault is set before "Reply" is tapped, so it is ready when the reply
      // is sent.
      const fault = { operation: 'createReply', body: { errors: [] }, times: 1 };
      const headers = { 'content-type': 'application/json' };
      await fetch(`${phone.control}/faults`, { method: 'POST', headers, body: JSON.stringify(fault) });
      await phone.tap('Reply');
      await phone.type('Add a comment', 'About time.');
      await phone.tap('POST');
      await phone.see('There was an error contacting the comments server');
      // The keyboard closes only after the answer has come. The text must stay a reply all the same.
      await phone.see('Reply to');
      await phone.tap('POST');
      await phone.see('Your reply has been submitted');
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
