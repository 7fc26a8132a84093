/*
 * Gathers the experts into one table that joins a short profile to the questions each of them
 * answers. The questions come from one module per subject, in the compact row format that
 * answerHtml in row.ts turns into HTML, while the bios here are HTML already. Optional fields mark
 * the exceptions: who heads a group, who has retired and who writes for a single site.
 */
import { advice } from './questions/advice';
import { children } from './questions/children';
import { eyes } from './questions/eyes';
import { food } from './questions/food';
import { medicines } from './questions/medicines';
import { mind } from './questions/mind';
import { movement } from './questions/movement';
import { sleep } from './questions/sleep';
import { teeth } from './questions/teeth';
import type { Row } from './row';

export interface Person {
  /**
   * Differs for every row, in lower case with hyphens, and keeps the title that the name has: "Dr
   * Ayanda Khuzwayo" is dr-ayanda-khuzwayo.
   */
  permatitle: string;
  name: string;
  /**
   * A field for some and a profession for others, "Sleep" beside "Dietitian", so a sentence built
   * around it must suit both.
   */
  expertise: string;
  /**
   * HTML with its own p tags, so a bare ampersand or "<" has to be written as an entity here.
   * Putting it through paragraph() would show the tags as text.
   */
  bio: string;
  /** Heads this browse group. */
  group?: string;
  views: number;
  /** Has stopped answering. */
  isRetired?: boolean;
  /** Answers on this site alone, and is its only expert. */
  columnOf?: string;
  /**
   * The very array that the subject's module exports, not a copy: a row added through one is seen
   * through the other.
   */
  questions: Row[];
}

/** The health title's experts, and the magazine's columnist. All of them are made up. */
// biome-ignore format: a table
export const people: Person[] = [
  { permatitle: 'dr-ayanda-khuzwayo', name: 'Dr Ayanda Khuzwayo', expertise: 'Sleep', group: 'Body', views: 48_210, questions: sleep,
    bio: '<p>Ayanda Khuzwayo runs a sleep clinic in Pietermaritzburg. She has spent more nights awake than any of her patients, so that they didn’t have to.</p> <p>She answers every weekday before breakfast.</p>' },
  { permatitle: 'annelise-brandt', name: 'Annelise Brandt', expertise: 'Dietitian', group: 'Food', views: 36_904, questions: food,
    bio: '<p>Annelise Brandt has worked as a dietitian in Bloemfontein for 22 years, in a hospital, in schools and in one very stubborn rugby team.</p> <p>She believes in porridge and in second helpings of vegetables.</p>' },
  { permatitle: 'dr-rafiq-solomons', name: 'Dr Rafiq Solomons', expertise: 'Children’s doctor', group: 'Family', views: 52_377, questions: children,
    bio: '<p>Rafiq Solomons is a paediatrician on the Cape Flats and the father of twins. The twins taught him more.</p>' },
  { permatitle: 'thandeka-mbuli', name: 'Thandeka Mbuli', expertise: 'Physiotherapist', views: 19_553, questions: movement,
    bio: '<p>Thandeka Mbuli looks after knees, backs and the occasional ultramarathon runner in Durban.</p>' },
  { permatitle: 'dr-gerhard-viviers', name: 'Dr Gerhard Viviers', expertise: 'Dentist', views: 8120, questions: teeth,
    bio: '<p>Gerhard Viviers has a practice in Paarl and a waiting room with a piano in it.</p>' },
  { permatitle: 'lerato-phiri', name: 'Lerato Phiri', expertise: 'Psychologist', group: 'Mind', views: 41_006, questions: mind,
    bio: '<p>Lerato Phiri works in Polokwane with people who worry, and with the people who worry about them.</p>' },
  { permatitle: 'priya-naicker', name: 'Priya Naicker', expertise: 'Pharmacist', group: 'Medicines', views: 49, questions: medicines,
    bio: '<p>Priya Naicker stands behind a counter in Chatsworth and can read any doctor’s handwriting. She joined the panel this week.</p>' },
  { permatitle: 'dr-hester-louw', name: 'Dr Hester Louw', expertise: 'Eye doctor', views: 12_764, isRetired: true, questions: eyes,
    bio: '<p>Hester Louw looked into the eyes of Kimberley for 35 years. She has retired; her answers stay.</p>' },
  { permatitle: 'marike-du-toit', name: 'Marike du Toit', expertise: 'Advice', views: 27_340, columnOf: 'brisel', questions: advice,
    bio: '<p>Marike du Toit was a family counsellor in Oudtshoorn before she began to answer Brisel’s post. No quarrel is too small for her.</p>' },
];
