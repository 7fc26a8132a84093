export { Navigator } from './stacks/Navigator';
export { ScreenTransitions } from './stacks/ScreenTransitions';
