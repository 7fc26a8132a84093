/**
 * Shows a web page within the app and plays its part from outside: the errands hand the app load
 * requests and page events, then check what opens or where back leads.
 */
export default [
  {
    link: '/about-us',
    see: 'Zentora reports the news of South Africa',
    errand: async (phone) => {
      await phone.gone('Loading. Please wait');
      const share = 'whatsapp://send?text=https://zentora.example/about-us';
      phone.exported('shouldLoad')({ url: share, navigationType: 'other' });
      await phone.opens(share);
      await phone.see('Water bill passes');
    },
  },
  {
    link: '/about-us',
    see: 'Zentora reports the news of South Africa',
    errand: async (phone) => {
      // The reader has gone on within the page: back leads through its history.
      await phone.tellOfPage('topLoadingFinish', { canGoBack: true });
      await phone.back();
      await phone.see('Zentora reports the news of South Africa');
      await phone.tellOfPage('topLoadingFinish', { canGoBack: true });
      await phone.endPage();
      // The last event still said canGoBack, but the page has ended since and its history with it.
      // This back therefore leaves for the home screen, where the first one stayed on the page.
      await phone.back();
      await phone.see('Water bill passes');
    },
  },
];
