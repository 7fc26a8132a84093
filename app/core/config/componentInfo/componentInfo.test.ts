/*
 * Runs the whole app against a scripted network and checks how component texts get from the
 * content system into the selectors. A test sets the answer for requests that match COMPONENT,
 * dispatches an action, lets the effects settle with wait(), and then reads the store. The answer
 * has to be set before the dispatch, since the effects send their request in response to it.
 */
import { builtInConfig } from '../../../../start/targetConfig';
import { network, startApp, wait } from '../../../../start/testing';
import { ComponentInfoActions, ComponentInfoSelectors } from '..';

const { corePaywallComponentId: paywall, coreAppConfig } = builtInConfig.componentInfo;
const { componentById, componentItemByName, componentItemByPath, getProfileDeletionReasonsComponent } =
  ComponentInfoSelectors;

/**
 * LockedStates has an Article but no ArticleSuspended, so one path can be followed to its end and
 * the other has to stop halfway.
 */
const locked = { items: [{ name: 'LockedStates', items: [{ name: 'Article', text: 'Locked' }] }] };

/**
 * Fits requests for different component ids, so the counts below are totals and not per component.
 */
const COMPONENT = /component/i;

test('the paywall texts are loaded once the app is ready, and anew for each reader', async () => {
  network.answer(COMPONENT, { data: locked });
  const { store, signIn } = await startApp();
  expect(network.calls(COMPONENT)).toEqual([]);

  store.dispatch({ type: 'app/READY_FOR_DISPLAY' });
  await wait();
  expect(componentItemByPath(store.getState(), 'LockedStates.Article')?.text).toBe('Locked');
  // The second name is missing, so the lookup stops at the parent. An unknown first name, as on
  // the next line, gives undefined instead.
  expect(componentItemByPath(store.getState(), 'LockedStates.ArticleSuspended')?.name).toBe('LockedStates');
  expect(componentItemByPath(store.getState(), 'ArticleFooter.CTA')).toBeUndefined();

  // Withholding the answer makes the gap visible: signing in removes the old texts at once, and
  // the new ones arrive only with the reply.
  const held = network.hold(COMPONENT);
  await signIn();
  expect(componentItemByName(store.getState(), 'LockedStates')).toBeUndefined();
  await held[0]?.answer({ data: locked });
  expect(componentItemByName(store.getState(), 'LockedStates')).toBeDefined();
  // One request came from the ready signal, the other from the sign-in.
  expect(network.calls(COMPONENT)).toHaveLength(2);
});

test('a failed reload keeps the texts at hand', async () => {
  network.answer(COMPONENT, { data: locked });
  const { store } = await startApp();
  store.dispatch(ComponentInfoActions.componentLoad(paywall));
  await wait();
  network.answer(COMPONENT, 'no connection');
  store.dispatch(ComponentInfoActions.componentLoad(paywall));
  await wait();
  // A failure is merged into the entry, so the items of the first load stand beside the new error.
  expect(componentById(store.getState(), paywall)).toMatchObject({ ...locked, isLoading: false });
  expect(componentById(store.getState(), paywall)?.error).toBeDefined();
});

test('one component is loaded at a time: the newer request takes the place of the older', async () => {
  network.answer(COMPONENT, { data: locked });
  const { store } = await startApp();
  store.dispatch(ComponentInfoActions.componentLoad('first'));
  store.dispatch(ComponentInfoActions.componentLoad('second'));
  await wait();
  // The first request was dropped without success or failure, so its entry stays as COMPONENT_LOAD
  // left it.
  expect(componentById(store.getState(), 'first')).toEqual({ isLoading: true });
  expect(componentById(store.getState(), 'second')).toMatchObject(locked);
});

test('the reason marked "true" is the one that readers put in their own words', async () => {
  const reasons = [{ text: 'A' }, { text: 'B', property2: 'true' }, { text: 'C' }];
  network.answer(COMPONENT, { data: { items: [{ name: 'ProfileDeletionReasons', items: reasons }] } });
  const { store } = await startApp();
  // Before a load there is no entry for the component, and the selector still gives both fields.
  const none = { regularDeletionReasons: [], otherDeletionReason: '' };
  expect(getProfileDeletionReasonsComponent(store.getState())).toEqual(none);
  store.dispatch(ComponentInfoActions.LoadDeleteProfileReasonsComponent());
  await wait();
  expect(componentById(store.getState(), coreAppConfig)).toBeDefined();
  expect(getProfileDeletionReasonsComponent(store.getState())).toEqual({
    regularDeletionReasons: ['A', 'C'],
    otherDeletionReason: 'B',
  });
});

// In the first case the nulls are dropped at both depths and Article is still found; in the second
// no items can be read, so the lookup gives undefined.
test.each([
  ['an item that is null', { items: [null, { name: 'LockedStates', items: [null, { name: 'Article' }] }] }, 'Article'],
  ['a record in place of the items', { items: {} }, undefined],
])('%s leaves the other texts, and the built-in ones', async (_, component, found) => {
  network.answer(COMPONENT, { data: component });
  const { store } = await startApp();
  store.dispatch(ComponentInfoActions.componentLoad(paywall));
  await wait();
  expect(componentItemByPath(store.getState(), 'LockedStates.Article')?.name).toBe(found);
  expect(componentItemByName(store.getState(), 'ArticleFooter')).toBeUndefined();
});
