/*
 * Finds the title the app gives a page by looking up the route's name in a table of small
 * functions. `titleOf` passes the route's parameters to the function it finds and returns the
 * screen options that come back. A route with no entry gets empty options, so its own title
 * stands.
 */
import dayjs from 'dayjs';
import { PlatformConstants } from '../../core/config';
import { type KeyIn, translate } from '../../i18n';
import { RouteNames } from '../routeNames';
import type { ScreenOptions, ScreenProps } from './screens';

type PageTitle = KeyIn<'pageTitles'>;

/**
 * Puts the key behind its group: 'Games' is looked up as `pageTitles~Games`.
 */
const text = (key: PageTitle, values?: Record<string, string>) => translate(`pageTitles~${key}`, values);

/** Also names the screen view. */
export const title = (key: PageTitle) => () => ({ title: text(key) });
/** Shown in the header only. */
const headerTitle = (key: PageTitle) => () => ({ headerTitle: text(key) });

type Title = (params: Record<string, unknown>) => ScreenOptions;

/**
 * Each entry is a function, so translations and the product's name are read whenever options are
 * asked for, not once when the module loads.
 */
const titles: Record<string, Title> = {
  [RouteNames.EditCreditCardDialog]: title('Credit / Debit Card'),
  [RouteNames.EditDebitOrderDialog]: title('Debit Order'),
  [RouteNames.Games]: title('Games'),
  [RouteNames.TrafficTab]: title('My Traffic'),
  [RouteNames.Incident]: title('Traffic Incidents'),
  [RouteNames.Article]: () => ({ title: '' }),
  [RouteNames.Debug]: () => ({ title: 'Debug Info' }),
  [RouteNames.DebugV2]: () => ({ title: 'Debug V2' }),
  // Route parameters are untyped here. A `pageTitle` of 5 or a missing one gives an empty title.
  [RouteNames.WebBrowser]: ({ pageTitle }) => ({ title: typeof pageTitle === 'string' ? pageTitle : '' }),
  [RouteNames.Newsletters]: title('My Newsletters'),
  [RouteNames.Alerts]: title('My Alerts'),
  [RouteNames.Comments]: title('Comments'),
  [RouteNames.Markets]: title('Market Indicators'),
  [RouteNames.MyZentoraSubscription]: () => ({
    title: text('My {{name}} Subscription', { name: PlatformConstants.instance.name }),
  }),
  [RouteNames.MyProfileDetails]: title('My Profile Details'),
  [RouteNames.SharedArticles]: title('My Shared Articles'),
  [RouteNames.ListenToArticles]: title('Listen to Articles'),
  [RouteNames.MyComments]: title('My Comments'),
  [RouteNames.FormulaOneStandings]: headerTitle('Formula 1 Standings'),
  // The year is read from the device's clock on each call and stands before the translated text,
  // as in "2025 …".
  [RouteNames.FormulaOneSchedule]: () => ({ headerTitle: `${dayjs().year()} ${text('F1 Calendar')}` }),
  [RouteNames.FormulaOneResults]: headerTitle('Formula 1 Results'),
  [RouteNames.ExpertsBrowse]: headerTitle('Browse by Experts'),
  [RouteNames.ExpertQuestion]: headerTitle('Expert Answer'),
};

/** The title that the app gives a page. It wins over the page's own. */
export const titleOf = ({ route }: Pick<ScreenProps, 'route'>): ScreenOptions =>
  titles[route.name]?.((route.params ?? {}) as Record<string, unknown>) ?? {};
