/*
 * Builds a partial configuration document from the deployment's addresses and from fixed values.
 * The service addresses are regrouped by environment on the way in. All of it is computed once,
 * when the module loads, so the deployment must be complete by then.
 */
import { deployment, type EndpointAddresses } from '../../../../deployments';
import type { ConfigDocument } from '../types';

const { services } = deployment.addresses;

/**
 * Renames live to prod and keeps the other three: { live: 'a', qa: 'b' } gives { prod: 'a', qa:
 * 'b' }. Any further key is dropped, which is why the profile entry below adds dev2 itself and
 * falls back to dev where there is none.
 */
const environments = ({ live, staging, qa, dev }: EndpointAddresses) => ({ prod: live, staging, qa, dev });

/** What the framework's features read. Where the product sets the same key, these values win. */
export const zentoraOrvoConfigDefaults = {
  allowedPaymentMethods: { apple: [], google: [], huawei: ['CreditCard', 'DebitOrder'] },
  capiDomains: {
    cms: environments(services.content),
    config: environments(services.configuration),
    markets: environments(services.markets),
    sport: environments(services.sport),
    profile: { ...environments(services.profile), dev2: services.profile.dev2 ?? services.profile.dev },
    subscription: environments(services.subscriptions),
    traffic: environments(services.traffic),
    weather: environments(services.weather),
  },
  customerSupport: { callCenterNumber: deployment.callCenterNumber },
  journeySwitches: { isAuthOn: false },
  paywall: { id: 2 },
  subscriptionCTAs: {
    featureList: [
      'Get exclusive newsletters',
      'Save weather locations',
      'See your traffic alerts',
      'Bookmark articles for later',
    ],
    registerButtonText: 'Sign up for FREE',
  },
  version: '37',
  environmentOverrides: { shouldAllowInAppMessages: !__TEST__ },
  authentication: { otpLength: 4 },
  platformConstants: { appName: 'Zentora' },
  deviceInfo: { defaultAdId: '00000000-0000-0000-0000-000000000000' },
} satisfies Partial<ConfigDocument>;
