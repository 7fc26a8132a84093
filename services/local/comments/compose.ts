import type { Story } from '../content/read';
import type { Said } from './discussions';
import { phrases, talksLike } from './phrases';

/** Deals like a pack of cards: nothing comes again before all the others have. */
function dealer(all: string[], random: () => number) {
  let left: string[] = [];
  return () => {
    if (left.length === 0) left = [...all];
    return left.splice(Math.floor(random() * left.length), 1)[0] ?? '';
  };
}

/** Threads of exactly `count` comments in all, in the article's language and the manner of its section. */
export function compose({ lang, section }: Story, count: number, random: () => number): Said[] {
  const { names, remarks, general, closings, replies } = phrases[lang];
  const [top = ''] = section.split('/');
  const name = dealer(names, random);
  const remark = dealer([...(remarks[talksLike[top] ?? top] ?? remarks.public), ...general], random);
  const closing = dealer(closings, random);
  const reply = dealer(replies, random);

  const threads: Said[] = [];
  for (let made = 0; made < count; made += 1) {
    const thread = random() < 0.35 ? threads.at(-1) : undefined;
    const parent = (random() < 0.25 && thread?.replies.at(-1)) || thread;
    const text = parent ? reply() : [remark(), ...(random() < 0.4 ? [closing()] : [])].join(' ');
    const said = { name: name(), text, respects: Math.floor(random() ** 3 * 40), isFeatured: false, replies: [] };
    (parent?.replies ?? threads).push(said);
  }
  return threads;
}
