export default {
  link: '/about-us',
  see: 'Zentora reports the news of South Africa',
  errand: async (phone) => {
    await phone.gone('Loading. Please wait');
    await phone.back();
    await phone.see('Water bill passes');
  },
};
