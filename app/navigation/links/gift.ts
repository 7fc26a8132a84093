import { giftArticle } from '../../comments/gifting';
import { Duration, dispatch, redactError, showSnackbar } from '../../core';
import { configGet } from '../../core/config';
import { ArticleApi } from '../../framework';
import { translate } from '../../i18n';
import { beginArrival } from '../arrivals';
import { Article } from '../routes/content';
import { navigateTo } from '../service';
import type { OpenPage } from '../types';

const openGift = async (token: string, open: OpenPage) => {
  const { data } = await ArticleApi.getGiftedArticle(token, configGet().paywall.id);
  if (data.article) {
    dispatch(giftArticle({ article: data.article }));
    open(Article(data.article, { isGiftedArticle: true }));
    return;
  }
  showSnackbar({ text: translate('article~Article Link has expired'), duration: Duration.LENGTH_LONG });
  const permatitle = data.giftedArticleData?.permatitle;
  if (permatitle) open(Article(await ArticleApi.getArticleByPermatitle(permatitle)));
};

/** The last segment of the path. What follows it, such as a network's own mark, is no part of the gift. */
const tokenOf = (address: string) => {
  const segment = new URL(address).pathname.split('/').pop() ?? '';
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};

/** Opens an article that a subscriber gave away. A gift that has run out leads to the article as anyone sees it. */
export const giftArticleDeeplink = (address: string, open: OpenPage = navigateTo): true => {
  const arrived = beginArrival();
  openGift(tokenOf(address), open)
    .catch((error) => console.warn('A gifted article did not open', redactError(error)))
    .finally(arrived);
  return true;
};
