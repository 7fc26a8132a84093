/**
 * Opens the debug page and checks its sections after two taps.
 */
export default { as: 'subscriber', route: 'Debug', tap: ['Show', 'Load Ad'], see: ['Rest Services', 'Token JSON'] };
