import { type ComponentType, createElement, type ReactElement } from 'react';

export interface URLViewEntry {
  viewType: string;
  props?: Record<string, unknown>;
}

type Resolver = (address: URL) => Promise<URLViewEntry | undefined> | URLViewEntry | undefined;
type Factory = (viewType: string, props: Record<string, unknown>) => ReactElement | null;
// biome-ignore lint/suspicious/noExplicitAny: each view reads properties of its own.
type View = ComponentType<any>;

/** Knows which native view shows a web address. */
class URLViewManagerApi {
  readonly viewFactories: Record<string, Factory | undefined> = {};
  readonly urlMap = new Map<string, URLViewEntry>();
  private readonly resolvers: Resolver[] = [];

  /** The key is a host and path, with or without query, or a path with query. */
  registerEntry(key: string, entry: URLViewEntry) {
    this.urlMap.set(key.toLowerCase(), entry);
  }

  registerEntryResolver(resolver: Resolver) {
    this.resolvers.push(resolver);
  }

  /** The view is loaded when it is first drawn. */
  registerSimpleView(viewType: string, load: () => View) {
    let view: View | undefined;
    this.viewFactories[viewType] = (_, { key, ...props }) => {
      view ??= load();
      return createElement(view, { ...props, key: String(key) });
    };
  }

  async resolveEntry(given: string): Promise<URLViewEntry> {
    const key = given.toLowerCase();
    const registered = this.urlMap.get(key);
    if (registered) return registered;
    const url = key.includes('://') ? key : `https://${key}`;
    let address: URL;
    try {
      address = new URL(url);
    } catch (error) {
      console.log('parse url failed: ', given);
      return { viewType: 'error', props: { error } };
    }
    const { host, pathname, search } = address;
    for (const candidate of [host + pathname + search, host + pathname, pathname + search]) {
      const entry = this.urlMap.get(candidate);
      if (entry) return entry;
    }
    for (const resolve of this.resolvers) {
      const entry = await resolve(address);
      if (entry) return entry;
    }
    return { viewType: 'webview', props: { url } };
  }
}

export const URLViewManager = new URLViewManagerApi();
