import type { Row } from '../row';

// biome-ignore format: a table
export const medicines: Row[] = [
  ['medicines/storing', 'Past the date', 'May I take tablets that expired last year?', 'Rather not, and never old drops, syrups or insulin.|Bring them to a pharmacy, which destroys them safely.'],
  ['medicines/prices', 'Is the generic as good?', 'It costs a third and looks different.', 'It has the same active ingredient in the same amount, and has had to prove it.|Only check that you aren’t taking both under two names.'],
  ['medicines/taking', 'A forgotten tablet', 'Should I take two the next day?', 'No. What to do depends on the medicine, so read the leaflet or phone your pharmacist.|A box with the days on it prevents most of these calls.'],
  ['shelf/sleep', 'Something for sleep', 'Are the tablets without a prescription harmless?', 'They leave many people dull next morning, and make older people fall.|Use them for a few nights at most, and never with alcohol.'],
  ['shelf/pain', 'Two painkillers at once', 'Can I take a flu powder with my headache tablets?', 'Look at both labels first: many hold paracetamol, and too much of it harms the liver.|Bring the boxes to the counter and we will add it up.'],
  ['shelf/allergies', 'Hay fever every spring', 'Which spray should I use?', 'A cortisone spray, daily, from before [the season begins](story:health-allergy-season-sneezing-map). The kind that unblocks at once is for five days only.'],
];
