// What the billing provider knows: the signatures that open its form, and the cards that it has stored.
import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import type { DefaultPaymentMethod, PaymentToken } from '../../subscription';
import { shared } from '../shared';
import type { World } from '../twin';

/** Any other number with a right check digit is accepted too. */
export const testCards = [
  { number: '4242 4242 4242 4242', outcome: 'accepted', says: 'A Visa card that pays.' },
  { number: '5100 0000 0000 0008', outcome: 'accepted', says: 'A MasterCard that pays.' },
  { number: '4242 4242 4242 4224', outcome: 'invalid', says: 'No card number: the field says so.' },
  { number: '4000 0000 0000 0002', outcome: 'declined', says: 'The bank declines it: the form says so.' },
  { number: '4000 0000 0000 0010', outcome: 'unreachable', says: 'The bank does not answer: an alert.' },
  { number: '4000 0000 0000 0028', outcome: 'empty', says: 'Stored, but the first charge fails: "Retry" or another.' },
] as const;

export const outcomeOf = (digits: string) =>
  testCards.find(({ number }) => number.replaceAll(' ', '') === digits)?.outcome ?? 'accepted';

export interface StoredCard {
  /** Of the reader for whom the form was signed. */
  uid: string;
  /** All that is kept of the card. */
  method: DefaultPaymentMethod;
  hasFunds: boolean;
}

const TENANT = 'korvane';
const PAGE = 'card-page';
const VALID_FOR = 25 * 60_000;

const vaultOf = shared(() => ({
  secret: randomBytes(32),
  forms: new Map<string, { uid: string; until: number }>(),
  cards: new Map<string, StoredCard>(),
}));

export interface Signed {
  tenantId?: string;
  id?: string;
  token?: string;
  signature?: string;
}

export function providerIn(world: World) {
  const vault = vaultOf(world);
  const signatureOf = ({ tenantId, id, token }: Signed) =>
    createHmac('sha256', vault().secret).update([tenantId, id, token].join('#')).digest('base64url');
  return {
    /** Opens one form, for one card. */
    sign(uid: string): PaymentToken {
      const token = randomUUID();
      vault().forms.set(token, { uid, until: Date.now() + VALID_FOR });
      return {
        tokens: { tenantId: TENANT, token, signature: signatureOf({ tenantId: TENANT, id: PAGE, token }), key: PAGE },
        pageInfo: { pageId: PAGE, uri: `${world.addresses.payments}/card`, locale: 'en_ZA' },
      };
    },
    /** Nobody for a signature that is wrong, old or spent. */
    signedFor(signed: Signed) {
      const form = vault().forms.get(signed.token ?? '');
      return form && form.until > Date.now() && signed.signature === signatureOf(signed) ? form.uid : undefined;
    },
    store({ token = '' }: Signed, card: StoredCard) {
      const refId = `card-${randomUUID()}`;
      vault().forms.delete(token);
      vault().cards.set(refId, card);
      return refId;
    },
    cardOf(uid: string, refId = '') {
      const card = vault().cards.get(refId);
      return card?.uid === uid ? card : undefined;
    },
  };
}
