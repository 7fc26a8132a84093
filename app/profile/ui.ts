export { AppleEmailExplainer } from './tab/AppleEmailExplainer';
export { SupportEmailLink } from './tab/SupportEmailLink';
