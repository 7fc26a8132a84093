/**
 * Takes a reader through the sign-up form with a weak password, then through the password reset by
 * mobile number, which is reached by a dispatched navigation action and not by taps.
 */
export default {
  config: { journeySwitches: { isAuthOn: true } },
  tap: ['Profile', 'Sign in', 'Sign up for FREE'],
  see: ['Save weather locations', 'Sign in with Apple'],
  errand: async (phone) => {
    await phone.gone('Or sign in with');
    await phone.type('Email address', 'nomsa@readers.test');
    await phone.tap('buttonLoginAction');
    await phone.see('At least 1 uppercase letter (A-Z)');
    await phone.type('Password', 'weak');
    await phone.tap('Create a profile');
    await phone.see('Invalid password');

    phone.exported('dispatch')({ type: 'navigation/NAV_T0_RESET_PASSWORD_MOBILE_NUMBER' });
    await phone.type('Mobile number', '0605550177');
    await phone.tap('Next');
    // The number comes back with +27 for its leading 0 and four digits hidden: 0605550177 reads
    // +2760****177.
    await phone.see(/\+2760\*{4}177/);
  },
};
