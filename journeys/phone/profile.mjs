/**
 * Checks the profile without a reader, and a subscriber's details, deletion survey and comments,
 * each reached by taps or straight by its route.
 */
export default [
  { tap: 'Profile', see: ['Already have a profile?', 'My Personalised Settings', /All rights reserved/] },
  {
    as: 'subscriber',
    tap: ['Profile', 'My Profile Details'],
    see: 'johanv',
    errand: async (phone) => {
      // The button opens nothing until the account's summary has told how this subscriber pays.
      const paymentMethod = () => phone.exported('getState')().profile.subscription.paymentMethod;
      await phone.until(paymentMethod, 'The account summary did not come.');
      // This press only opens the dialog: the journey ends at the notice about refunds, and the
      // profile stays.
      await phone.tap('Delete my profile');
      await phone.see('No refunds will be issued');
    },
  },
  {
    as: 'subscriber',
    route: 'DeleteProfileConfirmationSurvey',
    see: 'Please enter your password to delete your profile.',
  },
  { as: 'subscriber', route: 'MyComments', see: 'Your current username is:' },
];
