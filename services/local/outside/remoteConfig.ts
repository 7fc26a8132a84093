import { join } from 'node:path';
import Type from 'typebox';
import { productGates } from '../../../app/core/config/featureGate/gates';
import { discoverLayoutOf, feature, section } from '../../../app/streams/discover/layout';
import type { Deployment } from '../../../deployments';
import { localDeployment } from '../../../deployments/local';
import { shared } from '../shared';
import type { Twin, World } from '../twin';
import { specialContent } from './specialContent';

type Values = Record<string, unknown>;

/** The app's own layout, and sections behind its features. */
const discover = (deployment: Deployment) =>
  discoverLayoutOf(deployment).flatMap((shipped) => {
    if (shipped.id !== 'Features') return [shipped];
    return [
      shipped,
      section('Experts', 'Ask the Experts', []),
      section('FarmPrices', 'Farm Prices', [
        feature('afgri', 'Grain futures'),
        feature('amt', 'Meat prices'),
        feature('veilingspryse', 'Auction prices'),
      ]),
    ];
  });

/** Overrides of the app's built-in configuration. A key that stands here replaces the app's whole. */
const startValues = (deployment: Deployment): Values => ({
  ...specialContent(deployment),
  discover: discover(deployment),
  // Matches have their score, commentary and scorecard.
  // A locked article shows how it begins.
  // An expert's answers can be filtered.
  featureGates: { ...productGates, sportLiveArticles: true, hasArticlePreview: true, hasExpertQuestionFiltering: true },
  infoModals: [
    {
      modalId: 'yearly-renewal-letter',
      activeRules: ['isAnnualTerm'],
      headerText: 'We write before your year renews',
      bodyText: 'From now on you get a mail 30 days before your yearly plan renews, with the amount and the date.',
      buttonText: 'Got it',
      extraInfo: 'Read more about yearly plans',
      extraInfoUrl: 'site:/yearly-plans',
    },
  ],
});

const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records are merged one level deep: {"featureGates": {"sportLiveArticles": true}} switches that gate alone. */
const merged = (values: Values, change: Values): Values => ({
  ...values,
  ...Object.fromEntries(
    Object.entries(change).map(([key, value]) => {
      const before = values[key];
      return [key, isRecord(value) && isRecord(before) ? { ...before, ...value } : value];
    }),
  ),
});

const documentOf = shared((): { values?: Values } => ({}));

/** The start values are made on first use: only then are all addresses known. */
const keptOf = (world: World) => {
  const document = documentOf(world);
  return () => {
    document().values ??= startValues(localDeployment(world.addresses));
    return document() as { values: Values };
  };
};

const Document = Type.Record(Type.String({ minLength: 1 }), Type.Unknown());

/**
 * The remote configuration: GET as the app reads it, every value a text, number or boolean. PUT a new document, or
 * PATCH the keys that change. For a delay or a failure give the service "remoteConfig" a fault at the control address.
 */
export const remoteConfig: Twin = {
  name: 'remoteConfig',
  at: ['remoteConfig/remote-config'],
  sections: [join(__dirname, 'configuration.section.js')],
  routes(app, world) {
    const kept = keptOf(world);
    // A text that begins with "site:/" is an address of the product's site, wherever that listens.
    const asText = (value: unknown) => JSON.stringify(value).replaceAll('"site:/', `"${world.addresses.site}/`);
    const asTexts = () =>
      Object.fromEntries(
        Object.entries(kept().values).map(([key, value]) => [key, typeof value === 'object' ? asText(value) : value]),
      );
    app.get('/remote-config', asTexts);
    app.put('/remote-config', { schema: { body: Document } }, ({ body }) => {
      kept().values = body as Values;
      return asTexts();
    });
    app.patch('/remote-config', { schema: { body: Document } }, ({ body }) => {
      kept().values = merged(kept().values, body as Values);
      return asTexts();
    });
  },
  // The document as people write it, out of the reach of faults.
  control(app, world) {
    const kept = keptOf(world);
    app.get('/configuration', () => kept().values);
    app.put('/configuration', { schema: { body: Document } }, ({ body }) => {
      kept().values = body as Values;
      return body;
    });
  },
};
