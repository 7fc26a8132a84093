import { chance } from '../chance';
import type { Published } from '../content/newsDay';
import { compose } from './compose';
import { discussions, type Said } from './discussions';

export interface Author {
  id: string;
  username: string;
}

export interface Comment {
  /** Its story's id, a full stop, and its place among the story's comments. */
  id: string;
  story: Story;
  parent?: Comment;
  /** Oldest first. */
  replies: Comment[];
  author: Author;
  /** Its bodies, the present one last. */
  revisions: string[];
  createdAt: number;
  isFeatured: boolean;
  /** By the readers whom the day came with. */
  earlierRespects: number;
  respectedBy: Set<string>;
  reportedBy: Set<string>;
}

export interface Story {
  id: string;
  isClosed: boolean;
  /** With the replies. Those that answer nobody stand oldest first. */
  comments: Comment[];
}

/** A case before the courts. */
const CLOSED = 'gqeberha-copper-arrests';
const WITHOUT_STORY = 'marula-six-results';

export function addComment(story: Story, told: Pick<Comment, 'author' | 'parent'> & Partial<Comment>, body: string) {
  const comment: Comment = {
    id: `${story.id}.${story.comments.length}`,
    story,
    replies: [],
    revisions: [body],
    createdAt: Date.now(),
    isFeatured: false,
    earlierRespects: 0,
    respectedBy: new Set(),
    reportedBy: new Set(),
    ...told,
  };
  story.comments.push(comment);
  told.parent?.replies.push(comment);
  return comment;
}

const sizeOf = (threads: Said[]): number => threads.reduce((sum, { replies }) => sum + 1 + sizeOf(replies), 0);

/** As many comments as the article says, from its publication until `now`. What was written for it comes last. */
export function seedStory(id: string, article: Published, now: number, withAddresses: (html: string) => string) {
  if (article.type === 'link' || article.slug === WITHOUT_STORY) return undefined;
  const story: Story = { id, isClosed: article.slug === CLOSED, comments: [] };
  const random = chance('comments', article.slug);
  const written = discussions[article.slug] ?? [];
  const threads = [...compose(article, article.comments - sizeOf(written), random), ...written];

  // Those written for the article get the last third of the time since it was published: evenly spread among the many
  // composed ones, the few would all be minutes old.
  const span = now - article.publishedAt;
  const turn = written.length ? now - span / 3 : now;
  const composed = article.comments - sizeOf(written);
  const timeOf = (place: number) =>
    place < composed
      ? article.publishedAt + ((turn - article.publishedAt) * (place + random())) / composed
      : turn + ((now - turn) * (place - composed + random())) / sizeOf(written);

  const add = ({ name, text, respects, isFeatured, replies }: Said, parent?: Comment) => {
    const author = { id: `commenter-${name}`, username: name };
    const createdAt = Math.floor(timeOf(story.comments.length));
    const told = { author, parent, createdAt, isFeatured, earlierRespects: respects };
    const comment = addComment(story, told, `<div>${withAddresses(text)}</div>`);
    for (const reply of replies) add(reply, comment);
  };
  for (const thread of threads) add(thread);
  return story;
}
