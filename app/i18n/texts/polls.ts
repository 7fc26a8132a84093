/*
 * Afrikaans wording for a poll: its question and its age.
 */
import type { Texts } from './types';

export default {
  '10h ago': '10 uur gelede',
  'What should the government do with Eskom?': 'Wat moet die regering doen met Eskom',
} satisfies Texts;
