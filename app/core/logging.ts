import { fileLog } from '../../platform/fileLog';
import { redactedText } from '../../platform/redact';
import { AppFeatures } from './config/appFeatures';

/** The areas whose ordinary lines go to the daily log file. Switch one on while you look for something there. */
const tags: Record<string, boolean> = {
  ABCReporting: false,
  ADS: false,
  AppsFlyer: false,
  ArticleStream: false,
  'article-actions.epic': false,
  auth: false,
  crashlyticsSetup: false,
  'deep-linking': false,
  Firebase: false,
  FlatListViewPager: false,
  HtmlDebug: false,
  LiveArticle: false,
  LiveItemsSport: false,
  LocationService: false,
  MyLocations: false,
  Narratiive: false,
  NativeHtml: false,
  PaymentScreen: false,
  Plugin: false,
  'ps-bookmark-array': false,
  'ps-bookmark': false,
  'ps-download': false,
  'push-notifications': false,
  SectionItemLink: false,
  'site.selectors': false,
  ZQUtils: false,
  WebRequestInterceptor: false,
  Lotame: false,
};

const toText = (value: unknown) => redactedText(value ?? false, 4);

/** Writes the values to the log file when their first one, the tag, is switched on. */
export const log = (...values: unknown[]) => {
  const tag = String(values[0] ?? '');
  if (!AppFeatures.FILE_LOGGER_ENABLED || !Object.hasOwn(tags, tag) || !tags[tag]) return;
  fileLog.write('WARN', values.map(toText).join('\n    '));
};

export const warn = log;

export const createLogger = (tag: string) => ({
  log: (...values: unknown[]) => log(tag, ...values),
  warn: (...values: unknown[]) => warn(tag, ...values),
  error: (...values: unknown[]) => console.error(tag, ...values),
});

export default log;
