// The services' answers become our own records here.
import { asText, childItems, recordsOfList, trimmedText } from '../core';
import type { AfgriIndicator, AmtIndicator, AuctionMarket, MarketIndicator } from './types';

/** A number, also when it comes as text. Anything else is absent. */
const numberOf = (value: unknown) => {
  // An empty text has to become NaN first, because Number('') is 0 and a missing price would pass
  // for a price of 0. So "200" gives 200, "closed" gives undefined, and a real 0 stays 0.
  const number = Number(trimmedText(value) || Number.NaN);
  return Number.isFinite(number) ? number : undefined;
};

/**
 * Movement is the one number here that must be present, since its sign picks the triangle or the
 * dash; an unreadable one becomes 0, the dash.
 */
export const toMarketIndicators = (answer: unknown): MarketIndicator[] =>
  recordsOfList(answer).map((record) => ({
    description: asText(record.description),
    price: asText(record.price),
    movement: numberOf(record.movement) ?? 0,
    movementDescription: asText(record.movementDescription),
  }));

export const toAfgriIndicators = (answer: unknown): AfgriIndicator[] =>
  recordsOfList(answer).map((record) => ({
    contract: asText(record.contract),
    description: asText(record.description),
    openingPrice: numberOf(record.openingPrice),
    lastTradedPrice: numberOf(record.lastTradedPrice),
    highVolume: numberOf(record.highVolume),
  }));

export const toAmtIndicators = (answer: unknown): AmtIndicator[] =>
  recordsOfList(answer).map((record) => ({
    name: asText(record.name),
    previousPrice: numberOf(record.previousPrice),
    currentPrice: numberOf(record.currentPrice),
    previousDate: asText(record.previousDate),
    currentDate: asText(record.currentDate),
  }));

/**
 * Goes two levels down: the component's children are the tabs, and a tab's children are its rows.
 * The same field differs by level, as description is the footer of a tab but the price in a row.
 */
export const processAuctionComponent = (component: unknown): AuctionMarket[] =>
  childItems(component).map((tab) => ({
    name: trimmedText(tab.name),
    tabDisplayName: trimmedText(tab.text),
    displayName: trimmedText(tab.property1),
    displayWeek: trimmedText(tab.property2),
    footerDescription: trimmedText(tab.description),
    auctions: childItems(tab).map((row) => ({ name: trimmedText(row.text), price: trimmedText(row.description) })),
  }));
