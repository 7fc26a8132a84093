/*
 * Holds the texts of pages that have no article behind them, as plain data built once when the
 * module loads. Ordinary pages are found by the last word of their address and front pages by host
 * name; both give a heading and a piece of HTML. Projects and campaigns hold no text of their own:
 * they point to a story, or to the subject whose stories fill the page. The game pages are spread
 * in last, so one of them would replace an ordinary page with the same key. A key that isn't there
 * gives undefined, although the Record types don't say so.
 */
import { gamePages } from './games';

/** A page without an article: its heading and its text. */
export type Page = [heading: string, text: string];

/**
 * Makes one card for each pair, with the name as its heading and the remark below, and joins them
 * without anything in between; four pairs give four cards in one string. Both texts go into the
 * HTML as they are, so a character with a meaning in HTML has to be written as an entity. The
 * remark lands in a time element even when it is a price or a condition. This constant must stay
 * above the tables, because they call it while the module loads and would otherwise fail with a
 * ReferenceError.
 */
const list = (...lines: [name: string, remark: string][]) =>
  lines.map(([name, remark]) => `<div class="card"><h2>${name}</h2><time>${remark}</time></div>`).join('');

/** By the last word of their address, without its date. */
export const aboutPages: Record<string, Page> = {
  'about-us': [
    'About us',
    `<p>Zentora reports the news of South Africa and the world, all day, in English and Afrikaans. We belong to Korvane,
and our newsroom decides alone what is printed.</p>
<p>We correct mistakes in the article itself and say that we did. Write to <a href="mailto:corrections@example.org">corrections@example.org</a>.</p>`,
  ],
  'contact-us': [
    'Contact',
    `<p>News tips: <a href="mailto:news@example.org">news@example.org</a>. For something that must not be traced to you, write by post.</p>
<p>Subscriptions and deliveries: <a href="mailto:help@example.org">help@example.org</a>, weekdays from 07:00 to 18:00.</p>`,
  ],
  comments: [
    'How we talk to each other',
    `<p>Stay with the subject, and leave people their dignity. Argue with what was said and not with who said it.</p>
<p>We remove insults, advertising, and what breaks the law. Whoever goes on regardless can read, but no longer write.</p>`,
  ],
  questions: [
    'Questions and answers',
    `<h2>I can’t sign in</h2><p>Have a new password sent to you. The mail may take five minutes, and hides among the advertisements.</p>
<h2>Where do I cancel?</h2><p>In your profile, under My subscription. You can read on until the end of the month that’s paid for.</p>
<h2>May I lend my subscription?</h2><p>To whoever sits at your table. For everyone else there are five shared articles a month.</p>`,
  ],
  'private-email-addresses': [
    'Private e-mail addresses',
    '<p>If you signed in with a hidden address, we know only a forwarding one. It works, as long as you don’t switch it off on your phone.</p>',
  ],
  'terms-and-conditions': [
    'Terms and conditions',
    `<p>You may read, share and quote our articles. Copying whole ones needs our consent, which we often give.</p>
<h2>Subscriptions</h2><p>A subscription runs from month to month and ends when you cancel it, at the end of the month that’s paid for.</p>`,
  ],
  'privacy-policy': [
    'Privacy policy',
    `<p>We keep what we need in order to deliver what you asked for: your e-mail address, your subscription and your settings.
We don’t sell them.</p><p>You may ask for a copy or have everything deleted at
<a href="mailto:privacy@example.org">privacy@example.org</a>. It takes five working days.</p>`,
  ],
  'vulnerability-disclosure': [
    'Found a hole?',
    '<p>Tell us first, at <a href="mailto:security@example.org">security@example.org</a>. We answer within two days, and we’ll thank you by name if you like.</p>',
  ],
  'digital-press-guild': [
    'Digital Press Guild',
    `<p>We are the publishers who report the news on screens. Our members correct their mistakes, mark what is paid for and
say who owns them.</p><p>If one of them hasn’t answered your complaint in ten days, write to <a href="mailto:ombud@example.org">ombud@example.org</a>.</p>`,
  ],
  subscription: [
    'Subscribe to Zentora',
    '<p>Everything we write, without a limit, and the e-editions of our sister titles. Cancel when you like.</p><p>In the app, open Profile and choose Subscribe.</p>',
  ],
  'yearly-plans': [
    'Your yearly plan',
    `<p>A yearly plan renews on the day on which it began. We write to you thirty days before, with the amount and the date of the debit.</p>
<h2>Does my price change?</h2><p>Not before your next renewal, and never without that letter.</p>
<h2>Can I pay monthly instead?</h2><p>Yes. Call us before the renewal, and the new plan begins when your year ends.</p>`,
  ],
  map: [
    'How every ward voted',
    `<table><thead><tr><th>Ward</th><th>First</th><th>Turnout</th></tr></thead><tbody>
<tr><td>Johannesburg 68</td><td>People’s Forum</td><td>31%</td></tr><tr><td>Johannesburg 102</td><td>People’s Forum</td><td>28%</td></tr>
<tr><td>Oudehoek 4</td><td>Civic Union</td><td>44%</td></tr><tr><td>Rietkuilsdrif 2</td><td>Independent</td><td>52%</td></tr></tbody></table>`,
  ],
  matricresults: [
    'Matric results',
    '<p>The results come out on 12 January at six in the morning. You need your examination number, and nothing else.</p>',
  ],
  weather: ['Weather', '<p>The forecast for the places that you choose is in the app, under Weather.</p>'],
  traffic: ['Traffic', '<p>What stands in your way, area by area, is in the app, under Traffic.</p>'],
  pressoffice: [
    'Press Office',
    list(
      ['Kestrel: 312 shops open on New Year’s Day', 'from 9 to 3'],
      ['Tollgate Logistics: how our first electric truck crossed the Karoo', 'with pictures'],
      ['Meridia Bank: your fees for December are back', 'for all customers'],
    ),
  ],
  ...gamePages,
};

