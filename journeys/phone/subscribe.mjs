/**
 * Covers the sale of a subscription: the products screen that sells nothing, and in the store
 * 'other' a registered reader who tries the card first and then the debit order.
 */
export default [
  { route: 'SubscriptionProducts', see: /not on sale/ },
  {
    store: 'other',
    as: 'registered',
    tap: 'Subscribe',
    // The web plan has no pixels of its own.
    warns: [/No baseUrl provided for TrackingPixel/],
    errand: async (phone) => {
      // No build for iOS sells.
      if (phone.exported('EnvironmentSpecifications').isApple()) return phone.see(/not on sale/);
      for (const button of ['Subscribe now', 'Subscribe using email', 'Credit / Debit Card']) await phone.tap(button);
      await phone.see('Billing Day:');
      await phone.gone(/Please hang on/);
      // The reader fetches the card's number from another app.
      await phone.endPage();
      // The ended page leaves a button to try again. Once that is pressed, topLoadingFinish tells
      // the app that the new page has loaded.
      await phone.tap('Please Try Again');
      await phone.gone('Please Try Again');
      await phone.tellOfPage('topLoadingFinish');
      await phone.back();
      await phone.gone('Billing Day:');
      await phone.tap('Debit Order');
      await phone.see(/I am authorised/);
      const banks = () => phone.exported('getState')().subs.bankInformation.banks;
      // The picker below offers the banks from the state, so it must not be opened before they
      // have come.
      await phone.until(banks, 'The banks did not come.');
      await phone.type('Initials', 'N');
      await phone.tap('Bank Name');
      // No bank is named here: Select takes the one the picker stands on, which is Baobab Bank.
      await phone.tap('Select');
      await phone.see('Bank Name Baobab Bank');
    },
  },
];
