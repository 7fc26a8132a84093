/*
 * Checks the reducer of the active article by folding actions over it without a store, and the
 * epic by feeding it a Subject and collecting its answers.
 */
import { Subject } from 'rxjs';
import { isOfType } from '../../core';
import type { Action, KnownAction } from '../../core/types';
import type { ArticleModel } from '../../framework';
import { activateArticleEpic } from './epics';
import { activateArticle, activateArticleReducer, getActiveArticle } from './slice';

const article = (id: string, more: Partial<ArticleModel> = {}): ArticleModel => ({
  id,
  title: `Story ${id}`,
  permatitle: 'story',
  categoryBreadcrumb: 'zentora/news',
  ...more,
});

const after = (...actions: KnownAction[]) => {
  // The undefined start makes the reducer take its own initial state.
  const state = actions.reduce(activateArticleReducer, undefined as never);
  return getActiveArticle({ 'article-action': state } as never)?.id;
};

test('of two pages that change places the new one is the article that is read, whichever reports first', () => {
  const arrives = activateArticle(article('b'), true);
  const leaves = activateArticle(article('a'), false);
  const first = activateArticle(article('a'), true);
  // In the first order 'a' reports its leaving after 'b' is active; the ids differ, so 'b' stays.
  // In the second 'a' is cleared before 'b' is set. The last shows that leaving without a
  // successor leaves no active article.
  expect([after(first, arrives, leaves), after(first, leaves, arrives), after(first, leaves)]).toEqual([
    'b',
    'b',
    undefined,
  ]);
});

const viewOf = (given: ArticleModel) => {
  const actions = new Subject<Action>();
  const answers: Action[] = [];
  activateArticleEpic(actions as never, { value: {} } as never, undefined).subscribe((action) => answers.push(action));
  actions.next(activateArticle(given, true));
  // The epic answers synchronously, so the answers are complete right after next. The confirmation
  // comes first among them, so the view is looked up by its type.
  return answers.find(isOfType('analytics/SCREEN_VIEW'))?.payload.analyticsParams;
};

test.each<[string, ArticleModel, object]>([
  ['one without a lock status counts as locked', article('1'), { articleId: '1', articleState: 'locked' }],
  [
    'a card that stands for another article is that article',
    article('1', { articleType: 'MetaArticle', association: { associatedType: 'ArticleId', associatedId: '123' } }),
    { articleId: '123' },
  ],
  [
    'what is missing is read from the address',
    article('1', {
      permatitle: '',
      categoryBreadcrumb: undefined,
      articleUrl: 'https://zentora.example/news/politics/my-story?x=1',
    }),
    { permatitle: 'my-story', breadcrumb: '/news/politics' },
  ],
])('the view of an article: %s', (_, given, params) => {
  expect(viewOf(given)).toMatchObject(params);
});
