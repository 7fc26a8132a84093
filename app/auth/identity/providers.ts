/*
 * Tells which sign-in providers can be used, from the configuration's switches and the providers
 * that KorvaneAuth holds.
 */
import { ConfigSelectors } from '../../core/config';
import type { RootState } from '../../core/types';
import { AuthProviderType } from '../reader/claims';
import { KorvaneAuth } from './KorvaneAuth';

const switches = {
  [AuthProviderType.Google]: 'disableGoogleAuth',
  [AuthProviderType.Apple]: 'disableAppleAuth',
  [AuthProviderType.Facebook]: 'disableFacebookAuth',
  [AuthProviderType.Email]: 'disableEmailAuth',
} as const;

const isRegistered = (name: AuthProviderType) => KorvaneAuth.providers.some((provider) => provider.name === name);

/**
 * Returns a function of the state, so it can serve as a selector. A switch that is absent or false
 * leaves the provider on, provided it is registered.
 */
export const isProviderEnabled = (provider: AuthProviderType) => (state: RootState) =>
  !ConfigSelectors.getConfig(state).socialAuth[switches[provider]] && isRegistered(provider);

/** Goes by what the app can do, not by what the configuration hides. */
export const someSocialAuthProvidersAreEnabled = () =>
  [AuthProviderType.Google, AuthProviderType.Facebook, AuthProviderType.Apple].some(isRegistered);
