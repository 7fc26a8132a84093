/*
 * Renders the subscribe prompts in a started app and checks what a reader sees. The panel cases
 * press "Subscribe" and read the next step and the kept target from the store. The header cases
 * only count buttons.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { startApp } from '../../../start/testing';
import { PostAuthTarget } from '../../auth';
import { SubscriptionBar } from './SubscriptionBar';
import { SubscriptionContainer } from './SubscriptionContainer';

test.each([
  ['GAMES', 'Play Now', true],
  ['MY_COMMENTS', 'Share your views on the news', true],
  ['MY_ZENTORA_SUBSCRIPTION', 'Subscribe', false],
] as const)('the panel for %s is headed "%s" and opens the plans', async (name, heading, keepsTarget) => {
  const app = await startApp();
  app.render(<SubscriptionContainer feature={PostAuthTarget[name]} />);
  expect(screen.getByRole('header', { name: heading })).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Subscribe' }));
  expect(app.getState().subscription).toMatchObject({
    step: 'SubscriptionProducts',
    target: keepsTarget ? PostAuthTarget[name] : undefined,
  });
});

// A suspended reader is offered as little as a subscriber: neither button. An unknown reader gets
// both, a registered one a single button.
test.each([
  [undefined, 2],
  ['registered', 1],
  ['subscriber', 0],
  [{ zq_suspended: 'true' }, 0],
] as const)('the home header has for %j %i of "Sign in" and "Subscribe"', async (reader, count) => {
  (await startApp({ reader })).render(<SubscriptionBar />);
  expect(screen.queryAllByRole('button')).toHaveLength(count);
});
