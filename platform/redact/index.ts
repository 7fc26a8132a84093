/** What may be known of an error outside the code that met it. */
export interface RedactedError {
  name?: string;
  message?: string;
  status?: number;
  method?: string;
  path?: string;
  stack?: string;
}

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** Texts quote addresses, whose queries may hold a token. Line numbers after an address stay. */
const withoutQueries = (text: string) =>
  text.replace(/(\b[a-z][a-z\d+.-]*:\/\/[^\s?#()]*)[?#][^\s()]*?(?=(?::\d+)*(?:[\s()]|$))/gi, '$1');

const textOf = (value: unknown) => (typeof value === 'string' && value ? withoutQueries(value) : undefined);

const pathOf = (address: string | undefined) =>
  address?.replace(/[?#].*$/s, '').replace(/^[a-z][a-z\d+.-]*:\/\/[^/]*/i, '') || undefined;

/**
 * Keeps of an error its name, message, status, method, path without query and stack, and nothing else: requests and
 * answers carry tokens, passwords and bank details. Everything that logs, mails, stores or reports errors goes
 * through here.
 */
export const redactError = (error: unknown): RedactedError => {
  if (!isRecord(error)) return { message: withoutQueries(String(error)) };
  const request = isRecord(error.config) ? error.config : {};
  const answer = isRecord(error.response) ? error.response : {};
  const status = error.status ?? answer.status;
  const kept: RedactedError = {
    name: textOf(error.name),
    message: textOf(error.message),
    status: typeof status === 'number' ? status : undefined,
    method: textOf(error.method) ?? textOf(request.method),
    path: pathOf(textOf(error.path) ?? textOf(request.url)),
    stack: textOf(error.stack),
  };
  return Object.fromEntries(Object.entries(kept).filter(([, value]) => value !== undefined));
};

const SECRETS = /token|password|pin$|otp|oobcode|qduat|authorization/i;

// An address may stand encoded in the query of another.
const SECRET_PARAMETERS =
  /((?:[?&#]|%3F|%26|%23)[\w.-]*(?:token|password|otp|oobcode|qduat|authorization|e-?mail)[\w.-]*(?:=|%3D))(?:(?!%26|%23)[^&#\s])*/gi;

/** An address that opens no account and names no reader. The rest of its query stays. */
export const withoutSecretParameters = (address: string) => address.replace(SECRET_PARAMETERS, '$1');

/** Any value as a log can hold it: errors cut down, secrets and queries left out. */
export const redactedText = (value: unknown, indent?: number): string => {
  if (!isRecord(value)) return withoutQueries(String(value));
  const redact = function (this: Fields, name: string, inner: unknown) {
    if (SECRETS.test(name)) return undefined;
    // An error's own JSON, which `inner` would be, can hold its whole request.
    if (this[name] instanceof Error) return redactError(this[name]);
    return typeof inner === 'string' ? withoutQueries(inner) : inner;
  };
  try {
    return JSON.stringify(value, redact, indent);
  } catch {
    return '[a value that refers to itself]';
  }
};
