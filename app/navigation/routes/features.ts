/*
 * Builds the requests for the Formula One, experts, traffic, games, weather and markets screens.
 * Data flows one way: arguments become the screen's parameters, tracking fields are added by
 * `view` or by hand, and `route` wraps the result for the caller to dispatch. Games and weather
 * use a holder with a nested record, so their screens find parameters one level deeper than the
 * others do. The market requests at the end also read configuration or platform constants, afresh
 * on each call.
 */
import {
  AnalyticsFeatured,
  AnalyticsParams,
  AnalyticsScreens,
  FirebaseScreenNames,
  siteNamePlaceholder,
} from '../../analytics';
import type { WeatherLocationItem } from '../../components/Weather';
import { configGet, PlatformConstants } from '../../core/config';
import type { MarketSite } from '../../markets';
import type { ShownIncident } from '../../traffic';
import { route } from '../actions';
import { RouteNames } from '../routeNames';
import type { RouteData } from '../types';
import { view } from './view';

/**
 * The type parameter of the same name in `itself` hides this one there.
 */
type Params = Record<string, unknown>;

/**
 * `page` is the last part of the breadcrumb: 'results' makes it end in 'formulaone/results'.
 * `view` then adds SCREEN_NAME beside it.
 */
const formulaOne = (page: string) => ({ [AnalyticsParams.BREADCRUMB]: `rovant/formulaone/${page}` });

export const FormulaOneStandings = () =>
  route(
    RouteNames.FormulaOneStandings,
    view(
      AnalyticsScreens.FORMULA_ONE_STANDINGS,
      FirebaseScreenNames.FORMULA_ONE_STANDINGS,
      formulaOne('teamsanddrivers'),
    ),
  );

export const FormulaOneSchedule = () =>
  route(
    RouteNames.FormulaOneSchedule,
    view(AnalyticsScreens.FORMULA_ONE_SCHEDULE, FirebaseScreenNames.FORMULA_ONE_SCHEDULE, formulaOne('schedule')),
  );

export const FormulaOneResults = () =>
  route(
    RouteNames.FormulaOneResults,
    view(AnalyticsScreens.FORMULA_ONE_RESULTS, FirebaseScreenNames.FORMULA_ONE_RESULTS, formulaOne('results')),
  );

/**
 * Adds no breadcrumb. Without `params`, `view` falls back to an empty object and only SCREEN_NAME
 * is sent; a SCREEN_NAME in `params` is overwritten.
 */
export const FormulaOneTrackModal = (params?: Params) =>
  route(
    RouteNames.FormulaOneTrackModal,
    view(AnalyticsScreens.FORMULA_ONE_TRACK_VIEW, FirebaseScreenNames.FORMULA_ONE_TRACK_MODAL, params),
  );

export const ExpertsListing = (site: unknown) =>
  route(RouteNames.ExpertsListing, {
    site,
    ...view(AnalyticsScreens.EXPERTS_LISTING, FirebaseScreenNames.EXPERTS_LISTING),
  });

/**
 * `analyticsParams` goes on untouched, undefined included, since `view` isn't used.
 */
export const ExpertsBrowse = (analyticsParams?: Params) =>
  route(RouteNames.ExpertsBrowse, { analyticsName: AnalyticsScreens.CATEGORY_VIEW, analyticsParams });

export const ExpertView = (expertPermatitle: string) => route(RouteNames.ExpertView, { expertPermatitle });

/**
 * Only the tracking copies are put in lower case; the screen gets both permatitles as given. With
 * site 'news' and expert 'Jane-D' the breadcrumb is 'news/experts/jane-d'; with no site it is
 * '/experts/jane-d'.
 */
export const ExpertQuestion = (site: string | undefined, permatitle: string, expertPermatitle: string) =>
  route(RouteNames.ExpertQuestion, {
    permatitle,
    expertPermatitle,
    ...view(AnalyticsScreens.EXPERTS_QUESTION, `${permatitle.toLowerCase()} | ${siteNamePlaceholder}`, {
      [AnalyticsParams.BREADCRUMB]: `${site ?? ''}/experts/${expertPermatitle.toLowerCase()}`,
      [AnalyticsParams.PERMATITLE]: permatitle.toLowerCase(),
    }),
  });

/**
 * `permatitle` takes the place in the breadcrumb that `ExpertQuestion` gives to the expert's.
 */
