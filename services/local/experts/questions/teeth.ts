import type { Row } from '../row';

// biome-ignore format: a table
export const teeth: Row[] = [
  ['care/brushing', 'Before breakfast or after?', 'When should I brush in the morning?', 'Before, or half an hour after. The brushing that matters most is the one before you sleep.|Spit, and don’t rinse: the paste goes on working.'],
  ['trouble/gums', 'Blood in the basin', 'My gums bleed when I floss, so I stopped.', 'Start again. They bleed because they are inflamed, and should stop within two weeks.|If they don’t, have them cleaned and looked at.'],
  ['trouble/grinding', 'Grinding in my sleep', 'My wife hears it through the wall, and I wake with pain in my jaw.', 'A guard made for your teeth saves them, and her nights.|- less coffee and wine in the evening|- no chewing gum|Tell your doctor if you also snore.'],
  ['children/first-teeth', 'The first visit', 'When should a child first see a dentist?', 'Around the first birthday, while nothing hurts. We count teeth and ride the chair.|In some places [the dentist comes by van](story:health-teeth-cape-flats-van).'],
  ['trouble/pain', 'Ice cream hurts', 'A short, sharp pain with anything cold.', 'Rub a paste for sensitive teeth on the spot at night, and use a soft brush.|Pain that lingers, or wakes you, is another matter. Make an appointment.'],
  ['care/looks', 'Charcoal toothpaste', 'Does it whiten?', 'It scours, as sandpaper would. Under the enamel the tooth is yellow, so in the end you get the opposite.'],
  ['children/accidents', 'A tooth knocked out', 'What do we do if it happens at hockey?', 'For a permanent tooth:|- hold it by the crown|- push it back in, or put it in milk|- reach a dentist within the hour|A milk tooth stays out.'],
  ['trouble/fear', 'Twelve years without a dentist', 'I am afraid, and now I am ashamed too.', 'Say just that when you phone. We hear it every week.|Ask for a first visit at which we only look, and agree on a sign that means stop.'],
  ['care/brushing', 'Electric or by hand?', 'Is the expensive brush worth it?', 'It is a little better, mostly because it counts to two minutes. A cheap soft brush and one whole song do nearly as well.'],
  ['children/first-teeth', 'A bottle in bed', 'She will only go to sleep with her juice.', 'That is the commonest reason why I have to take out small teeth.|Thin it a little more each night until it is water.'],
  ['trouble/gums', 'Bad breath', 'Mouthwash helps for an hour.', 'Clean between the teeth, brush the back of the tongue and drink water.|If it stays, let a dentist look for the cause.'],
  ['trouble/pain', 'Must wisdom teeth come out?', 'Mine give me no trouble.', 'Then they may stay, with an X-ray now and then. We remove them for a reason, not for an age.'],
  ['children/habits', 'Thumb at five', 'Will it push her teeth out?', 'It may, if it goes on when the big teeth come. Praise the hours without it and begin with the daytime.|Sleep is the last to give it up.'],
  ['care/food', 'Lemon water every morning', 'Is it bad for the teeth?', 'Sipped all morning, yes. Drink it in one go, rinse with plain water and wait before you brush.'],
  ['care/looks', 'Braces at forty', 'Am I too old?', 'Teeth move at any age if the gums are sound. My oldest patient with braces was 71, and played the clarinet.'],
  ['trouble/pain', 'A filling fell out', 'It is Friday night and there is no pain.', 'Keep it clean, chew on the other side and phone on Monday. A pharmacy sells a paste to close the hole; never use glue.|Swelling or fever can’t wait for Monday.'],
];
