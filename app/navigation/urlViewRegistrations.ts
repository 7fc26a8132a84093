import { categoryByContentUrl } from '../core/config';
import type { ReduxModule } from '../core/types';
import { URLViewManager } from './URLViewManager';

// Sections of the site tree are shown as their own kind says.
URLViewManager.registerEntryResolver(({ href }) => {
  const config = categoryByContentUrl(href);
  return config ? { viewType: config.type, props: { config, ...config.props } } : undefined;
});

for (const viewType of ['category', 'site', 'individual_stream']) {
  URLViewManager.registerSimpleView(viewType, () => require('../streams/ui').SiteConfigArticleStream);
}

/** Loading it makes the views known. */
export const URLViewsReduxModule: ReduxModule = {
  epics: {},
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};
