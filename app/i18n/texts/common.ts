/*
 * Holds the texts that are found without naming a namespace, such as the password rules and the
 * notice about an outdated app.
 */
import type { Texts } from './types';

/**
 * A plain string is the Afrikaans for its key. "promotion/" keeps its closing slash in both
 * languages.
 */
export default {
  'At least 1 number or special character (0-9 or !, @ etc)':
    'Ten minste 1 getal of spesiale karakter (0-9 of !, @ ens.)',
  'At least 1 uppercase letter (A-Z)': 'Ten minste een hoofletter (A-Z)',
  'At least 8 characters (a-z)': 'Ten minste 8 karakters (a-z)',
  Bookmark: 'Boekmerk',
  'Enter your password': 'Vul jou wagwoord in',
  HIDE: 'VERSKUIL',
  Password: 'Wagwoord',
  'Please select a mail app to send us your feedback.': "Kies asb. 'n e-pos app om jou terugvoer vir ons te stuur.",
  'promotion/': 'promosie/',
  Select: 'Kies',
  SHOW: 'WYS',
  'Update now': 'Dateer nou op',
  'Your app is out of date': 'Hierdie app-weergawe is nou verouderd',
} satisfies Texts;
