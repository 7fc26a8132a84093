/**
 * Errands with the experts: finding an answer by searching, and sending one expert a question.
 */
export default [
  {
    link: '/vitorin/',
    // The link changes the site, and asks for home, which is in front already.
    warns: [/nav to same route/],
    tap: 'ASK THE EXPERTS',
    see: ['Dr Ayanda Khuzwayo', "Recent Q&A's"],
    // The search word needn't stand in the question that is tapped, and the answer's text shows
    // that the right one has opened.
    errand: async (phone) => {
      await phone.type('search input', 'lunchtime');
      await phone.tap(/I am 24/);
      await phone.see('lentils or beans every day');
    },
  },
  {
    route: ['ExpertView', 'annelise-brandt'],
    see: 'Filter answers',
    errand: async (phone) => {
      await phone.tap('Ask a question');
      await phone.type('Subject', 'Pap');
      await phone.type('Enter your question', 'Stiff or soft?');
      await phone.tap('Submit');
      await phone.see('You have successfully submitted your question.');
    },
  },
];
