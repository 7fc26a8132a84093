/**
 * Waits for the products, content cards and device ids that the state needs, then signs a reader
 * in with Apple and out again. It drives the app by its exported dispatch and getState, not by the
 * screen.
 */
export default {
  errand: async (phone) => {
    const state = phone.exported('getState');
    const { exported, until } = phone;
    await until(() => state().subscriptions.orvoProducts.products.length, 'The products did not come.');
    await until(() => state().engagement.contentCards.HomeBanner, 'The content cards did not come.');
    await until(() => state().deviceInfo.bundleId && state().deviceInfo.advertisingId, 'The device was not read.');

    // Twice: the second time the address is read from Apple's token.
    for (const _ of ['first', 'second']) {
      exported('dispatch')({ type: 'authentication/signInWithApple', payload: {} });
      // The user is kept in two parts of the state: both must be filled before signing out, and
      // both empty before the next round.
      await until(() => state().authentication.user && state().auth.user, 'Both stacks did not learn of the reader.');
      exported('dispatch')({ type: 'authentication/signOut' });
      await until(() => !state().authentication.user && !state().auth.user, 'The reader stayed signed in.');
    }
  },
};
