export { SET_NEWSLETTER_ANCHOR_TAG, setNewsletterAnchorTag } from './actions';
