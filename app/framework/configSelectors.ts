import type { RootState } from '../core';
import type { ConfigDocument } from '../core/config';
import { EnvironmentSpecifications } from './environmentSpecifications';

/** The list of the store that this phone buys from. */
export function allowedPaymentMethods({ allowedPaymentMethods: lists }: Partial<ConfigDocument>) {
  if (EnvironmentSpecifications.isApple()) return lists?.apple;
  return EnvironmentSpecifications.isGoogle() ? lists?.google : lists?.huawei;
}

type Read<Value> = (config: Partial<ConfigDocument>) => Value;
const select =
  <Value>(read: Read<Value>) =>
  (state: RootState): Value =>
    read(state.config);

/** The framework's keys of the remote configuration, with the defaults that it relies on. */
export const OrvoConfigSelectors = {
  config: (state: RootState) => state.config,
  customerSupport: select((config) => config.customerSupport),
  callCenterNumber: select((config) => config.customerSupport?.callCenterNumber ?? ''),
  capiDomains: select((config) => config.capiDomains),
  journeySwitches: select((config) => config.journeySwitches),
  isAuthOn: select((config) => config.journeySwitches?.isAuthOn ?? false),
  allowedPaymentMethods: select(allowedPaymentMethods),
  paywall: select((config) => config.paywall),
  paywallId: select((config) => config.paywall?.id),
  subscriptionCTAs: select((config) => config.subscriptionCTAs),
  version: select((config) => config.version),
  shouldAllowInAppMessages: select((config) => config.environmentOverrides?.shouldAllowInAppMessages),
  otpLength: select((config) => config.authentication?.otpLength ?? 4),
  appName: select((config) => config.platformConstants?.appName ?? ''),
  defaultAdId: select((config) => config.deviceInfo?.defaultAdId ?? ''),
};

/** For a request's record. A configuration without a paywall sends no id, and the service has the say. */
export const configuredPaywall = (state: RootState) => ({ paywallId: OrvoConfigSelectors.paywallId(state) as number });
