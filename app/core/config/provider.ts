/*
 * Puts the remote configuration service behind one object and turns its values into plain data.
 * Loading the module creates the provider, which sets the fetch interval at once. Single values
 * are parsed on reading, while getAll hands on the service's own values, which the exported
 * getValue can turn.
 */
import { redactError } from '../../../platform/redact';
import { remoteConfig } from '../../../platform/remoteConfig';

type Document = Record<string, unknown>;

export class BaseConfigProvider {
  defaultsSource: Document = {};
  cachedSource: Document = {};

  setConfigDefaultsSource(source: object) {
    this.defaultsSource = source as Document;
  }

  setConfigCachedSource(source: object) {
    this.cachedSource = source as Document;
  }
}

const THREE_HOURS = 10_800_000;

/** Testers and engineers see a change at the next load. */
export const minimumFetchInterval = () => (__APP__.env === 'beta' || __DEV__ ? 0 : THREE_HOURS);

export class NativeFirebaseConfigProvider extends BaseConfigProvider {
  /**
   * Must stay above the fields that read it, since class fields are set in written order, before
   * the rest of the constructor runs.
   */
  private readonly service = remoteConfig();

  constructor() {
    super();
    // A constructor cannot wait, so the rejection is handled here and the provider stays usable.
    this.setConfigSettings({ minimumFetchIntervalMillis: minimumFetchInterval() }).catch((error) =>
      console.warn('The remote configuration kept its own fetch interval', redactError(error)),
    );
  }

  /**
   * These run with the provider as their "this", so the service's functions must not depend on
   * their own.
   */
  setConfigSettings = this.service.setConfigSettings;
  setDefaults = this.service.setDefaults;
  fetch = this.service.fetch;
  activate = this.service.activate;
  fetchAndActivate = this.service.fetchAndActivate;
  getAll = this.service.getAll;
  getValue = (key: string) => getValue(this.service.getValue(key));
  /**
   * A function, so that each call reads the present value and not the one at construction.
   */
  fetchTimeMillis = () => this.service.fetchTimeMillis;
  lastFetchStatus = () => this.service.lastFetchStatus;
}

/** Records, lists and quoted texts arrive as JSON. Everything else stays the text it is, numbers and booleans too. */
export const getValue = (value: unknown): unknown => {
  const text = isProviderValue(value) ? value.asString() : value;
  // The first character decides: 37 stays the text '37', while [37] becomes a list. A text that
  // starts like JSON but is not makes this throw.
  return typeof text === 'string' && /^["[{]/.test(text) ? JSON.parse(text) : text;
};

const isProviderValue = (value: unknown): value is { asString: () => string } =>
  typeof value === 'object' && value !== null && 'asString' in value;

/** The process's one provider. */
export const ConfigProvider = new NativeFirebaseConfigProvider();
