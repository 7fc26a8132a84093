/*
 * Ties each view type that a web address can resolve to with the component that draws it. The ties
 * are made once, as the module loads, and each component is handed over inside a function. A name
 * must be spelled exactly as in the entry or configuration that yields it.
 */
import { ArticleViewSelector, WebBrowser } from '../../app/article/ui';
import { EPublicationsGateway } from '../../app/epublications/EPublicationsScreen';
import { ExpertView } from '../../app/experts/expert/ExpertView';
import { ExpertsListingScreen } from '../../app/experts/listing/ExpertsListingScreen';
import { ResultsScreen } from '../../app/live/season/ResultsScreen';
import { ScheduleScreen } from '../../app/live/season/ScheduleScreen';
import { StandingsScreen } from '../../app/live/season/StandingsScreen';
import { AfgriMarkets } from '../../app/markets/agricultural/AfgriMarkets';
import { AmtMarkets } from '../../app/markets/agricultural/AmtMarkets';
import { AuctionMarkets } from '../../app/markets/agricultural/AuctionMarkets';
import { MarketsView } from '../../app/markets/MarketsScreen';
import { URLViewManager } from '../../app/navigation';

// One line per kind of view that URLViewRegistrations.ts or the configuration can name. The streams' own stand in home.ts.
URLViewManager.registerSimpleView('webview', () => WebBrowser);
// Chosen when a summary is found for the address; an article without one goes to `webview`.
URLViewManager.registerSimpleView('article', () => ArticleViewSelector);
// These three components also stand in pages.ts, as full screens with routes of their own.
URLViewManager.registerSimpleView('f1-standings', () => StandingsScreen);
URLViewManager.registerSimpleView('f1-schedule', () => ScheduleScreen);
URLViewManager.registerSimpleView('f1-results', () => ResultsScreen);
URLViewManager.registerSimpleView('experts', () => ExpertsListingScreen);
// A single columnist's address opens the view of one expert instead of the listing.
URLViewManager.registerSimpleView('adviceColumn', () => ExpertView);
URLViewManager.registerSimpleView('markets', () => MarketsView);
// No fixed entry in URLViewRegistrations.ts names this type or the next two; they can come from
// the `type` of a configured market or section.
URLViewManager.registerSimpleView('afgri', () => AfgriMarkets);
URLViewManager.registerSimpleView('amt', () => AmtMarkets);
URLViewManager.registerSimpleView('auction', () => AuctionMarkets);
URLViewManager.registerSimpleView('e-Editions', () => EPublicationsGateway);
