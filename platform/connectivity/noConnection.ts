/** The switch "No connection" is the browser's: a phone has flight mode. */
export const hasNoConnection = () => false;
