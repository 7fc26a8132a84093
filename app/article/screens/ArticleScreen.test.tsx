import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { AdManager } from '../../analytics';
import { signInWithEmail } from '../../auth';
import { KorvaneAuth } from '../../auth/identity/KorvaneAuth';
import * as identity from '../../auth/testing/identity';
import { requests, services, startStore } from '../../auth/testing/startStore';
import { ComponentInfoReduxModule, FeatureGateReduxModule } from '../../core/config/module';
import type { ArticleModel } from '../../framework';
import type { ScreenProps } from '../../navigation/stacks/screens';
import { PinchZoomReduxModule } from '../../ui/pictures/module';
import { ArticleActionReduxModule, ArticlesReduxModule } from '../module';
import { ArticleScreen } from './ArticleScreen';
import { ArticleTabsScreen } from './ArticleTabsScreen';

jest.mock('../../auth/identity/authProvider', () => ({
  NativeFirebaseAuthProvider: jest.requireActual('../../auth/testing/identity').provider,
}));
jest.mock('../../../platform/cookies', () => ({ cookies: { set: async () => {}, remove: async () => true } }));

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const Stack = createStackNavigator();

beforeEach(async () => {
  jest.useFakeTimers();
  for (const method of ['warn', 'error', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  identity.reset();
  await KorvaneAuth.signOut();
  await AsyncStorage.clear();
  AdManager.enabled = false;
});
afterEach(() => jest.useRealTimers());

const show = (component: ComponentType<ScreenProps>, params: object, answers: typeof services = {}) => {
  const { store } = startStore({}, [
    FeatureGateReduxModule,
    ComponentInfoReduxModule,
    PinchZoomReduxModule,
    ArticlesReduxModule,
    ArticleActionReduxModule,
  ]);
  Object.assign(services, answers);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen component={component} initialParams={params} name="article" />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return store;
};

const open = async (articleSummary: Partial<ArticleModel>, isGiftedArticle = false) => {
  const answers = {
    'GET /v2/articles/a': { data: articleSummary },
    'GET /v2/redacted/articles/a': { data: { ...articleSummary, body: '<p>a little</p>' } },
  };
  const store = show(ArticleScreen, { articleSummary, isGiftedArticle }, answers);
  await wait(1000);
  return store;
};

const askedForArticles = () => requests.filter(({ call }) => call.includes('articles')).length;

test('a gift stays whole when its reader signs in, and is never asked for', async () => {
  const gift = { id: 'a', title: 'A story', articleType: 'NewsArticle', body: '<p>all of it</p>' } as const;
  identity.addAccount('anna@readers.test');
  const store = await open(gift, true);
  expect(screen.getByText('all of it')).toBeVisible();
  store.dispatch(signInWithEmail('anna@readers.test', 'Secret-123'));
  await wait(3000);
  expect(store.getState().auth.user?.email).toBe('anna@readers.test');
  expect(screen.getByText('all of it')).toBeVisible();
  expect(askedForArticles()).toBe(0);
});

const free = { id: 'a', title: 'A story', articleType: 'NewsArticle', lockStatus: { isLocked: false } } as const;

test.each<[string, Partial<ArticleModel>]>([
  ['without anything but a title', {}],
  [
    'with empty fields',
    { body: '', displayDate: '', categoryBreadcrumb: '', images: [], keywords: {}, relatedArticles: [] },
  ],
  [
    'with fields that are null',
    JSON.parse('{"body":null,"displayDate":null,"category":null,"images":null,"keywords":null,"recipe":null}'),
  ],
  ['with a date that is none', { displayDate: 'yesterday', body: '<p>text</p>' }],
  ['with pictures of no size', { images: [{ url: 'https://z/a.jpg', rank: 1, position: 1, width: 0, height: 0 }, {}] }],
])('an article %s is shown as far as it goes', async (_, more) => {
  await open({ ...free, ...more });
  expect(screen.getByText('A story')).toBeVisible();
  expect(screen.queryByText('There was an error with this article!')).toBeNull();
});

test('the article that was tapped is asked for while the pages are still being loaded, and no other', async () => {
  requests.length = 0;
  show(ArticleTabsScreen, { articles: [{ id: 'b' }, { id: 'a' }, { id: 'c' }], selected: 1 });
  await wait(100);
  expect(requests.map(({ call }) => call)).toEqual(['GET /v2/redacted/articles/a']);
});
