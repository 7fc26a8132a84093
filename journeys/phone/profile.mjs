export default [
  { tap: 'Profile', see: ['Already have a profile?', 'My Personalised Settings', /All rights reserved/] },
  {
    as: 'subscriber',
    tap: ['Profile', 'My Profile Details'],
    see: 'johanv',
    errand: async (phone) => {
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
