import type { Row } from '../row';

// biome-ignore format: a table
export const sleep: Row[] = [
  ['nights/waking', 'Awake at three every night', 'I fall asleep easily and wake up at three. Then I lie there and plan the whole week. What can I do?', 'Waking at that hour is normal; staying awake is what tires you. Keep a pencil by the bed, write the thought down and tell yourself it is taken care of. If you are still awake after twenty minutes, get up, read something dull in weak light and go back when you yawn.'],
  ['nights/snoring', 'My husband stops breathing', 'He snores, then there is silence for ten seconds, then he gasps. He says he sleeps well.', 'He needs to be seen by a doctor, and soon. What you describe may be sleep apnoea, which can be treated. Film him on your phone for a few minutes; it saves a lot of explaining.'],
  ['days/shift-work', 'Night shift and then?', 'I work four nights, then three days off. How do I switch?', 'Don’t switch all the way. On your days off go to bed late and get up late, so that your body only has to move half the distance.'],
  ['days/naps', 'How long is a good nap?', 'After twenty minutes I feel fresh. After an hour I feel like a wet blanket.', 'You have answered your own question. Set an alarm for twenty minutes, before three in the afternoon.'],
  ['nights/waking', 'Does the moon keep me up?', 'I sleep badly when it is full. My daughter laughs at me.', 'Small studies disagree with each other. Light certainly keeps people up, so hang a thicker curtain and let your daughter laugh.'],
  ['nights/phones', 'Phone in the bedroom', 'Is it really so bad? I only read.', 'Reading is fine. Reading something that makes you angry is not. Try a book for two weeks and see.'],
  ['days/coffee', 'The last coffee', 'When should I have my last cup?', 'For most people at two in the afternoon. Half of the caffeine is still with you six hours later.'],
  ['nights/heat', 'Too hot to sleep', 'We have no air conditioner and it is 28 degrees at ten at night.', 'Take a lukewarm shower, not a cold one, and hang a damp cloth in front of an open window. A fan helps as long as the air is cooler than you are.'],
  ['nights/dreams', 'The same dream', 'I dream of an exam that I passed 30 years ago.', 'So do I. It tends to come when something else is due.'],
  ['days/naps', 'My father sleeps all day', 'He is 81 and falls asleep in every chair.', 'If that is new, ask his doctor to look at his medicines. If he always did, give him a good chair.'],
  ['nights/snoring', 'Does a tennis ball help?', 'A friend sewed one into her husband’s pyjamas.', 'It keeps him off his back, which helps some snorers. It also helps some marriages and harms others.'],
  ['days/shift-work', 'Food on the night shift', 'What should I eat at four in the morning?', 'Something small and warm. Your stomach thinks it is closed.'],
  ['nights/waking', 'Eight hours or not?', 'I sleep six and feel well. Everybody says eight.', 'If you feel well without an alarm and without a nap, six may be yours.'],
];
