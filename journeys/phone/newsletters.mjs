/**
 * Chooses one newsletter as a registered reader and expects the screen for managing them.
 */
export default { as: 'registered', route: 'Newsletter', tap: 'Breaking News', see: 'Manage your newsletters' };