/** The front pages of houses that have no news of their own, by host name. */
export const hostPages: Record<string, Page> = {
  jobs: [
    'Jobs',
    list(
      ['Night baker, Mosselbank', 'full time'],
      ['Solar fitter, Kamrug', 'training provided'],
      ['Harbour pilot, Saldervlei', 'no fear of ladders'],
      ['Teacher of mathematics, Steenkop', 'from January'],
    ),
  ],
  property: [
    'Property',
    list(
      ['Two rooms and a stoep, Oudehoek', 'R1 450 000'],
      ['Station house with bell, Karoo', 'R690 000'],
      ['Flat on the 14th floor with ships, Durban', 'R1 120 000'],
    ),
  ],
  vehicles: [
    'Vehicles',
    list(
      ['Bakkie, 2016, one owner, two dogs', 'R189 000'],
      ['Minibus with bookshelf, 14 seats', 'R240 000'],
      ['River cruiser, seats 20', 'price on request'],
    ),
  ],
  exchangenews: [
    'Company announcements',
    list(
      ['Baobab Energy: agreement with lenders until 31 March', '08:02'],
      ['Umlambo Water: response to the water bill', '07:45'],
      ['Kestrel: trading update for December', 'yesterday'],
      ['Vlinder Screens: cautionary announcement', 'yesterday'],
    ),
  ],
};

/** Special projects and the stories that they tell at full width. */
export const projects: Record<string, string> = {
  '19schools': 'ledger-locksmith-19-schools',
  lastshift: 'documentary-steenkop-last-shift',
  waterbill: 'water-bill-what-changes-at-home',
  seapath: 'oudehoek-sea-path',
};

/** Partners' campaigns, each with the subject of the stories on its page. */
export const campaigns: Record<string, [heading: string, subject: string]> = {
  smartsaving: ['Smart Saving', 'yourmoney'],
  solarathome: ['Solar at Home', 'energy'],
  smallbusiness: ['Small Business, Big Plans', 'companies'],
  firsthome: ['Your First Home', 'property'],
  healthyheart: ['A Healthy Heart', 'life/health'],
  roadtrip: ['Road Trip Ready', 'life/travel'],
  backtoschool: ['Back to School', 'education'],
  partnercontent: ['Partner Content', 'business'],
};