export const SubmitExpertQuestion = (expertId: string, site: string, permatitle: string) =>
  route(RouteNames.ExpertsAskQuestionModal, {
    expertId,
    permatitle,
    analyticsName: AnalyticsScreens.EXPERTS_ASK_QUESTION,
    analyticsParams: { [AnalyticsParams.BREADCRUMB]: `${site}/experts/${permatitle.toLowerCase()}` },
  });

export const FilterModal = (expertPermatitle: string | undefined, analyticsParams?: Params) =>
  route(RouteNames.FilterModal, {
    expertPermatitle,
    analyticsName: AnalyticsScreens.EXPERTS_LIST_FILTER_VIEW,
    analyticsParams,
  });

export const Traffic = () =>
  route(
    RouteNames.TrafficTab,
    { excludeFromTracking: true },
    { requiredClaims: ['zq_traffic_all'], feature: AnalyticsFeatured.TRAFFIC },
  );

export const TrafficAddNewLocation = () =>
  route(
    RouteNames.TrafficAddNewLocation,
    view(AnalyticsScreens.TRAFFIC_ADD_NEW_LOCATION_MODAL, FirebaseScreenNames.TRAFFIC_ADD_NEW_LOCATION_MODAL),
  );

/**
 * The incident's id is the route's key, so `doNavigate` opens different incidents under different
 * keys. An empty id falls back to the route's name. Having a key also keeps `beginsAnew` false, so
 * an incident asked for from outside isn't begun anew.
 */
export const Incident = (incident: ShownIncident) =>
  route(
    RouteNames.Incident,
    {
      incident,
      ...view(AnalyticsScreens.TRAFFIC_INCIDENTS, FirebaseScreenNames.TRAFFIC_INCIDENT_DETAIL, {
        [AnalyticsParams.INCIDENT_ID]: incident.incidentId,
      }),
    },
    { key: incident.incidentId },
  );

/** For screens that read their parameters from the nested record, under their own name: `route.params.params`. */
const itself = <Name extends string, Params extends RouteData>(name: Name, params: Params) =>
  route(name, null, { nestedNavigation: { screen: name, params } });

export const Games = (url?: string) =>
  itself(RouteNames.Games, { ...view(AnalyticsScreens.GAMES, FirebaseScreenNames.GAMES), url });

/**
 * Opens the same route as `Games`, but behind a claim and without a nested record. The GAMES
 * analytics name travels as CONTAINER, not as `analyticsName`.
 */
export const SubscribeGames = () =>
  route(
    RouteNames.Games,
    { analyticsParams: { [AnalyticsParams.CONTAINER]: AnalyticsScreens.GAMES } },
    { requiredClaims: ['zq_games'], feature: AnalyticsFeatured.GAMES, postAuthTarget: 'self' },
  );

export const Weather = () => itself(RouteNames.Weather, view(AnalyticsScreens.WEATHER, FirebaseScreenNames.WEATHER));

/**
 * Only `location` reaches the inner screen. `excludeFromTracking` is the holder's, and
 * params.typecheck.ts relies on the inner screen's type not having it.
 */
export const WeatherLocation = (location: WeatherLocationItem) =>
  route(
    RouteNames.Weather,
    { excludeFromTracking: true },
    { nestedNavigation: { screen: RouteNames.WeatherLocation, params: { location } } },
  );

export const WeatherAddLocationFromWeather = () =>
  route(
    RouteNames.WeatherAddLocation,
    view(AnalyticsScreens.WEATHER_ADD_LOCATION, FirebaseScreenNames.WEATHER_ADD_LOCATION),
  );

/**
 * Copes with the empty market that `AgriculturalMarketsType` passes when none matches: the
 * breadcrumb is then ''. A url 'Grain/Maize' gives 'grain/maize', while `market` keeps its own
 * spelling.
 */
export const AgriculturalMarkets = (market: Partial<MarketSite>) =>
  route(RouteNames.AgriculturalMarkets, {
    market,
    analyticsName: AnalyticsScreens.AGRICULTURAL_MARKETS_VIEW,
    analyticsParams: { [AnalyticsParams.BREADCRUMB]: market.url?.toLowerCase() ?? '' },
  });

/** The configured market of this type; an empty one when there is none. */
export const AgriculturalMarketsType = (type: string) =>
  AgriculturalMarkets(configGet().markets?.find((market) => market.type === type) ?? {});

/**
 * The constants are read when the request is built, not on import, and both tracking fields come
 * from them, so no SCREEN_NAME is added here.
 */
export const Markets = () =>
  route(RouteNames.Markets, {
    analyticsName: PlatformConstants.instance.marketsAnalyticsName,
    analyticsParams: PlatformConstants.instance.marketsAnalyticsParams,
  });
