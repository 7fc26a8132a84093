/**
 * Starts as a subscriber and expects the home story there too.
 */
export default { as: 'subscriber', see: 'Water bill passes' };
