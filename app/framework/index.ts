// The clients of the group's backend services, and the framework's own features. Its sign-in has a door in `auth/`.

export type * from '../../services/configuration';
export type {
  ArticleImage,
  ArticleModel,
  ArticleSummary,
  LiveArticleModel,
  PostModel,
  RelatedArticle,
} from '../../services/content';
export type * from '../../services/experts';
export type * from '../../services/markets';
export type {
  NewsletterSubscription,
  PinOutcome,
  ProfileOutcome,
  ProfileRecord,
  Reason,
  RemoteBookmark,
  TrafficLocationModel,
  WeatherLocationModel,
} from '../../services/profile';
export { ProfileError } from '../../services/profile';
export type * from '../../services/specialProjects';
export type * from '../../services/sport';
export type * from '../../services/subscription';
export type * from '../../services/traffic';
export type * from '../../services/weather';
export { ApiError, fixInconsistentServerResponse } from './ApiError';
export { ApiManager } from './ApiManager';
export { default as ArticleApi } from './ArticleApi';
export { AnalyticsActions, SnackbarActions, SnackbarPayloadTypes } from './adapters/actions';
export * from './articleTypes';
export { default as ComponentApi } from './ComponentApi';
export { CapiSelectors } from './capi/selectors';
export { CapiActions } from './capi/slice';
export { CapiTypes } from './capi/types';
export { ApiConfigMap } from './clientConfigs';
export { OrvoConfigSelectors } from './configSelectors';
export { default as ExpertsApi } from './ExpertsApi';
export { EngagementActions, EngagementSelectors } from './engagement/slice';
export { EnvironmentSpecifications } from './environmentSpecifications';
export { Api, Apis, Env, EnvMap, ZqLanguage } from './environments';
export { default as FormulaOneApi } from './FormulaOneApi';
export { useOrvoDispatch, useOrvoSelector } from './hooks';
export { OrvoLogger } from './logger';
export { default as MarketsApi } from './MarketsApi';
export { NavigationActions } from './navigation/actions';
export { default as ProfileApi } from './ProfileApi';
export {
  getAllowedPaymentMethods,
  PaymentMethod,
  paymentMethodToApiPaymentMethod,
  SubscribeApiPaymentMethod,
} from './paymentMethods';
export { default as SpecialProjectsApi } from './SpecialProjectsApi';
export { default as SportApi } from './SportApi';
export {
  DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE,
  default as SubscriptionApi,
  handleCreateSubscriptionResponse,
  PaywallId,
  type SubscribeResult,
  SubscriptionStatus,
} from './SubscriptionApi';
export { default as TrafficApi } from './TrafficApi';
export { TextUtilities } from './textUtilities';
export { default as WeatherApi } from './WeatherApi';
