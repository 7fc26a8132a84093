import { device } from '../../../platform/device';

/**
 * Switches that a build fixes and the remote configuration does not carry. Read one each time you need it:
 * start-up sets the accessible mode, and the debug tools can set any of them.
 */
export const AppFeatures = {
  FORCE_ARTICLE_WEBVIEWS: false,
  ALLOW_ALL_PAYMENTS: false,
  OOVVOO_DEBUG: false,
  CORAL_STAGING: false,
  ENABLE_SWITCH_PAYMENT: false,
  ACCESSIBLE_MODE_ON: false,
  PROFILE_ALERTS: device.os === 'ios' || __APP__.googlePlayServices,
  TRACK_ARTICLES_VISIBLE_IN_STREAM: false,
  TRACK_ARTICLE_LINKS_VISIBLE: false,
  ARTICLE_LINKS_REPORT_VISIBILITY: false,
  ADVERTS_LOAD_ONLY_WHEN_IN_VIEW: false,
  ADVERTS_PRELOAD_NEXT_STREAM: false,
  URLVIEW_DEBUG: __APP__.env !== 'live',
  FILE_LOGGER_ENABLED: true,
  LOTAME_DEBUG: false,
};

export type AppFeature = keyof typeof AppFeatures;
