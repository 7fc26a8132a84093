/**
 * Account errands for the phone: resetting a password by mobile number, where the country is
 * searched for and the number comes back masked as +2760****177, and the step of verifying an
 * email address.
 */
export default [
  {
    route: 'RequestPasswordReset',
    tap: ['Reset with mobile number instead', 'Country: South Africa +27'],
    errand: async (phone) => {
      await phone.type('Search for a country or dial code', 'south af');
      await phone.tap('South Africa');
      await phone.gone('Search for a country or dial code');
      await phone.type('Mobile number', '0605550177');
      await phone.tap('Next');
      await phone.see(/\+2760\*{4}177/);
    },
  },
  { as: 'unverified', route: 'VerifyEmailLandingDialog', tap: 'Continue', see: /Resend in/ },
];
