/*
 * Afrikaans wording for market prices: the labels of a price table, the notes on delayed data and
 * the terms of the slaughterhouse prices.
 */
import type { Texts } from './types';

/**
 * The JSE line begins with a blank in the key as well as in the Afrikaans; a lookup without that
 * blank finds no entry here.
 */
export default {
  ' All JSE data delayed by at least 15 minutes': ' Alle JSE-data is met minstens 15 minute vertraag',
  Change: 'Verandering',
  'CHOOSE A MARKET': "KIES 'N MARK",
  'Closing Price': 'Laaste Prys',
  Contract: 'Kontrak',
  'Highest Price': 'Hoogste Prys',
  'Meat type': 'Vleissoort',
  'News on Sens': 'Nuus op Sens',
  'Opening Price': 'Oop Prys',
  Percentage: 'Persentasie',
  'Slaughterhouse contract prices to the farmer in c / kg. VAT excluded, fifth quarter included.':
    'Slagplaas-kontrakpryse aan die boer in c/kg. BTW uitgesluit, vyfde kwart ingesluit.',
  'These Safex prices are offered with a 10 minute delay. Proudly sponsored by AFGRI':
    "Hierdie Safex-pryse word met 'n 10 minute-vertraging aangebied. Met trots geborg deur AFGRI",
} satisfies Texts;
