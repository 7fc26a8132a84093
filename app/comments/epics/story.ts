import { getState, redactError, showSnackbar, showSnackbarWithDismiss } from '../../core';
import type { RootState } from '../../core/types';
import { Api, ApiManager } from '../../framework';
import { translate } from '../../i18n';
import { NavigationService, RouteNames } from '../../navigation';
import { getStoryId, isUsernameMissing } from '../selectors';

/** The comment server keeps the stories of the development and QA articles apart by the start of their ids. */
export const getPrefixedArticleId = (id: string) => {
  const environment = ApiManager.getApiEnv(Api.Articles);
  const isApart = environment === 'dev' || environment === 'qa';
  return id && isApart && !id.startsWith(`${environment}-`) ? `${environment}-${id}` : id;
};

/** The story that the slice holds, as the server names it. */
export const heldStory = (state: RootState) => getPrefixedArticleId(getStoryId(state) ?? '');

const isOnCommentsScreen = () => NavigationService.getNavigator()?.getCurrentRoute()?.name === RouteNames.Comments;

/**
 * Shows the error: at the top when there is a text field, which is mostly at the bottom and may hold the text that has
 * just failed. Gives the function that puts the error away.
 */
export const displayError = (error: unknown, isWrite = false) => {
  console.warn('The comment server failed', redactError(error));
  // The server takes nothing from a reader without a name. A lasting text would still stand once they have entered one.
  if (isWrite && isUsernameMissing(getState()))
    return showSnackbar({ text: translate('article~Please enter a username'), atTop: 'belowHeader' });
  return showSnackbarWithDismiss(
    translate('article~There was an error contacting the comments server. Please try again later.'),
    isWrite || isOnCommentsScreen() ? { atTop: 'belowHeader' } : {},
  );
};
