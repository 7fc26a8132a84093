export type CardOutcome =
  { success: true; refId: string; response: Record<string, unknown> } | { success: false; response?: unknown };

/** The page that the app built. */
export interface OwnPage {
  baseUrl: string;
  /**
   * Stands in that page alone, and in each of its messages. The address is not enough: a phone names only the site
   * that a message came from, and lets every frame speak.
   */
  pageKey: string;
}

/** What the page posts: the provider's result, an error of no field, or that the form couldn't be drawn. */
interface HostedPageMessage {
  pageKey?: unknown;
  success?: unknown;
  response?: { refId?: unknown } | null;
}

/** Scheme and host. Android tells no more than these of the page that sent a message. */
const originOf = (address: string) => /^[a-z][a-z\d+.-]*:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

const parse = (text: string): HostedPageMessage | null => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};

/** Nothing for a text that is no message of the app's own page. */
export const readPageMessage = (text: string, from: string, page: OwnPage): CardOutcome | undefined => {
  const message = parse(text);
  const isOwnAddress = /^(about|data):/.test(from) || originOf(from) === originOf(page.baseUrl);
  if (!isOwnAddress || message?.pageKey !== page.pageKey) return undefined;
  const { success, response } = message;
  return success === true && typeof response?.refId === 'string' && response.refId
    ? { success, refId: response.refId, response }
    : { success: false, response };
};
