export interface Person {
  permatitle: string;
  name: string;
  expertise: string;
  bio: string;
  /** Heads this browse group. */
  group?: string;
  views: number;
}

/** The health title's experts. Nobody of this name answers anywhere. */
// biome-ignore format: a table
export const people: Person[] = [
  { permatitle: 'dr-ayanda-khuzwayo', name: 'Dr Ayanda Khuzwayo', expertise: 'Sleep', group: 'Body', views: 48_210,
    bio: '<p>Ayanda Khuzwayo runs a sleep clinic in Pietermaritzburg. She has spent more nights awake than any of her patients, so that they didn’t have to.</p><p>She answers every weekday before breakfast.</p>' },
  { permatitle: 'annelise-brandt', name: 'Annelise Brandt', expertise: 'Dietitian', group: 'Food', views: 36_904,
    bio: '<p>Annelise Brandt has worked as a dietitian in Bloemfontein for 22 years, in a hospital, in schools and in one very stubborn rugby team.</p><p>She believes in porridge and in second helpings of vegetables.</p>' },
  { permatitle: 'dr-rafiq-solomons', name: 'Dr Rafiq Solomons', expertise: 'Children’s doctor', group: 'Family', views: 52_377,
    bio: '<p>Rafiq Solomons is a paediatrician on the Cape Flats and the father of twins. The twins taught him more.</p>' },
  { permatitle: 'thandeka-mbuli', name: 'Thandeka Mbuli', expertise: 'Physiotherapist', views: 19_553,
    bio: '<p>Thandeka Mbuli looks after knees, backs and the occasional ultramarathon runner in Durban.</p>' },
  { permatitle: 'dr-gerhard-viviers', name: 'Dr Gerhard Viviers', expertise: 'Dentist', views: 8120,
    bio: '<p>Gerhard Viviers has a practice in Paarl and a waiting room with a piano in it.</p>' },
  { permatitle: 'lerato-phiri', name: 'Lerato Phiri', expertise: 'Psychologist', views: 41_006,
    bio: '<p>Lerato Phiri works in Polokwane with people who worry, and with the people who worry about them.</p>' },
];

/** Expert, category path, title, question, answer; no answer yet when it is missing. Newest first. */
type Row = [expert: string, category: string, title: string, question: string, answer?: string];

