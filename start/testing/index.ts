// The one way to run the app in a test (docs/tests.md). The order matters, as in index.ts.
import './network';
import '../../product';

export { wait } from './clock';
export * as identity from './identity';
export { type Answer, COMMENTS, FRAMEWORK_PRODUCTS, type HeldRequest, network, REMOTE_CONFIG } from './network';
export { ANNA, killApp, restartApp, type SeenAction, startApp, type TestApp, takeNewPhone } from './startApp';
export { everythingStored, storedSlices, storeLikeAndroid } from './storage';
