/**
 * Hides the matric results on the home screen, then visits politics, education and games by deep
 * link. The links start with the app's own siteBaseUrl, so they follow its settings.
 */
export default {
  tap: 'Hide Matric results',
  errand: async (phone) => {
    const open = phone.exported('deepLink');
    const { siteBaseUrl } = phone.exported('PlatformConstants').instance;
    await open(`${siteBaseUrl}/zentora/politics/`);
    await phone.tap('Next area');
    await open(`${siteBaseUrl}/zentora/news/education/`);
    await phone.type('Email address', 'lerato@readers.test');
    await phone.tap('Sign up');
    await phone.see('Your matric results are coming soon!');
    await open(`${siteBaseUrl}/games`);
    await phone.see('Word flower');
  },
};