// biome-ignore format: a table
export const questions: Row[] = [
  ['dr-ayanda-khuzwayo', 'nights/waking', 'Awake at three every night', 'I fall asleep easily and wake up at three. Then I lie there and plan the whole week. What can I do?', 'Waking at that hour is normal; staying awake is what tires you. Keep a pencil by the bed, write the thought down and tell yourself it is taken care of. If you are still awake after twenty minutes, get up, read something dull in weak light and go back when you yawn.'],
  ['dr-ayanda-khuzwayo', 'nights/snoring', 'My husband stops breathing', 'He snores, then there is silence for ten seconds, then he gasps. He says he sleeps well.', 'He needs to be seen by a doctor, and soon. What you describe may be sleep apnoea, which can be treated. Film him on your phone for a few minutes; it saves a lot of explaining.'],
  ['dr-ayanda-khuzwayo', 'days/shift-work', 'Night shift and then?', 'I work four nights, then three days off. How do I switch?', 'Don’t switch all the way. On your days off go to bed late and get up late, so that your body only has to move half the distance.'],
  ['dr-ayanda-khuzwayo', 'days/naps', 'How long is a good nap?', 'After twenty minutes I feel fresh. After an hour I feel like a wet blanket.', 'You have answered your own question. Set an alarm for twenty minutes, before three in the afternoon.'],
  ['dr-ayanda-khuzwayo', 'nights/waking', 'Does the moon keep me up?', 'I sleep badly when it is full. My daughter laughs at me.', 'Small studies disagree with each other. Light certainly keeps people up, so hang a thicker curtain and let your daughter laugh.'],
  ['dr-ayanda-khuzwayo', 'nights/phones', 'Phone in the bedroom', 'Is it really so bad? I only read.', 'Reading is fine. Reading something that makes you angry is not. Try a book for two weeks and see.'],
  ['dr-ayanda-khuzwayo', 'days/coffee', 'The last coffee', 'When should I have my last cup?', 'For most people at two in the afternoon. Half of the caffeine is still with you six hours later.'],
  ['dr-ayanda-khuzwayo', 'nights/heat', 'Too hot to sleep', 'We have no air conditioner and it is 28 degrees at ten at night.', 'Take a lukewarm shower, not a cold one, and hang a damp cloth in front of an open window. A fan helps as long as the air is cooler than you are.'],
  ['dr-ayanda-khuzwayo', 'nights/dreams', 'The same dream', 'I dream of an exam that I passed 30 years ago.', 'So do I. It tends to come when something else is due.'],
  ['dr-ayanda-khuzwayo', 'days/naps', 'My father sleeps all day', 'He is 81 and falls asleep in every chair.', 'If that is new, ask his doctor to look at his medicines. If he always did, give him a good chair.'],
  ['dr-ayanda-khuzwayo', 'nights/snoring', 'Does a tennis ball help?', 'A friend sewed one into her husband’s pyjamas.', 'It keeps him off his back, which helps some snorers. It also helps some marriages and harms others.'],
  ['dr-ayanda-khuzwayo', 'days/shift-work', 'Food on the night shift', 'What should I eat at four in the morning?', 'Something small and warm. Your stomach thinks it is closed.'],
  ['dr-ayanda-khuzwayo', 'nights/waking', 'Eight hours or not?', 'I sleep six and feel well. Everybody says eight.', 'If you feel well without an alarm and without a nap, six may be yours.'],

  ['annelise-brandt', 'everyday/breakfast', 'Is porridge enough?', 'My children want mealie pap every morning. Do they need anything else?', 'Add something with protein: milk, an egg, peanut butter. And fruit, whichever is cheap this week.'],
  ['annelise-brandt', 'everyday/budget', 'Vegetables at the end of the month', 'By the 20th there is only cabbage.', 'Cabbage is an excellent vegetable. Fry it with onion and a tin of beans and nobody will complain. Frozen spinach is as good as fresh and keeps.'],
  ['annelise-brandt', 'health/salt', 'How much salt?', 'My blood pressure is a little high. I never add salt at the table.', 'Most of it is in the food before it reaches the table: bread, stock cubes, sausage. Read the label and compare two brands; the difference is often a half.'],
  ['annelise-brandt', 'health/sugar', 'Fruit juice for a diabetic', 'Is pure juice allowed?', 'Treat it like a cool drink, since the sugar arrives just as fast. Eat the orange instead, and talk to the clinic about your own plan.'],
  ['annelise-brandt', 'everyday/breakfast', 'Coffee before food?', 'Does it harm the stomach?'],

  ['dr-rafiq-solomons', 'babies/sleep', 'She only sleeps on me', 'Our daughter is seven weeks old and wakes as soon as I put her down.', 'She has known you for longer than she has known her cot. Put her down when she is drowsy rather than asleep, on her back, and try again tomorrow. Take turns, so that one of you sleeps.'],
  ['dr-rafiq-solomons', 'babies/fever', 'When is it a fever?', 'Our son is two months old and feels warm.', 'Under three months, 38 degrees is a reason to see a doctor the same day, whatever he looks like. Please go now and measure on the way.'],
  ['dr-rafiq-solomons', 'school/screens', 'One more episode', 'How do I end it without a war?', 'Say it before it starts, not while it runs: two episodes, and you press the button. They like pressing the button.'],
  ['dr-rafiq-solomons', 'school/food', 'He eats nothing green', 'He is five. Nothing green, ever.', 'Put it on the table, eat it yourself and say nothing. It can take fifteen times. One of my twins needed forty.'],

  ['thandeka-mbuli', 'running/knees', 'Knee pain after ten kilometres', 'It starts at the outside of the knee and goes away when I walk.', 'Run a little less and add two sets of side-steps with an elastic band each day. If it still hurts after three weeks, let somebody look at how you run.'],
  ['thandeka-mbuli', 'work/backs', 'A back that hates my chair', 'I sit for nine hours.', 'No chair is good for nine hours. Stand up when the phone rings, walk to the tap more often than you are thirsty.'],
  ['thandeka-mbuli', 'running/shoes', 'How old is too old?', 'My shoes have done 1 100 km.', 'They have earned their rest.'],

  ['lerato-phiri', 'worry/work', 'Sunday evenings', 'From five o’clock I feel sick about Monday.', 'Plan the first half-hour of Monday on Friday afternoon, and something pleasant for Sunday at five. If the feeling stays for weeks, talk to somebody about the job and not only about Sunday.'],
  ['lerato-phiri', 'family/grief', 'He doesn’t want to talk', 'My father lost his brother and says that he is fine.', 'Do something with him where you both look ahead: drive, fish, peel potatoes. Talking comes easier sideways.'],
];
