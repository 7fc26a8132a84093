/*
 * Turns error messages into Afrikaans, with the English message itself as the key. Code can
 * therefore put a message behind "error~" at run time and look it up: "Invalid password" stays as
 * it is in English and becomes "Ongeldige wagwoord" in Afrikaans. A message without an entry is
 * shown as it came, in English, so a gap here breaks nothing but goes unnoticed.
 */
import type { Texts } from './types';

/**
 * Keys have to match to the letter, including case, closing dots and the kind of apostrophe. The
 * compiler checks keys written out in the code, but not those put together at run time, so after a
 * rewording here such a message quietly stays English. Look up a text with a placeholder by its
 * unfilled form and pass the value beside it: "Your {{user}} preferences…" is found, the same
 * sentence with a name already filled in is not, except for Apple, which has an entry of its own.
 * Dots and colons are ordinary characters in a key, but "~" would be read as the end of a
 * namespace.
 */
export default {
  'Account disabled, please contact support': 'Rekening gedeaktiveer. Kontak asb. die dienssentrum.',
  'Action not supported.': 'Handeling word nie gesteun nie.',
  'An error has occurred. Please try again.': "'n Fout het ingesluip. Probeer asb. weer.",
  'An unknown error occurred attempting to share. Please try again.':
    "n Onbekende fout het voorgekom in 'n poging om te deel. Probeer asb. weer.",
  'Credentials Expired please sign in again': 'Besonderhede het verval. Meld asb. weer aan.',
  'Failed to open on web.': 'Kon nie die webblad oop maak nie.',
  'Failed to send Email. error: Provided URL can not be handled':
    'E-pos kon nie gestuur word nie. Fout: Skakel kon nie hanteer word nie.',
  'Invalid email address': 'Ongeldige e-posadres',
  'Invalid password': 'Ongeldige wagwoord',
  'Invalid verification code': 'Ongeldige verifikasiekode',
  'Invalid verification id': 'Ongeldige verifikasie-ID',
  'No email address available': 'Geen e-posadres beskikbaar',
  'Password too weak': 'Wagwoord te swak',
  'Please enter a valid email address.': "Vul asb. 'n geldige e-posadres in.",
  'Please enter a valid password.': "Vul asb. 'n geldige wagwoord in.",
  'Please enter the correct email/password combination. You may have also signed up using Apple, Google or Facebook, if so please use this method to sign in.':
    'Vul die korrekte kombinasie van e-pos en wagwoord in. Jy het moontlik aangemeld met Apple, Google of Facebook - indien wel, gebruik dan hierdie metode om in te teken.',
  'Please enter your email address.': 'Vul asb. jou e-posadres in.',
  'Please enter your password.': 'Vul asb. jou wagwoord in.',
  'Please sign in to continue': 'Meld asseblief aan om voort te gaan',
  'Sign in failed, please try again': 'Aanmeldpoging was onsuksesvol, asb. probeer weer',
  'signInWithProvider Invalid Argument name: {{name}}': 'teken aan met verskaffer ongeldige argumentnaam: {{name}}',
  'Something went wrong obtaining access token':
    'Dit lyk asof iets verkeerd gegaan het met die verkryging van jou toegangstoken',
  'This email address is already in use. Please try again.':
    "Dié e-posadres word reeds gebruik. Probeer asb. 'n ander e-posadres.",
  'This email is not associated with a Zentora profile. Please sign up.':
    "Hierdie e-pos word nie met 'n profiel geassosieer nie. Teken asseblief in.",
  'This email is registered with another login provider please try a different sign in method':
    'Hierdie e-pos is reeds geregistreer. Probeer ‘n ander aanmeldmetode.',
  'This link has expired': 'Hierdie skakel het verval',
  'This link is invalid, or has already been used': 'Hierdie skakel is ongeldig, of is reeds gebruik',
  'Too many unsuccessful sign in attempts. Please try again later.':
    'Te veel onsuksesvolle pogings om aan te meld. Probeer asb. later weer.',
  'User cancelled the login process': 'Aanmeldpoging is gekanselleer',
  'user does not exist': 'gebruiker bestaan nie',
  'You have already signed in': 'Jy het reeds aangemeld',
  "You're already signed in multiple times. Please sign out elsewhere and try again.":
    'Jy het reeds verskeie kere aangemeld. Meld asb. af en probeer weer.',
  "You've used up all your shares for this month.": 'Jy het al jou deelkwota vir hierdie maand opgebruik.',
  'Your {{user}} preferences do not allow us to access your email address. Please sign up using your email address.':
    'Jou {{user}} verstellings laat ons nie toe om toegang tot jou e-posadres te verkry nie. Meld asb. aan met jou e-posadres.',
  'Your Apple preferences do not allow us to access your email address. Please sign up using your email address.':
    'Jou Apple verstellings laat ons nie toe om toegang tot jou e-posadres te verkry nie. Meld asb. aan met jou e-posadres.',
} satisfies Texts;
