export { CallCenterButton } from './components/CallCenterButton';
export { Link, TermsAndPrivacy } from './components/TermsAndPrivacy';
