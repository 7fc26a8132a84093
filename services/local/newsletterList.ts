/*
 * Keeps the newsletters in one table of sections and derives two views from it. The flat view is
 * built once when the module loads and answers lookups by id and mailing group. The other is the
 * nested component tree, built anew for each site address that is passed in. An entry added to a
 * section therefore appears in both. The matric results list is added to the flat view alone, so
 * it can be looked up without being shown to readers.
 */
import type { ComponentItem } from '../configuration';

interface Newsletter {
  id: number;
  name: string;
  blurb: string;
  frequency: string;
  /** The mailing group that the subscribe request names. */
  group: string;
  /**
   * Becomes the Subscriber value 'yes' or 'no' of this one entry. The flag of the section is
   * separate and sets the section's property1, so a paid newsletter in a paid section carries
   * both.
   */
  forSubscribers?: boolean;
}

/**
 * A picture is a path with a leading slash, because the site address is put before it by plain
 * concatenation. A section without one gets property2 'false' and an undefined cdnUrl.
 */
const sections: { title: string; forSubscribers?: boolean; picture?: string; newsletters: Newsletter[] }[] = [
  {
    title: 'News',
    newsletters: [
      {
        id: 101,
        name: 'The Morning Edition',
        blurb: 'What happened overnight and what today will bring, read in the time a kettle takes.',
        frequency: 'Weekdays',
        group: 'halvex',
      },
      {
        id: 102,
        name: 'Breaking News',
        blurb: 'One short mail when something cannot wait.',
        frequency: 'As it happens',
        group: 'halvex',
      },
      {
        id: 6353,
        name: 'The Voter’s Companion',
        blurb: 'Plain answers about the council elections: who stands, what they promise, where you vote.',
        frequency: 'Weekly until the vote',
        group: 'halvex',
      },
    ],
  },
  {
    title: 'Living',
    picture: '/logos/brisel.png',
    newsletters: [
      {
        id: 103,
        name: 'Climate Future',
        blurb: 'People who are already living with a changing climate, and what they found out.',
        frequency: 'Wednesdays',
        group: 'halvex',
      },
      {
        id: 105,
        name: 'The Weekend Table',
        blurb: 'Three recipes for Saturday, one of them for the fire.',
        frequency: 'Fridays',
        group: 'halvex',
      },
    ],
  },
  {
    title: 'For subscribers',
    forSubscribers: true,
    newsletters: [
      {
        id: 104,
        name: 'Behind the Investigation',
        blurb: 'Our investigators on how a story was found, checked and nearly lost.',
        frequency: 'Every second Thursday',
        group: 'halvex',
        forSubscribers: true,
      },
      {
        id: 106,
        name: 'The Long Read',
        blurb: 'The best of the week for an unhurried hour.',
        frequency: 'Sundays',
        group: 'halvex',
        forSubscribers: true,
      },
    ],
  },
];

const newsletters = sections.flatMap((section) => section.newsletters);
/** Takes the sign-ups for matric results; no reader sees it in the list. */
const MATRIC_RESULTS = 5375;
const lists = [
  ...newsletters.map(({ id, name, group }) => ({ id, name, group })),
  { id: MATRIC_RESULTS, name: 'Matric results', group: 'halvex' },
];

/**
 * Both must match: 5375 with 'halvex' finds the matric results, and the same id with another group
 * gives undefined.
 */
export const findList = (id: number, group: string) => lists.find((list) => list.id === id && list.group === group);
/**
 * For 'halvex' this gives eight lists, the seven newsletters and the matric results; an unknown
 * group gives an empty array.
 */
export const listsOf = (group: string) => lists.filter((list) => list.group === group);

export const bands = [{ name: 'halvexband', groups: ['halvex'] }];

/** The list as the content system holds it. */
export const newsletterComponent = (site: string): ComponentItem => ({
  name: 'Newsletters',
  items: sections.map(({ title, forSubscribers, picture, newsletters: inSection }) => ({
    name: title,
    property1: forSubscribers ? 'FORSUBSCRIBER' : '',
    property2: String(Boolean(picture)),
    cdnUrl: picture && site + picture,
    items: inSection.map(({ id, name, blurb, frequency, group, forSubscribers: paid }) => ({
      name,
      description: blurb,
      property1: frequency,
      property2: String(id),
      url: group,
      extendedProperties: { Header: 'Newsletter', Button: 'Sign up', Subscriber: paid ? 'yes' : 'no' },
    })),
  })),
});
