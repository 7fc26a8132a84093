/*
 * Draws the help section on paying: test cards fetched from the control address, sample bank
 * accounts, and links that open promotions in the app. The cards come from the list that also
 * decides their outcome, so number and description agree.
 */
import { ask, element, openInApp, table } from '/kit.js';

export const title = 'Paying';

/**
 * A promotion's code is appended to this; left bare, it opens the screen that asks for one.
 */
const offer = 'zentora://open/subscription/promotion/';

export async function draw(page) {
  page.append(
    element('h2', {}, 'Cards'),
    element('p', {}, 'With a first name and a surname, a month to come and any three digits as the CVV.'),
    table((await ask('/cards')).map(({ number, says }) => [number, says])),
    element('h2', {}, 'Bank accounts'),
    table([
      ['62001234567', 'Pays, as does any number of eight digits or more at one of the listed banks.'],
      ['00000000', 'The bank refuses it, as it does a shorter number or a branch code of your own.'],
    ]),
    element('h2', {}, 'Promotions'),
    table([
      ['summer49', 'For every reader without a subscription.', openInApp(`${offer}summer49`)],
      ['welcome29', 'Refuses the former subscriber.', openInApp(`${offer}welcome29`)],
      ['', 'Asks for a code.', openInApp(offer)],
    ]),
  );
}
