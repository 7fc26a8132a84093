/*
 * Gathers the components that the local configuration service hands out and keys them by id. The
 * paywall and the auctions are constants, built once at load and shared by later calls, while the
 * app configuration is built anew in each call of componentsFor because its countdown counts from
 * the present moment. The keys are computed, so if two ids were equal the later entry would
 * replace the earlier.
 */
import type { Deployment } from '../../deployments/types';
import type { ComponentItem } from '../configuration';
import { newsletterComponent } from './newsletterList';

const paywall: ComponentItem = {
  name: 'Paywall',
  items: [
    {
      name: 'ArticleFooter',
      items: [
        {
          name: 'CTA',
          text: 'Journalism that stays with the story',
          description: 'Subscribers read every article, hear it read aloud and keep our reporters on the road.',
          property1: 'Subscribe',
        },
        {
          name: 'Subscriber',
          text: 'Thank you for reading',
          description: 'Your subscription paid for this story. There is more of it on the front page.',
          property1: 'Top stories',
        },
      ],
    },
    {
      name: 'LockedStates',
      items: [
        {
          name: 'Article',
          text: 'There’s more to this story',
          description: 'Subscribe to read it to the end, with everything else we publish. Cancel any time.',
          property1: 'Subscribe',
        },
        {
          name: 'ArticleSuspended',
          text: 'Your subscription is paused',
          description: 'We could not take your last payment. We will gladly help you to read on.',
          property1: 'Sort out my payment',
        },
      ],
    },
  ],
};

const deletionReasons = [
  'I get too many notifications',
  'I have more than one profile',
  'I am worried about my privacy',
  'I no longer read the news here',
];

/**
 * The calendar date is the UTC one, joined to a fixed hour: daysFromNow(38), called at noon UTC on
 * 1 March, gives 8 April at 07:00, two hours ahead of UTC.
 */
export const daysFromNow = (days: number) => {
  const date = new Date(Date.now() + days * 24 * 3600_000);
  return `${date.toISOString().slice(0, 10)}T07:00:00+02:00`;
};

/**
 * The plain reasons become items with a text alone. The last one stands apart because it also
 * carries property2.
 */
const appConfiguration = (): ComponentItem => ({
  name: 'AppConfiguration',
  items: [
    {
      name: 'ProfileDeletionReasons',
      items: [...deletionReasons.map((text) => ({ text })), { text: 'Another reason', property2: 'true' }],
    },
    {
      name: 'CountdownTimer',
      text: 'Council elections',
      property1: daysFromNow(38),
      property2: 'Find your voting station',
      url: '/elections/map/',
    },
    { name: 'ElectionMetroResults', property1: 'LGE', property2: '2021' },
  ],
});

const animals = [
  ['Weaners, 200 to 240 kg', 'R38,60'],
  ['Cows, fat', 'R31,20'],
  ['Bulls, fat', 'R30,45'],
  ['Lambs, A2', 'R52,80'],
  ['Ewes, C2', 'R39,10'],
];
/**
 * The index shortens the price list so that the places differ: Doornspruit (0) shows all five
 * rows, Steenkop (1) drops the first and starts at "Cows, fat".
 */
const auctions: ComponentItem = {
  name: 'Auctions',
  items: [
    ['Doornspruit', 'Tuesday'],
    ['Steenkop', 'Thursday'],
  ].map(([place = '', day = ''], index) => ({
    name: place,
    text: place,
    property1: 'Livestock',
    property2: `Last ${day}`,
    description: 'Average prices per kilogram, without VAT.',
    items: animals.slice(index).map(([text, description]) => ({ text, description })),
  })),
};

/** A remote configuration may name this id as `auctionComponentId`; the product's own names none. */
export const AUCTIONS_ID = '5b0e1c3a-52d4-4f5e-9d0b-6f5a3e1c7a04';

/** Content-system components under the ids that the deployment's settings name. */
export const componentsFor = ({
  addresses,
  components: { appConfig, paywall: paywallId, newsletters },
}: Deployment) => ({
  [appConfig]: appConfiguration(),
  [paywallId]: paywall,
  [newsletters]: newsletterComponent(addresses.site),
  [AUCTIONS_ID]: auctions,
});
