// Interface texts that the remote configuration can change without a release. They are English only.
// In a paragraph of several pieces every second piece is drawn bold.

export interface ConsentPiece {
  /**
   * Blanks at the edges belong to the text, as in 'consent ' before 'to the processing': a trimmed
   * piece would run into its neighbour.
   */
  text: string;
  /**
   * Here each piece names its own style, whereas in the plain lists of texts the position decides.
   * A LINK carries no address, so whoever draws it has to know where it leads. The list below
   * needs its cast to `ConsentPiece[]` because TypeScript would otherwise widen `type` to any
   * string.
   */
  type: 'REGULAR' | 'BOLD' | 'LINK';
}

/**
 * Two keys below share this one array, so a new wording changes both, and so would a change made
 * to the array in place. The middle piece is the bold one.
 */
const journalismCTA = ['Subscribe and get access to our ', 'exclusive journalism and features', ' today!'];

/**
 * Used for the answer only. `expertsNotDiagnosisAsk` spells out a similar passage of its own, so a
 * new wording of the disclaimer has to be made in both places.
 */
const notDiagnosis =
  'The information provided does not constitute a diagnosis of your condition. You should consult a medical practitioner or other appropriate health care professional for a physical exmanication, diagnosis and formal advice. Vitorin and the expert accept no responsibility or liability for any damage or personal harm you may suffer resulting from making use of this content.';

/**
 * These keys are the source of the type `InterfaceStrings`, of the fallback in
 * `withBuiltInStrings` and of `blankStrings`, so a text added here turns up in all three. After a
 * key is renamed, a remote text sent under the old name no longer replaces anything. The order of
 * the pieces counts: of the five in `defaultCTA` the second and the fourth are bold, and a piece
 * put in front would move the bold to the others.
 */
export const strings = {
  home: ['Home'],
  homeTitle: ['Home'],
  discover: ['Discover'],
  discoverTitle: ['Discover'],
  search: ['Search'],
  searchTitle: ['Search'],
  bookmarks: ['Bookmarks'],
  bookmarksTitle: ['My Bookmarks'],
  profile: ['Profile'],
  profileTitle: ['Profile'],
  epublications: ['e-Editions'],
  epublicationsTitle: ['e-Editions'],

  // Invitations to subscribe
  defaultCTA: ['Subscribe to', ' Zentora ', 'and get access to our ', 'exclusive journalism and features ', 'today.'],
  commentCTAHeader: 'Share your views on the news',
  commentCTA: [
    "As a subscriber you have exclusive access to leave a comment and read subscribers' comments on any article.",
  ],
  listenCTAHeader: 'Listen to Articles',
  listenCTA: ['Subscribe and get access to our', ' exclusive journalism and features ', 'today!'],
  eEditionCTAHeader: 'Read e-Editions',
  eEditionCTA: ['Subscribe to Zentora and get access to Ravelport, Brisel and other Korvane brands.'],
  gamesCTAHeader: 'Play Now',
  gamesCTA: ['Subscribe to Zentora to access new games daily, including', ' crosswords, sudoku and more.'],
  giftingCTAHeader: 'Share Subscriber Articles',
  giftingCTA: ['Subscribe and get access to our', ' exclusive journalism and features ', 'today!'],
  profileDetailsCTA: journalismCTA,
  lockedSubPrompt: journalismCTA,

  // Invitations to sign up for a free profile
  bookmarkCTAHeader: '',
  bookmarkCTA: ['Sign up or sign in to save articles for later'],
  newsletterCTAHeader: '',
  newsletterCTA: ['Sign up or sign in to get exclusive newsletters'],
  trafficCTAHeader: '',
  trafficCTA: ['Sign up or sign in to see traffic incidents'],
  weatherCTAHeader: '',
  weatherCTA: ['Sign up or sign in to save multiple weather locations'],
  subFeatureCTAHeader: 'Sign up for FREE',
  subFeatureSubHeader: '',
  subFeatureList: [
    'Get exclusive newsletters',
    'Save weather locations',
    'See your traffic alerts',
    'Bookmark articles for later',
  ],
  signUpForFreeButtonText: 'Sign up for FREE',
  registerButtonText: 'Sign up with email',

  existingSubscriberText:
    'You can access exclusive journalism, read and post comments, listen to articles, receive premium newsletters and more.',
  newsletterInfoText: 'Choose your exclusive newsletters and get the best of Zentora right to your inbox:',
  expertsNotDiagnosisAnswer: [notDiagnosis],
  expertsNotDiagnosisAsk: [
    'An answer to your question is general health information and does not constitute a diagnosis of your condition or a treatment plan. The expert has not examined you and does not know your medical history. Do not wait for an answer when you need help: in an emergency, contact your doctor or the nearest hospital at once. You should consult a medical practitioner or other appropriate health care professional for a physical examination, diagnosis and formal advice. Vitorin and the expert accept no responsibility or liability for any damage or personal harm you may suffer resulting from making use of this content.',
  ],
  expertsSubmittingAccept: [
    { text: 'By submitting your question, you ', type: 'REGULAR' },
    { text: 'consent ', type: 'BOLD' },
    {
      text: 'to the processing of your personal information (including special personal information such as information you submit about your health) in accordance with the ',
      type: 'REGULAR',
    },
    { text: 'Korvane Privacy Policy', type: 'LINK' },
    { text: ' for purposes of providing an answer by a Health Expert, to your submitted question.', type: 'REGULAR' },
  ] as ConsentPiece[],
};

/**
 * Without `as const` the values widen to `string` and `string[]`, so a remote text may have other
 * words or another number of pieces and still fit the type.
 */
export type InterfaceStrings = typeof strings;

/** A remote `strings` replaces the built-in one whole, so a text that it lacks is looked up here. */
export const withBuiltInStrings = (given: Partial<InterfaceStrings> = {}): InterfaceStrings => ({
  ...strings,
  ...Object.fromEntries(Object.entries(given).filter(([, text]) => text !== null && text !== undefined)),
});

/**
 * Keeps the kind of each value, so that code written for a text or a list meets the same kind
 * before the configuration is there: `commentCTAHeader` becomes a text without letters, `home` a
 * list with one such text.
 */
const blank = (key: string, value: string | unknown[]) => {
  if (typeof value === 'string') return '';
  // These two lists become empty instead of holding one blank text. For `expertsSubmittingAccept`
  // that matters, since its items are records and a bare text has neither `text` nor `type`. A new
  // key with a list of records has to be named here too; the cast of `blankStrings` keeps the
  // compiler from noticing when it is forgotten.
  return key === 'expertsSubmittingAccept' || key === 'subFeatureList' ? [] : [''];
};

/** What stands in their place until the first configuration is loaded. */
export const blankStrings = Object.fromEntries(
  Object.entries(strings).map(([key, value]) => [key, blank(key, value)]),
) as unknown as InterfaceStrings;
