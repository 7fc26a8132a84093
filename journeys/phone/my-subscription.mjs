/**
 * Visits the account of a monthly debit-order subscriber: the payment form where the build has
 * one, the invoices, and a cancellation that is begun and then dropped.
 */
export default {
  store: 'other',
  as: 'monthly debit order',
  link: '/subscription/account/summary',
  see: 'ACTIVE',
  errand: async (phone) => {
    // No build for iOS has our payment forms.
    if (!phone.exported('EnvironmentSpecifications').isApple()) {
      await phone.tap('Edit');
      await phone.see('Agree and update');
      await phone.back();
      await phone.gone('Agree and update');
    }
    await phone.tap('INVOICES');
    await phone.tap('DUE');
    await phone.tap('Email invoices');
    await phone.see('Your invoices have been sent via email');
    await phone.tap('BILLING');
    await phone.tap('Cancel my subscription');
    await phone.tap('It costs too much');
    // The journey turns back at the survey, so the subscription is kept and the reasons must leave
    // the screen.
    await phone.tap('Keep my subscription');
    await phone.gone('It costs too much');
  },
};
