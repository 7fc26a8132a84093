const story = 'The storm in pictures, posts and sound';

export default {
  // A drawing tells its height from a script, and pages' scripts don't run here.
  warns: /InfoGraph: navStateChange but no height/,
  errand: async (phone) => {
    await phone.scrollTo(story);
    await phone.tap(story);
    for (const words of ['The harbour is closed', 'Tent: gone', 'That is enough internet']) await phone.scrollTo(words);
  },
};
