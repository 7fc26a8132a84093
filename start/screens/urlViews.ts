import { ArticleViewSelector, WebBrowser } from '../../app/article/ui';
import { URLViewManager } from '../../app/navigation';

// One line per kind of view that urlResolvers.ts or the configuration can name. The streams' own stand in home.ts.
URLViewManager.registerSimpleView('webview', () => WebBrowser);
URLViewManager.registerSimpleView('article', () => ArticleViewSelector);
