import type { Row } from '../row';

// biome-ignore format: a table
export const advice: Row[] = [
  ['family/in-laws', 'My mother-in-law has a key', 'She lets herself in and rearranges my cupboards.', 'It is her son who must speak to her, and he must say "we".|Then give her one cupboard. People need somewhere to put their love.'],
  ['neighbours/noise', 'The dog next door', 'It barks from eight to five, and they don’t believe me.', 'They have never heard it: it stops when they come home. Take over a milk tart and a recording, in that order.'],
  ['friends/money', 'She never pays', 'My friend’s purse is always in the other bag.', 'Say "shall we each get our own?" before you order, cheerfully.|If she is short, suggest a walk. If she is mean, you will soon know.'],
  ['family/weddings', 'No children at the wedding', 'My sister says that she won’t come.', 'You may make the rule and she may stay at home. Neither of you may sulk.|A babysitter in the next room has saved many families.'],
  ['love/later', 'In love at seventy', 'My children think it is ridiculous.', 'They will get used to it.|- introduce him over lunch, not at Christmas|- keep your own bank account|- enjoy yourself'],
  ['friends/distance', 'I always phone first', 'Should I stop and see what happens?', 'Tests that the other person doesn’t know about are always failed. Tell her that you would love to be phoned.'],
  ['family/children', 'He is 29 and still at home', 'I still do his washing.', 'Stop the washing today, and name the rent on Sunday. A comfortable nest has never taught anybody to fly.'],
  ['neighbours/gardens', 'Whose lemons?', 'Their tree hangs over my wall.', 'Ask, and take them a jar of what you make. It is cheaper than being right.'],
  ['love/parting', 'His things are still here', 'He left in March.', 'Pack them, name a Saturday, and have a friend with you.|Then move the furniture.'],
  ['family/in-laws', 'Two Christmas lunches', 'Both mothers expect us at one.', 'Take turns by the year and announce it in August. Disappointment keeps badly, and will be gone by December.'],
  ['friends/work', 'The collection envelope', 'Somebody at the office has a birthday every week.', 'Give what you can, or sign the card only. Half the office is waiting for somebody to suggest one cake a month.'],
  ['family/children', 'A present I dislike', 'My daughter gave me a purple clock, and she visits often.', 'Hang it up. In ten years it will be the thing you would save from a fire.'],
];
