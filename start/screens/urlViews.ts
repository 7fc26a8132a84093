import { ArticleViewSelector, WebBrowser } from '../../app/article/ui';
import { ResultsScreen } from '../../app/live/season/ResultsScreen';
import { ScheduleScreen } from '../../app/live/season/ScheduleScreen';
import { StandingsScreen } from '../../app/live/season/StandingsScreen';
import { URLViewManager } from '../../app/navigation';

// One line per kind of view that urlResolvers.ts or the configuration can name. The streams' own stand in home.ts.
URLViewManager.registerSimpleView('webview', () => WebBrowser);
URLViewManager.registerSimpleView('article', () => ArticleViewSelector);
URLViewManager.registerSimpleView('f1-standings', () => StandingsScreen);
URLViewManager.registerSimpleView('f1-schedule', () => ScheduleScreen);
URLViewManager.registerSimpleView('f1-results', () => ResultsScreen);
