export { pageOptions } from './stacks/AppStack';
export { PageFrame } from './stacks/frames/frames';
export { withHeader } from './stacks/header';
export { Navigator } from './stacks/Navigator';
export { pageStack } from './stacks/pageStack';
export { ScreenTransitions } from './stacks/ScreenTransitions';
