import type { Row } from '../row';

// biome-ignore format: a table
export const eyes: Row[] = [
  ['eyes/screens', 'Dry eyes at the computer', 'They burn by the afternoon.', 'We blink half as often at a screen. Look into the distance every twenty minutes, and turn the fan away from your face.'],
  ['eyes/age', 'My arms are too short', 'I am 46 and cannot read the menu.', 'Welcome. Ready-made reading glasses do no harm.|Have one proper test all the same, for the pressure in the eye.'],
  ['eyes/children', 'Reading in the dark', 'Will it spoil her eyes?', 'No, only her sleep. What protects young eyes is two hours a day outside.'],
  ['eyes/lenses', 'Sleeping in contact lenses', 'Only now and then.', 'Please don’t. It is the commonest cause of the worst infections that I have seen.|A red, painful eye needs a doctor the same day.'],
  ['eyes/age', 'Specks that float', 'I see little threads against the sky.', 'A few old ones are harmless. Go at once if there are:|- many new ones|- flashes|- a shadow like a curtain'],
  ['eyes/age', 'Driving at night', 'The headlights have haloes.', 'That can be the start of a cataract, which is easily mended. Have it looked at, and drive by day until then.'],
];
