/*
 * Afrikaans wording for managing newsletters: signing up and out, waiting for the list, and the
 * messages for a failure or a lost connection.
 */
import type { Texts } from './types';

/**
 * The satisfies check holds each value to Texts but keeps the exact keys in the type, where an
 * annotation would widen them to any string. With newsletterTitle 'Sport', the failed sign-up ends
 * in 'op Sport nuusbrief.'
 */
export default {
  'Back to my article': 'Terug na artikel',
  DISMISS: 'MAAK TOE',
  'Failed to load your newsletter subscriptions.': 'Jou nuusbriewe kon nie gelaai word nie',
  'Failed to subscribe to {{newsletterTitle}} newsletter.':
    "'n Fout het ingesluip met die poging om in te teken op {{newsletterTitle}} nuusbrief.",
  'Failed to unsubscribe from {{newsletterTitle}} newsletter.':
    "'n Fout het ingesluip met die poging om uit te teken uit {{newsletterTitle}} nuusbrief.",
  'It looks like something went wrong.': 'Dit lyk asof iets verkeerd gegaan het.',
  'Loading. Please wait...': 'Besig om te laai. Wag asseblief...',
  'Manage all your newsletters': 'Kyk na my nuusbriewe',
  'Manage your newsletters': 'Bestuur jou nuusbriewe',
  Newsletter: 'Nuusbrief',
  'No Newsletters Loaded': 'Geen nuusbriewe is gelaai nie.',
  'Oops, something has gone wrong!': "Oeps! 'n Fout het ingesluip",
  'Please try again later.': 'Probeer asb. weer.',
  'Sign up': 'Teken in',
  'Thank you for subscribing!': 'Dankie dat jy ingeteken het!',
  "We're sorry.": 'Ons is jammer.',
  'You are currently offline': "Jy het nie tans 'n internetverbinding nie",
} satisfies Texts;
