// One line describes an operation of a service. The app's client classes, the twins on this machine and the
// compiler all read it:
//   get('/v2/articles/category/{breadcrumb}?{site?}&{pageNumber:number?}').gives<ArticleSummary[]>()
// The address names the arguments in the caller's order: text unless marked `number`, `flag` or `list`, `?` for
// optional. A body follows them.

interface Kinds {
  text: string;
  number: number;
  flag: boolean;
  list: string[];
}
export type Kind = keyof Kinds;
type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

type ValueOf<Name extends string> = Name extends `${string}:${infer K}` ? (K extends Kind ? Kinds[K] : never) : string;
type ArgOf<Name extends string> = Name extends `${infer Needed}?` ? [ValueOf<Needed>?] : [ValueOf<Name>];
type ArgsOf<Address extends string> = Address extends `${string}{${infer Name}}${infer Rest}`
  ? [...ArgOf<Name>, ...ArgsOf<Rest>]
  : [];

/** Plain data; `types` exists for the compiler alone. */
// biome-ignore lint/suspicious/noExplicitAny: any operation at all
export interface Operation<Args extends unknown[] = any, Answer = any> {
  method: Method;
  address: string;
  /** It changes nothing at the service, so the app may give it up. As a rule a GET does, and no other. */
  onlyReads: boolean;
  hasBody?: boolean;
  order?: string[];
  types?: (...args: Args) => Answer;
}

interface Described<Args extends unknown[], Answer> extends Operation<Args, Answer> {
  /** For a caller's order other than the address's: `.inOrder<[year: number, type: string]>('year', 'type')`. */
  inOrder<Ordered extends unknown[]>(...names: string[]): Described<Ordered, Answer>;
  /** For one whose method misleads: a POST that searches, a GET that changes an account. */
  which(does: 'reads' | 'changes'): Described<Args, Answer>;
  takes<Body>(): Described<[...Args, body: Body], Answer>;
  gives<Given>(): Described<Args, Given>;
}

function describe<Args extends unknown[], Answer>(operation: Operation): Described<Args, Answer> {
  return {
    ...operation,
    inOrder: (...order) => describe({ ...operation, order }),
    which: (does) => describe({ ...operation, onlyReads: does === 'reads' }),
    takes: () => describe({ ...operation, hasBody: true }),
    gives: () => describe(operation),
  };
}

const begin =
  (method: Method) =>
  <Address extends string>(address: Address) =>
    describe<ArgsOf<Address>, void>({ method, address, onlyReads: method === 'GET' });

export const get = begin('GET');
export const post = begin('POST');
export const put = begin('PUT');
export const del = begin('DELETE');

export interface Place {
  name: string;
  kind: Kind;
  optional: boolean;
}

/** The arguments of an operation, in the caller's order. */
export function placesOf({ address, order }: Operation): Place[] {
  const places = [...address.matchAll(/\{(\w+)(?::(\w+))?(\?)?\}/g)].map(([, name = '', kind = 'text', optional]) => ({
    name,
    kind: kind as Kind,
    optional: Boolean(optional),
  }));
  return order ? order.flatMap((name) => places.filter((place) => place.name === name)) : places;
}

/** The path without its query, each place in it filled in. */
export const pathOf = ({ address }: Operation, fill: (name: string) => string) =>
  address.replace(/\?\{.*/, '').replace(/\{(\w+).*?\}/g, (_, name) => fill(name));
