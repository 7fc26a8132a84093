/*
 * Afrikaans wording for the whole course of a subscription: the offer and its price, payment, the
 * errors on the way, sharing articles as a subscriber, and cancelling with a question about the
 * reason.
 */
import type { Texts } from './types';

/**
 * In the sentence about articles left to share, the numbered tags mark a part that is rendered on
 * its own, so the translation has to keep the pair and its number, though it may enclose other
 * words. With numShares 3 and pluralMarker 's' the marked part reads '3 artikels'. The key that
 * asks why the reader is leaving has a curly apostrophe, which a straight one doesn't match.
 */
export default {
  'Already subscribed': 'Jy is reeds ingeteken',
  'An Error Occurred, Retrying...': 'Fout het ingesluip. Ons probeer weer...',
  'Before you go, could you help us?': 'Kan jy ons dalk help voordat jy gaan?',
  'Before you go, maybe you can help us understand why you’re leaving. Please select options below:':
    'Voordat jy gaan, laat weet ons asseblief hoekom jy ons wil verlaat. Kies jou hoofrede hier onder:',
  'Before you go, please note the following:': 'Voordat jy gaan, neem asb. kennis van die volgende:',
  'Billed at {{localizedPrice}} every month': 'Betaal {{localizedPrice}} maandeliks',
  'Cancel my subscription': 'Kanselleer my intekening',
  'Cancellation will be effective at the end of your current billing period.':
    'Kansellasie sal aan die einde van jou huidige betaalperiode van krag wees.',
  'Completing your subscription': 'Besig om jou intekeningproses te voltooi',
  'Continuing to payment': 'Besig met betaling',
  'Error failed to create account': 'Fout met die skep van rekening.',
  'Failed to cancel subscription': 'Kansellasie van intekening het misluk',
  'Keep my subscription': 'Behou my intekening',
  'Listen to articles': 'Luister na artikels',
  'Recipient email address': 'Ontvanger se e-posadres',
  Report: 'Rapporteer',
  Retry: 'Probeer weer',
  'Share this article': 'Deel hierdie artikel',
  'Share your Subscriber Articles': 'Deel jou intekenaarartikels.',
  Subscribe: 'Teken in',
  'Subscribe to get exclusive newsletters': 'Teken in om eksklusiewe nuusbriewe te kry',
  'Subscribe today!': 'Teken vandag in!',
  'Subscription Error': 'Fout met intekening',
  'Would love to hear your feedback': 'Ons wil graag van jou hoor',
  'You are already Subscribed': "Jy is alreeds 'n intekenaar",
  'You have <2>{{numShares}} article{{pluralMarker}} left</2> to share this month. Send this story to a friend!':
    'Jy het <2>{{numShares}} artikel{{pluralMarker}}</2> oor om vandeesmaand te skenk.',
  'Your payment was successful!': 'Jou betaling was suksesvol!',
} satisfies Texts;
