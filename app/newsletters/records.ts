/*
 * Turns the content system's loosely typed tree into sections and newsletters with fixed field
 * types, so that the screens needn't check them again. Both levels are mapped in their given
 * order, and a newsletter with an unusable id is kept.
 */
import { asText, childItems, isRecord, trimmedText } from '../core';
import { FOR_SUBSCRIBER } from './actionTypes';
import type { NewsletterSectionInfo } from './types';

const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/**
 * Reads the leading digits: '42abc' gives 42, while 'abc' gives -1, the id that the reducer
 * ignores when it loads subscriptions.
 */
const listIdOf = (value: unknown) => {
  const id = Number.parseInt(trimmedText(value), 10);
  return Number.isNaN(id) ? -1 : id;
};

/** The content system's component: its items are sections, and theirs are newsletters. */
export const processNewsletterComponent = (component: unknown): NewsletterSectionInfo[] =>
  childItems(component).map((section) => ({
    title: capitalizeFirstLetter(trimmedText(section.name)),
    isSubscriberOnly: asText(section.property1).toUpperCase() === FOR_SUBSCRIBER,
    brandImage: asText(section.cdnUrl),
    showBrandImage: asText(section.property2).toLowerCase() === 'true',
    newsletters: childItems(section).map((item) => ({
      listId: listIdOf(item.property2),
      name: trimmedText(item.name),
      blurb: trimmedText(item.description),
      frequency: trimmedText(item.property1),
      group: trimmedText(item.url),
      extendedProperties: isRecord(item.extendedProperties) ? item.extendedProperties : {},
    })),
  }));
