/*
 * Plays the billing provider over HTTP: it serves the script and the card form, then checks
 * signatures and stores cards. The form first posts its signature to see whether it may open, and
 * later posts it again together with the card. Refusals and field errors travel in an `errors`
 * list, while a bank's decision comes back as `success` with a reference or a message. Signatures
 * and stored cards are kept by the provider object, which the routes share.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import Type from 'typebox';
import { fontFaces, fontRoutes } from '../fonts';
import type { Twin } from '../twin';
import { outcomeOf, providerIn, type Signed, testCards } from './cards';
import { type CardForm, cardTypeOf, errorsOf } from './checks';

/**
 * Read anew on each call, so an edited page or script shows at the next request.
 */
const file = (name: string) => readFileSync(join(__dirname, name), 'utf8');

/**
 * Builds a schema in which every named field is a required text of at most 200 characters. Empty
 * texts pass, which leaves them to the form's own checks.
 */
const texts = (...names: string[]) =>
  Type.Object(Object.fromEntries(names.map((name) => [name, Type.String({ maxLength: 200 })])), {
    additionalProperties: false,
  });

const signed = texts('tenantId', 'id', 'token', 'signature');
const card = texts(
  'creditCardHolderName',
  'creditCardNumber',
  'creditCardExpirationMonth',
  'creditCardExpirationYear',
  'cardSecurityCode',
);

const refused = (message: string) => ({ errors: [{ key: 'error', code: 'GatewayError', message }] });
const EXPIRED = 'This form is no longer valid.&nbsp;Please go back and choose your way to pay again.';

/** The billing provider: the script that the app's card page loads, and the form that it draws in a frame. */
export const payments: Twin = {
  name: 'payments',
  at: ['payments'],
  sandboxedFrames: 'read and write',
  sections: [join(__dirname, 'cards.section.js')],
  control(app) {
    app.get('/cards', () => testCards);
  },
  routes(app, world) {
    const provider = providerIn(world);
    fontRoutes(app);
    app.get('/hosted-page-1.3.1.js', (_, reply) => reply.type('text/javascript').send(file('hostedPage.js')));
    app.get('/card', (_, reply) =>
      reply.type('text/html; charset=utf-8').send(
        file('card.html')
          .replace('/* letters */', fontFaces)
          .replace('/* card.js */', () => file('card.js')),
      ),
    );

    // This only looks the signature up and doesn't spend it, so the same one still serves when the
    // card is sent.
    app.post<{ Body: Signed }>(
      '/signature',
      { schema: { body: signed }, config: { operation: 'checkSignature' } },
      ({ body }) => (provider.signedFor(body) ? { errors: [] } : refused(EXPIRED)),
    );

    app.post<{ Body: { signed: Signed; card: CardForm } }>(
      '/cards',
      { schema: { body: Type.Object({ signed, card }) }, config: { operation: 'storeCard', hidesBody: true } },
      ({ body }) => {
        // Tested again, as the form may have expired or been used since it opened.
        const uid = provider.signedFor(body.signed);
        if (!uid) return refused(EXPIRED);
        const errors = errorsOf(body.card);
        if (errors.length) return { errors };
        const {
          creditCardNumber: number,
          creditCardExpirationMonth: month,
          creditCardExpirationYear: year,
        } = body.card;
        // The test card with the wrong check digit never gets this far, as the field checks have
        // already returned its error.
        const outcome = outcomeOf(number);
        if (outcome === 'unreachable') return refused('Your bank did not answer.&nbsp;Please try again.');
        if (outcome === 'declined')
          return {
            success: false,
            errorCode: '05',
            errorMessage: 'Your bank has declined this card. Please try another.',
          };
        // Only the last four digits are kept: a number of 16 becomes twelve asterisks and those
        // four.
        const method = {
          cardHolderName: body.card.creditCardHolderName.trim(),
          cardNumber: number.slice(-4).padStart(number.length, '*'),
          expirationDate: `${month}/${year}`,
          cardType: cardTypeOf(number),
        };
        // Storing deletes the form's token, so a second card under the same signature is refused.
        // The refusals above return earlier and leave it valid for another try. An "empty" card is
        // stored like any other, but marked as without funds.
        return { success: true, refId: provider.store(body.signed, { uid, method, hasFunds: outcome !== 'empty' }) };
      },
    );
  },
};
