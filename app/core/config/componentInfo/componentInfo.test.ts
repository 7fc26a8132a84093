import '../../../../product';
import { builtInConfig } from '../../../../start/targetConfig';
import { ComponentInfoActions, ComponentInfoSelectors, ConfigActions } from '..';
import { answerWith, startStore } from '../testStore';

const { corePaywallComponentId: paywall, coreAppConfig } = builtInConfig.componentInfo;
const { componentById, componentItemByName, componentItemByPath, getProfileDeletionReasonsComponent } =
  ComponentInfoSelectors;
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

const locked = { items: [{ name: 'LockedStates', items: [{ name: 'Article', text: 'Locked' }] }] };

const start = () => {
  const { store } = startStore();
  store.dispatch(ConfigActions.configFetchedFulfilled(builtInConfig));
  return store;
};

test('the paywall texts are loaded once the app is ready, and anew for each reader', async () => {
  const server = answerWith(() => locked);
  const store = start();
  await settled();
  expect(server).not.toHaveBeenCalled();

  store.dispatch({ type: 'app/READY_FOR_DISPLAY' });
  await settled();
  expect(componentItemByPath(store.getState(), 'LockedStates.Article')?.text).toBe('Locked');
  expect(componentItemByPath(store.getState(), 'LockedStates.ArticleSuspended')?.name).toBe('LockedStates');
  expect(componentItemByPath(store.getState(), 'ArticleFooter.CTA')).toBeUndefined();

  store.dispatch({ type: 'auth/SIGN_IN_SUCCESS' });
  expect(componentItemByName(store.getState(), 'LockedStates')).toBeUndefined();
  await settled();
  expect(componentItemByName(store.getState(), 'LockedStates')).toBeDefined();
  expect(server).toHaveBeenCalledTimes(2);
});

test('a failed reload keeps the texts at hand', async () => {
  answerWith(() => locked);
  const store = start();
  store.dispatch(ComponentInfoActions.componentLoad(paywall));
  await settled();
  answerWith(() => Promise.reject(new Error('down')));
  store.dispatch(ComponentInfoActions.componentLoad(paywall));
  await settled();
  expect(componentById(store.getState(), paywall)).toMatchObject({ ...locked, isLoading: false });
  expect(componentById(store.getState(), paywall)?.error).toBeDefined();
});

test('one component is loaded at a time: the newer request takes the place of the older', async () => {
  answerWith(() => locked);
  const store = start();
  store.dispatch(ComponentInfoActions.componentLoad('first'));
  store.dispatch(ComponentInfoActions.componentLoad('second'));
  await settled();
  expect(componentById(store.getState(), 'first')).toEqual({ isLoading: true });
  expect(componentById(store.getState(), 'second')).toMatchObject(locked);
});

test('the reason marked "true" is the one that readers put in their own words', async () => {
  const reasons = [{ text: 'A' }, { text: 'B', property2: 'true' }, { text: 'C' }];
  answerWith(() => ({ items: [{ name: 'ProfileDeletionReasons', items: reasons }] }));
  const store = start();
  const none = { regularDeletionReasons: [], otherDeletionReason: '' };
  expect(getProfileDeletionReasonsComponent(store.getState())).toEqual(none);
  store.dispatch(ComponentInfoActions.LoadDeleteProfileReasonsComponent());
  await settled();
  expect(componentById(store.getState(), coreAppConfig)).toBeDefined();
  expect(getProfileDeletionReasonsComponent(store.getState())).toEqual({
    regularDeletionReasons: ['A', 'C'],
    otherDeletionReason: 'B',
  });
});
