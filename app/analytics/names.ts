export { AnalyticsDebugEvents } from './names/debugEvents';
export { AnalyticsDefinitions } from './names/definitions';
export { emailErrorMessages } from './names/emailErrors';
export { AnalyticsEvents } from './names/events';
export { AnalyticsFeatured } from './names/features';
export { AnalyticsParams } from './names/params';
export { AnalyticsScreens } from './names/screens';
export { FirebaseScreenNames, siteNamePlaceholder } from './names/titles';
