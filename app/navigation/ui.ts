export { Navigator } from './Navigator';
export { ScreenTransitions } from './ScreenTransitions';
