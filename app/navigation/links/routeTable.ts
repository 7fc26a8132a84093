/*
 * Matches fragments of an address to what the app opens for them. A row holds either a ready
 * action, which the caller navigates to, or a handler, which gets the address, opens something
 * itself and answers whether it did. The rows are built once and then shared, so a row's action is
 * the same object at every use.
 */
import { DialogStates, showAuth } from '../../auth';
import { PlatformConstants } from '../../core/config';
import type { Action } from '../../core/types';
import { EPublicationsTab } from '../../epublications';
import { fromOutside } from '../actions';
import { MyProfileDetails } from '../routes/account';
import { Comments, Newsletter, SharedArticles } from '../routes/content';
import { EPublications } from '../routes/epublications';
import {
  FormulaOneResults,
  FormulaOneSchedule,
  FormulaOneStandings,
  Games,
  Traffic,
  Weather,
} from '../routes/features';
import { Bookmark, Profile } from '../routes/home';
import { MyZentoraSubscription } from '../routes/subscription';
import { navigateTo } from '../service';
import type { OpenPage } from '../types';
import { validateUrl } from './address';
import { giftArticleDeeplink } from './gift';
import { goToPromo } from './promo';

type Handler = (address: string, open: OpenPage) => boolean;
type Row = [fragment: string, target: Action | Handler];

/**
 * Passes the whole address to the games route, and goes through `navigateTo` whatever `open` the
 * caller gave.
 */
const navToGames: Handler = (address) => {
  navigateTo(fromOutside(Games(address)));
  return true;
};

const build = (): Row[] => {
  // Goes through `validateUrl` like the addresses that `siteLinks.ts` searches, since `includes`
  // compares letter by letter. The product rows append their path with no slash between.
  const product = validateUrl(PlatformConstants.instance.siteBaseUrl);
  const mySubscription = MyZentoraSubscription();
  // `/subscription/promotion/abc` contains both `/subscription/promotion` and `/subscription`. The
  // earlier row takes it to `goToPromo`; in the reverse order it would open the subscription page.
  return [
    ['/giftedarticle/', giftArticleDeeplink],
    ['/auth/signin', showAuth({ mode: DialogStates.SignIn })],
    ['/auth/signup', showAuth({ mode: DialogStates.SignUpGeneral })],
    [`${product}digitalpublications`, EPublicationsTab],
    [`${product}zentora/digitalpublications`, EPublicationsTab],
    [`${product}epublications`, EPublicationsTab],
    [`${product}zentora/epublications`, EPublicationsTab],
    ['formulaone/teamsanddrivers', FormulaOneStandings()],
    ['formulaone/results', FormulaOneResults()],
    ['formulaone/schedule', FormulaOneSchedule()],
    [`${product}games`, navToGames],
    [`${product}zentora/games`, navToGames],
    ['/profile/details', MyProfileDetails()],
    ['/profile/newsletters', Newsletter()],
    ['/profile/bookmarks', Bookmark()],
    ['/profile/weather', Weather()],
    ['/profile/traffic', Traffic()],
    ['/profile/comments', Comments()],
    ['/profile/myeditions', EPublications()],
    ['/profile', Profile()],
    ['/subscription/account/summary', mySubscription],
    ['/subscription/account/gifting', SharedArticles()],
    ['/subscription/cancel', mySubscription],
    ['/subscription/promotion', goToPromo],
    ['/subscription', mySubscription],
  ];
};

let table: Row[] | undefined;

/** The app's own paths. The first fragment that an address contains wins, so a longer one stands before its stem. */
export const DeepLinkRouteTable = () => {
  // Building waits for the first call because the rows read `PlatformConstants.instance`, which
  // must be set by then.
  table ??= build();
  return table;
};
