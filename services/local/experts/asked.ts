/*
 * Makes questions out of the experts' rows, and records for the API out of questions.
 * `questionsOf` holds the list that lookups search and to which submitted questions are added. The
 * web page is built from the same record as the API's reply, so both show the same answer.
 */
import type { ExpertQuestion } from '../../experts';
import { newsDayOf } from '../content/newsDay';
import { recordsOf } from '../content/records';
import { shared } from '../shared';
import { escapeHtml } from '../site/pages';
import type { World } from '../twin';
import { type Person, people } from './people';
import { answerHtml, paragraph, type Row } from './row';

/** A question as the service keeps it: its answer as in a `Row`. */
export interface Question {
  id: string;
  permatitle: string;
  expert: Person;
  category: string;
  title: string;
  text: string;
  /**
   * Empty as long as the expert hasn't answered.
   */
  answer: string;
}

/** An editor once typed this one's permatitle by hand. The service finds it in lower case only. */
const TYPED_BY_HAND: Record<string, string> = { 'the-last-coffee': 'The-Last-Coffee' };

export const toQuestion = (expert: Person, [category, title, text, answer = '']: Row, number: number): Question => {
  // "Why won't she sleep?" becomes "why-won-t-she-sleep". Runs of other characters are already one
  // hyphen, so cutting a single one at each end is enough. The number added to a reader's question
  // keeps equal titles apart.
  const slug = title
    .toLowerCase()
    .replace(/[^a-z\d]+/g, '-')
    .replace(/^-|-$/g, '');
  // What readers send has no category yet, and any title.
  const permatitle = category ? (TYPED_BY_HAND[slug] ?? slug) : `${slug}-${number}`;
  return { id: `question-${number}`, permatitle, expert, category, title, text, answer };
};

/**
 * Numbers run on from one expert to the next, so a row inserted or moved changes the ids of those
 * after it. Call the result with a world, and then once more for the list.
 */
export const questionsOf = shared(() =>
  people
    .flatMap((expert) => expert.questions.map((row) => ({ expert, row })))
    .map(({ expert, row }, index) => toQuestion(expert, row, index + 1)),
);

/**
 * Only the kept permatitle is lowered here; an argument with capitals finds nothing.
 */
export const findQuestion = (world: World, inLowerCase: string) =>
  questionsOf(world)().find(({ permatitle }) => permatitle.toLowerCase() === inLowerCase);

/**
 * Leaves out the portrait's address, which depends on the request and is added by the routes.
 */
export const recordOf = (world: World, question: Question): Omit<ExpertQuestion, 'expertThumbnailUrl'> => {
  // Finds a story by its slug in the news day, and gives undefined if that day doesn't have it.
  const addressOfStory = (name: string) => {
    const day = newsDayOf(world)();
    const story = day.stories.find(({ slug }) => slug === name);
    return story && recordsOf(day, world.addresses).summaryOf(story).articleUrl;
  };
  return {
    questionId: question.id,
    questionPermatitle: question.permatitle,
    expertPermatitle: question.expert.permatitle,
    title: question.title,
    question: paragraph(question.text),
    questionTextShort: question.text,
    answered: Boolean(question.answer),
    answer: question.answer && answerHtml(question.answer, addressOfStory),
    expertExpertise: question.expert.expertise,
  };
};

/** Heading and content of the web page that a shared question leads to. */
export const questionPage = (world: World, permatitle: string): [string, string] | undefined => {
  const found = findQuestion(world, permatitle);
  if (!found) return undefined;
  // Question and answer arrive as HTML and go in unchanged, while the title is plain text and must
  // be escaped.
  const { title, question, answer } = recordOf(world, found);
  const { name, expertise } = found.expert;
  return [
    title,
    `<article><span class="label">${expertise}</span><h1>${escapeHtml(title)}</h1>${question}
${answer ? `<h2>${name} answers</h2>${answer}` : `<p class="byline">${name} has not answered yet.</p>`}</article>`,
  ];
};
