export { closeModal, closeModalSuccess, DelayNavigation, NavigationReady, openModal, PopStack } from '../actions';
export * from './account';
export * from './content';
export * from './epublications';
export * from './features';
export * from './home';
export * from './subscription';
