import type { Row } from '../row';

// biome-ignore format: a table
export const movement: Row[] = [
  ['running/knees', 'Knee pain after ten kilometres', 'It starts at the outside of the knee and goes away when I walk.', 'Run a little less and add two sets of side-steps with an elastic band each day. If it still hurts after three weeks, let somebody look at how you run.'],
  ['work/backs', 'A back that hates my chair', 'I sit for nine hours.', 'No chair is good for nine hours. Stand up when the phone rings, walk to the tap more often than you are thirsty.'],
  ['running/shoes', 'How old is too old?', 'My shoes have done 1 100 km.', 'They have earned their rest.'],
  ['work/necks', 'A stiff neck every morning', 'Is it my pillow, or the way I sleep?', 'Perhaps. On your side the pillow should just fill the gap between ear and mattress.|But necks mostly complain at night about what they did by day. Raise your screen.'],
  ['running/feet', 'The first steps hurt', 'My heel is agony when I get up, and then it eases.', 'That sounds like the band under the foot. It is slow, but it heals.|- stretch the calf before you stand up|- rise on your toes, slowly, every second day|- wear shoes on tiles'],
  ['home/backs', 'Bed rest for back pain', 'I bent down for a sock and could not get up.', 'Keep moving gently; lying still makes it last. Most pain of this kind settles in weeks, as [these gardeners found](story:health-back-pain-digging-garden).|Numbness between the legs, or trouble passing water, is an emergency.'],
  ['running/starting', 'Starting at 55', 'Is it too late to begin running?', 'No. Run a minute, walk two, ten times over, three days a week.|If you have heart trouble or diabetes, speak to your doctor first.'],
  ['home/injuries', 'Ice or heat?', 'I never know which one to use for pain.', 'Ice for what is new and swollen, heat for what is old and stiff. Ten minutes, with a cloth between.|Neither heals anything. Both help you to move, which does.'],
  ['home/age', 'Afraid of falling', 'My mother has fallen twice and no longer goes out.', 'Her doctor should check her eyes and her medicines. Then, every day:|- stand up from a chair ten times|- stand on one leg at the sink|And take the loose rugs away.'],
  ['running/knees', 'Will running ruin my knees?', 'My father says that I will pay for it at sixty.', 'People who run for pleasure have, if anything, better knees than those who sit.|Add distance slowly. Invite your father.'],
  ['work/hands', 'Tingling fingers', 'My hand goes numb and wakes me from my sleep.', 'A nerve in the wrist may be short of room. A splint at night often helps.|If you drop things, or the numbness stays by day, see a doctor soon.'],
  ['home/injuries', 'A twisted ankle', 'It is blue, but I can walk on it.', 'Being able to walk is a good sign. Put it up, bind it and use it as far as the pain allows.|Then practise standing on that leg for six weeks, or it will happen again.'],
  ['running/starting', 'Stretching before or after?', 'My club does both and I do neither.', 'Before, a brisk five minutes does more than any stretch. After, stretch if you enjoy it.'],
  ['home/shoulders', 'I cannot reach my back pocket', 'The shoulder has been getting stiffer for months, and I can’t sleep on it.', 'That may be a frozen shoulder, and it deserves an examination. It does thaw.|Until then hug a pillow at night, and don’t force it.'],
  ['work/backs', 'Standing all day', 'I am a cashier and my back aches by three.', 'Put one foot on a low box and change sides often. Walk in your break instead of sitting.|You may also ask for a stool.'],
  ['home/backs', 'Which mattress?', 'The salesman says that only the hardest is good for back pain.', 'The best is the one on which you sleep well, and for most people that is a medium one.|The price is no medical fact.'],
  ['running/feet', 'Cramp at 30 kilometres', 'Always in the same calf. I take salt and magnesium.', 'Cramp is more often a tired muscle than a missing mineral. Start slower and make that calf stronger.'],
  ['home/age', 'Is walking enough?', 'I am 68 and walk every morning.', 'It is a great deal, especially [in company](story:health-walking-group-cemetery).|Twice a week add something heavy: stairs, shopping bags, a grandchild.'],
  ['running/knees', 'Knees that click', 'There is no pain, only noise.', 'Then it is only noise. Carry on.'],
  ['work/necks', 'Headache from the desk', 'It climbs up from my neck every afternoon.', 'Every half hour look out of the window and roll your shoulders. Drink water, and have your eyes tested.|A sudden headache unlike any before needs a doctor at once.'],
  ['home/injuries', 'After the plaster', 'My wrist is thin and stiff.', 'That is how they all come out. Move it in warm water a few times a day, and use it for light work.|Washing up is excellent therapy; your family will agree.'],
  ['running/starting', 'Running with a cold', 'The race is on Saturday.', 'With a runny nose, jog gently. With a fever, a cough or aching limbs, stay in bed and sleep.|There will be another Saturday.'],
];
