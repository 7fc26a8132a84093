// Never run. The compiler names here each route that has no screen.
import type { RouteNames } from '../../app/navigation/routeNames';
import type { dialogs } from './dialogs';
import type { pages } from './pages';
import type { tabs } from './tabs';

type Names = typeof RouteNames;

type Listed = (typeof tabs | typeof pages | typeof dialogs)[number]['name'];

/** Drawn by the navigator itself, or by a feature's own stack. */
type InStacks = Names[
  | 'HOME'
  | 'StreamsTab'
  | 'ForceUpdate'
  | 'WeatherNav'
  | 'MyWeatherLocations'
  | 'WeatherLocation'
  | 'WeatherAddLocation'
  | 'EPublications'
  | 'EPublicationEditions'
  | 'EPublicationEditionReader'
  | 'EPublicationsDownloadsScreen'
  | 'EPublicationsBookmarksScreen'
  | 'EPublicationsBookmarksEditionsScreen'
  | 'EPublicationsBookmarksPagesScreen'
  | 'SubscribeProductDialog'
  | 'SubscribeDialogStart'
  | 'SubscribePaymentDialog'
  | 'SubscribeCreditCardDialog'
  | 'SubscribeDebitOrderDialog'];

/** Names alone: a request for one logs a line and opens nothing. */
type WithoutScreen = Names[
  | 'PhotoBrowser'
  | 'ExpertsListing'
  | 'OpenSettingsDialog'
  | 'WeatherReports'
  | 'WeatherMaps'
  | 'SubscribeForEPublications'];

type ActionType = `navigation/${string}`;

type HasScreen<Route extends Listed | InStacks | WithoutScreen | ActionType> = Route;

export type EveryRoute = HasScreen<Names[keyof Names]>;

/** A list whose names were any text would let every route pass. */
export const namesAreExact: string extends Listed ? never : true = true;
