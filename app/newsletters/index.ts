export * as NewsletterActions from './actions';
export { setNewsletterAnchorTag } from './actions';
export * as NewsletterTypes from './actionTypes';
export { SET_NEWSLETTER_ANCHOR_TAG } from './actionTypes';
export * as NewsletterSelectors from './selectors';
