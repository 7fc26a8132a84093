import { redactError } from '../../../platform/redact';
import { checkDocument } from './checkDocument';
import { configTestOverrides } from './overrides';
import { ConfigProvider, getValue } from './provider';
import type { ConfigDocument } from './types';

const SLOW_SERVER = 5_000;

/** The service takes texts, numbers and booleans; records and lists become their JSON. */
const makeSafeDefaults = (source: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(source).map(([key, value]) => [key, typeof value === 'object' ? JSON.stringify(value) : value]),
  ) as Record<string, string | number | boolean>;

export const parseConfig = (values: Record<string, unknown>): ConfigDocument =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, getValue(value)])) as unknown as ConfigDocument;

// After a load that failed the server is asked again, whatever the age of its last answer.
let hasFailed = false;

/** Whatever fails costs this load its remote values: the built-in configuration takes their place. */
const load = async (refresh?: () => Promise<unknown>): Promise<ConfigDocument> => {
  const defaults = ConfigProvider.defaultsSource;
  try {
    await ConfigProvider.setDefaults(makeSafeDefaults(defaults));
    await refresh?.();
    await ConfigProvider.activate();
    const document = parseConfig(ConfigProvider.getAll());
    checkDocument(document, defaults);
    hasFailed = false;
    return document;
  } catch (error) {
    hasFailed = true;
    console.warn('The built-in configuration is used:', redactError(error));
    return defaults as unknown as ConfigDocument;
  }
};

export const loadConfigWithoutFetch = () => load();

/** With `force` it asks the server, however new the values at hand are. */
export const loadConfigWithFetch = (force = false) =>
  load(() => ConfigProvider.fetch(force || hasFailed ? 0 : undefined));

export const loadConfig = (force = false) =>
  configTestOverrides().enableConfigFetch ? loadConfigWithFetch(force) : loadConfigWithoutFetch();

/** What to use when the server takes too long. */
export const timeDelayedLoadConfigWithoutFetch = async () => {
  await new Promise((resolve) => setTimeout(resolve, SLOW_SERVER));
  return loadConfigWithoutFetch();
};
