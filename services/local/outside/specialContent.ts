import { marketSite, marketSitesOf } from '../../../app/markets/marketSites';
import { productWidgets } from '../../../app/streams/productWidgets';
import { WidgetType } from '../../../app/streams/types';
import type { Deployment } from '../../../deployments';
import { AUCTIONS_ID, daysFromNow } from '../components';
import { grain } from '../publicData/markets';

/** The keys of the remote configuration that bring farm prices, a timer, the election strip and the matric cards. */
export const specialContent = (deployment: Deployment) => ({
  markets: [
    ...marketSitesOf(deployment),
    { ...marketSite(deployment, 'Grain'), name: 'Grain futures', type: 'afgri', children: grain },
    { ...marketSite(deployment, 'Meat'), name: 'Meat prices', type: 'amt' },
    { ...marketSite(deployment, 'Auctions'), name: 'Auction prices', type: 'auction' },
  ],
  componentInfo: {
    coreAppConfig: deployment.components.appConfig,
    corePaywallComponentId: deployment.components.paywall,
    newsletterComponentId: deployment.components.newsletters,
    auctionComponentId: AUCTIONS_ID,
  },
  timers: [{ timerId: 'matric-results', header: 'Matric results', countdownTo: daysFromNow(17) }],
  streamConfig: [
    ...productWidgets,
    {
      streams: ['/zentora/politics'],
      widgets: [{ type: WidgetType.ELECTION_RESULT, position: 0, key: 'ELECTION_RESULT' }],
    },
    {
      streams: ['/zentora/news/education'],
      widgets: [
        { type: WidgetType.MATRIC_RESULTS_SIGNUP, position: 0, key: 'MATRIC_SIGNUP' },
        { type: WidgetType.MATRIC_RESULTS_SEARCH, position: 2, key: 'MATRIC_SEARCH' },
      ],
    },
  ],
});
