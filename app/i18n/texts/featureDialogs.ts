/*
 * Gives the Afrikaans for the dialogs about verifying or changing an email address, changing a
 * username, and a subscription that is new or paused. Some entries are only pieces of a sentence,
 * such as "We sent an email to", "Check your spam or" and "to". Their wording has to fit whatever
 * the dialog puts next to them, in both languages.
 */
import type { Texts } from './types';

/**
 * "Update" is the exception that names both languages: English shows "Update username" for it and
 * Afrikaans "Stuur", while the key "Update username" has a different Afrikaans text, so the two
 * can't replace each other. Line breaks, curly apostrophes and the blanks in "{{ name }}" belong
 * to the keys and must be written the same way in a look-up. A sentence that also stands among the
 * error texts, such as "Please enter a valid email address.", is a separate entry there; changing
 * one leaves the other as it was.
 */
export default {
  'Check your email': 'Gaan na jou e-pos-inboks',
  'Check your spam or': "Kyk asb. in jou 'spam'-lêer of",
  'Click on the link in that email to complete your verification.':
    'Klik op die skakel in daardie e-pos om die verifiëringsproses te voltooi.',
  'Click on the link in that email to verify and update your email address':
    'Klik op die skakel in daardie e-pos om jou e-posadres te verifieer en verander.',
  'Click on the link in that email to verify your email address':
    'Klik op die skakel in daardie e-pos om jou e-posadres te verifieer.',
  'Contact support': 'Kontak ons dienssentrum',
  'Contact us': 'Kontak ons',
  'Current email address:': 'Huidige e-posadres:',
  'Didn’t receive your email?': 'Het jy nie jou e-pos ontvang nie?',
  'Enter new email address': 'Vul jou nuwe e-posadres in',
  'Enter new username': "Vul 'n nuwe gebruikersnaam in",
  'Forgot password?': 'Wagwoord vergeet?',
  'If you didn’t ask for your email to be changed, please contact our call center.':
    'Indien jy nie gevra het om jou e-posadres te verander nie, kontak asb. ons dienssentrum.',
  'New email address': 'Nuwe e-posadres',
  'Oops, something went wrong': "Oeps! 'n Fout het ingesluip",
  Password: 'Wagwoord',
  'Please enter a valid email address.': "Vul asb. 'n geldige e-posadres in.",
  'Reactivate your subscription to continue': 'Reaktiveer jou intekening om voort te gaan',
  Resend: 'Stuur weer',
  'Resend in {{duration}}': 'Stuur weer in {{duration}}',
  'sign-in email for {{ name }} was changed': 'aanmeld-e-posadres vir {{ name }} is verander',
  'Skip for now': 'Slaan vir eers oor',
  Submit: 'Stuur',
  'Thanks for signing up!': 'Dankie dat jy geregistreer het!',
  to: 'na',
  Update: { en: 'Update username', af: 'Stuur' },
  'Update email address': 'Dateer jou e-posadres op',
  'Update username': 'Doen bywerking van jou gebruikersnaam',
  'Verify existing email address instead': 'Verander eerder jou voorkeur-e-posadres ',
  'View Terms and Conditions': 'Gebruiksvoorwaardes hier',
  'We are busy updating your email address': 'Ons is besig om jou e-posadres by te werk',
  'We sent an email to': "Ons het 'n e-pos gestuur na",
  'You are already using this email address. Please try again.':
    'Hierdie e-posadres is reeds in gebruik. Probeer asb. weer.',
  'You are already using this username. Please try again.':
    'Jy gebruik reeds hierdie gebruikersnaam. Probeer asb. weer.',
  'You can now access our exclusive newsletters, save articles for later and more.':
    'Jy het nou toegang tot ons wye reeks nuusbriewe en vir ‘n proeftydperk tot die weer-, verkeer- en boekmerkfunksies.',
  "You've subscribed!\nNext step": 'Jy het ingeteken!\nVolgende stap',
  'Your email address has been updated': 'Jou e-posadres is suksesvol opgedateer',
  'Your subscription has been paused after unsuccessful attempts at processing your last payment. If you have enquiries about payment or need to update your payment information, please get in touch with our call center or email us.':
    "Jou intekening is onderbreek na onsuksesvolle pogings om jou laaste betaling te verwerk. Indien jy navrae oor jou betaling het of betalingsinligting moet bywerk, kontak asseblief die dienssentrum of stuur 'n e-pos.",
} satisfies Texts;
