/*
 * Afrikaans wording for signing up by email to hear when matric results are out, from the form and
 * its errors to the thanks afterwards.
 */
import type { Texts } from './types';

/**
 * The name submittedEmailAddress has to be the same in key and translation, because the address is
 * filled in by that name.
 */
export default {
  'Email address': 'E-posadres',
  'Matric Results': 'Matriekuitslae',
  'Notify me when my results become available.': "Stuur asseblief 'n kennisgewing sodra my resultate beskikbaar is.",
  'Please enter a valid email address.': "Vul asb. 'n geldige e-posadres in.",
  'Sign up': 'Teken in',
  'Sign up to receive your matric results': 'Teken in om jou matriekuitslae te kry.',
  'Sign up with a different email address': "Teken in met 'n ander e-posadres.",
  'Thank you! We will send an email to {{ submittedEmailAddress }} as soon as the results are released.':
    "Dankie! Ons sal 'n e-posboodskap stuur na {{ submittedEmailAddress }} sodra die resultate beskikbaar is.",
  'The email address field is required.': 'Die e-posadresveld is verpligtend.',
  'Your matric results are coming soon!': 'Jou matriekuitslae is binnekort hier!',
} satisfies Texts;
