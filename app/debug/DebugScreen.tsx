import { Debug } from './Debug';

/** Behind ten quick taps on the home logo, in every build. */
export const DebugScreen = () => <Debug />;
