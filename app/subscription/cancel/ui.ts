// A door of its own, as `prompts/ui.ts` is: this draws a piece of the sign-in, which itself uses `subscription/ui.ts`.
export { CancelSubscription } from './CancelSubscription';
