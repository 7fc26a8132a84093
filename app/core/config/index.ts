export { configGet, getStrings, useConfig, useStrings } from './access';
export { CONFIG_FETCH_FULFILLED, ConfigActions, ConfigTypes } from './actions';
export { type AppFeature, AppFeatures } from './appFeatures';
export {
  type ComponentInfo,
  ComponentInfoActions,
  type ComponentInfoItem,
  ComponentInfoSelectors,
  componentNameForProfileDeletionReasons,
} from './componentInfo/slice';
export type { FeatureGate, FeatureGates } from './featureGate/gates';
export { FeatureGateActions, FeatureGateSelectors, useIsFeatureGated } from './featureGate/slice';
export { configTestOverrides } from './overrides';
export { fitsPattern } from './patterns';
export {
  type Drawing,
  type Drawings,
  type HeaderStyle,
  PlatformConstants,
  type PlatformConstantsRecord,
} from './platformConstants';
export { zentoraOrvoConfigDefaults } from './product/frameworkDefaults';
export { ConfigProvider } from './provider';
export { ConfigSelectors } from './selectors';
export { categoryByContentUrl, categoryById, categoryByUrl, indexConfig } from './siteIndex';
export {
  getCurrentSite,
  getPrimarySiteByName,
  getSiteById,
  getSiteByName,
  getSitesKeys,
  getSitesValues,
  SiteSelectors,
} from './siteSelectors';
export { isAllWhiteSpace, toTitleCase } from './titleCase';
export type * from './types';
