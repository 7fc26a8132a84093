export default {
  link: '/about-us',
  see: 'Zentora reports the news of South Africa',
  errand: async (phone) => {
    await phone.gone('Loading. Please wait');
    const share = 'whatsapp://send?text=https://zentora.example/about-us';
    phone.exported('shouldLoad')({ url: share, navigationType: 'other' });
    await phone.opens(share);
    await phone.see('Water bill passes');
  },
};
