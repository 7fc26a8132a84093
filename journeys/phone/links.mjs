/**
 * Opens the sign-in and sign-up screens by link; drawing anew in between must lead to the home
 * story.
 */
export default {
  link: '/auth/signin',
  errand: async (phone) => {
    await phone.see('Sign in with email');
    phone.drawAnew();
    await phone.see('Water bill passes');
    await phone.link('/auth/signup');
    await phone.see('Sign up with email');
  },
};
