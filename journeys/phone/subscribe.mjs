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
      for (const button of ['Subscribe now', 'Subscribe using email', 'Debit Order']) await phone.tap(button);
      await phone.see(/I am authorised/);
      await phone.back();
      await phone.gone(/I am authorised/);
      await phone.tap('Credit / Debit Card');
      await phone.see('Billing Day:');
      await phone.gone(/Please hang on/);
    },
  },
];
