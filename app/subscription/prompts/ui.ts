// A door of its own: these draw pieces of the sign-in and of the article, which themselves use `subscription/ui.ts`.
export { ExistingSubscriber, ReactivateSubscriptionDialog, SubscriptionSuccessful } from './outcomes';
export { SubscribeCallToAction, SubscribeFeature } from './SubscribeFeature';
export { SubscribeFeatureBody, SubscriptionContainer } from './SubscriptionContainer';
