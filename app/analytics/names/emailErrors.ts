/** The short codes under which the statistics know the texts of failed sign-ins and registrations. */
export const emailErrorMessages: Readonly<Record<string, string>> = {
  'This email is not associated with a Zentora profile. Please sign up.': 'error-reg-invalid-email',
  'Please enter a valid email address.': 'error-reg-invalid-email',
  'Please enter your email address.': 'error-reg-no-email',
  'This email address is already in use. Please sign in.': 'error-reg-used-email.',
  'You signed up using Google or Facebook, so please use this method to sign in': 'error-login-invalid-login',
  'login_error google': 'error-login-google',
  'login_error facebook': 'error-login-facebook',
  'register_error google': 'error-register-google',
  'register_error facebook': 'error-register-facebook',
};
