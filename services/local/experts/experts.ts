/*
 * Answers the API's calls for experts, their questions and the search. The handlers share one list
 * of questions per world, and a submitted question joins it at the front, so later replies include
 * it. A list is filtered first, then cut to a page, and only then turned into records by `shown`,
 * which spares the work for entries that aren't sent.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import Type from 'typebox';
import {
  type Expert,
  ExpertApi,
  type ExpertQuestion,
  QuestionApi,
  type QuestionCategory,
  SearchApi,
} from '../../experts';
import { answer, found, page, refuse } from '../answer';
import { drawingAt, drawingRoutes } from '../drawings';
import type { World } from '../twin';
import { findQuestion, type Question, questionsOf, recordOf, toQuestion } from './asked';
import { type Person, people } from './people';

const SEARCH_PAGE = 10;
const RECENT = 5;

/**
 * The first letters of the first and last words, without a leading "Dr". A name of one word gives
 * its letter twice.
 */
const initials = (name: string) => {
  const words = name.replace(/^Dr /, '').split(' ');
  return `${words[0]?.[0]}${words.at(-1)?.[0]}`;
};

/** A site with a columnist has nobody else. Every other one has the health title's panel. */
const expertsOf = (siteName: string) => {
  // Only the site's name is lowered, so `columnOf` has to be written in lower case.
  const columnists = people.filter(({ columnOf }) => columnOf === siteName.toLowerCase());
  return columnists.length ? columnists : people.filter(({ columnOf }) => !columnOf);
};

/** "nights/waking" stands under "nights"; a category counts the questions of those below it. */
function categoriesOf(questions: Question[], above = ''): QuestionCategory[] {
  // `above` is empty or ends in a slash. A question filed directly under "nights" doesn't start
  // with "nights/", so it adds no child, and the recursion stops where nothing lies deeper.
  const below = questions.filter(({ category }) => category.startsWith(above)).map(({ category }) => category);
  // The next part of each path, once: "nights/waking" gives "nights" at the top and "waking" below
  // "nights/". Readers' questions have an empty category and drop out here.
  const names = new Set(below.map((category) => category.slice(above.length).split('/')[0] ?? '').filter(Boolean));
  return [...names].map((name) => {
    const path = above + name;
    return {
      id: path,
      name: name.charAt(0).toUpperCase() + name.slice(1).replaceAll('-', ' '),
      path,
      count: questions.filter((question) => isUnder(question, path)).length,
      children: categoriesOf(questions, `${path}/`),
    };
  });
}
/**
 * An empty path takes in every question. The slash keeps a category such as "nights-out" from
 * counting under "nights".
 */
const isUnder = ({ category }: Question, path: string) => !path || category === path || category.startsWith(`${path}/`);

/** Experts answer questions in a section of the content service. */
export function expertRoutes(app: FastifyInstance, world: World) {
  drawingRoutes(app);
  // A function, called anew for each request. Submitting relies on getting the same array back,
  // since it changes that array in place.
  const questions = questionsOf(world);

  // Depends on the initials alone, so experts who share them share a drawing.
  const portrait = (request: FastifyRequest, name: string) => drawingAt(request, `portrait/${initials(name)}`);
  const personAt = (permatitle: string) =>
    found(
      people.find((person) => person.permatitle === permatitle),
      `The expert ${permatitle}`,
    );
  // Takes the request first, so that the result can be handed straight to `map`. The id is the
  // person's position in `people`, counted from 1, and changes if that list is reordered.
  const asExpert =
    (request: FastifyRequest) =>
    (person: Person): Expert => ({
      expertId: `expert-${people.indexOf(person) + 1}`,
      permatitle: person.permatitle,
      displayname: person.name,
      expertise: person.expertise,
      thumbnailUrl: portrait(request, person.name),
      fullBio: person.bio,
      expertGroup: person.group,
      expertStats: { questionsViewTotal: person.views },
      active: !person.isRetired,
    });
  const shown =
    (request: FastifyRequest) =>
    (question: Question): ExpertQuestion => ({
      ...recordOf(world, question),
      expertThumbnailUrl: portrait(request, question.expert.name),
    });

  const ofExpert = (permatitle: string) => {
    // Looked up before filtering, so that an unknown expert isn't taken for one without questions.
    // Comparing objects works because a question holds the very entry from `people`.
    const person = personAt(permatitle);
    return questions().filter(({ expert }) => expert === person);
  };
  /** A page past the last one doesn't exist; an expert without questions has an empty first page. */
  const pageOf = (list: Question[], pageNumber: number, pageSize: number) => {
    const entries = page(list, pageNumber, pageSize);
    // With 12 questions and pages of 10, page 2 has two entries and page 3 is refused. The search
    // doesn't come through here and replies with empty results instead.
    if (!entries.length && pageNumber > 1) refuse(404, `There is no page ${pageNumber}`);
    return entries;
  };
  /** Among the panel's questions, from whichever site. */
  const search = (request: FastifyRequest, term: string, pageNumber = 1, pageSize = SEARCH_PAGE) => {
    // A blank term leaves no words, and then every question of the panel is a hit.
    const words = term.toLowerCase().split(/\s+/).filter(Boolean);
    const hits = questions().filter(({ expert, title, text, answer: given }) => {
      // Link targets are taken out of the answer, so a word matches the text of a link but not the
      // address behind it.
      const all = `${expert.expertise} ${title} ${text} ${given.replace(/\]\(.+?\)/g, '')}`.toLowerCase();
      // All words must occur, in any order and also as parts of longer words. Columnists'
      // questions are left out.
      return !expert.columnOf && words.every((word) => all.includes(word));
    });
    return {
      results: page(hits, pageNumber, pageSize).map(shown(request)),
      canLoadMore: hits.length > pageNumber * pageSize,
    };
  };

  answer(app, ExpertApi, {
    v1ExpertSiteSiteNameGet: (siteName, { request }) =>
      world.scene === 'empty-site' ? [] : expertsOf(siteName).map(asExpert(request)),
    v1ExpertPermatitlePermatitleGet: (permatitle, { request }) => asExpert(request)(personAt(permatitle)),
  });

  answer(
    app,
    QuestionApi,
    {
      // Unanswered questions go before the cut to five; new ones stand at the front of the list
      // and would otherwise use up the places.
      v1QuestionRecentAskedExpertPermatitlePermatitleGet: (permatitle, { request }) =>
        ofExpert(permatitle)
          .filter((question) => question.answer)
          .slice(0, RECENT)
          .map(shown(request)),
      v1QuestionExpertPermatitlePermatitleGet: (permatitle, pageSize, pageNumber, { request }) =>
        pageOf(ofExpert(permatitle), pageNumber, pageSize).map(shown(request)),
      v1QuestionCategoryPermatitleCategoryGet: (permatitle, category, pageSize, pageNumber, { request }) => {
        const inCategory = ofExpert(permatitle).filter((question) => isUnder(question, category));
        return pageOf(inCategory, pageNumber, pageSize).map(shown(request));
      },
      // Built from this expert's questions only, so the counts are not those of the whole panel.
      v1QuestionCategoryPermatitleGet: (permatitle) => categoriesOf(ofExpert(permatitle)),
      v1QuestionPermatitlePermatitleGet: (permatitle, { request }) =>
        shown(request)(found(findQuestion(world, permatitle), `The question ${permatitle}`)),
      v1QuestionSubmitPost: ({ title, question, expertPermatitle }) => {
        // The number is taken before the question goes in: with 40 in the list it becomes
        // question-41. Numbers stay unique because questions are only ever added here. The empty
        // category marks it as a reader's, and with no fourth entry in the row its answer is
        // empty.
        questions().unshift(toQuestion(personAt(expertPermatitle), ['', title, question], questions().length + 1));
        return { success: true };
      },
    },
    {
      v1QuestionSubmitPost: Type.Object(
        {
          title: Type.String({ minLength: 1 }),
          question: Type.String({ minLength: 1 }),
          expertId: Type.String(),
          expertPermatitle: Type.String({ minLength: 1 }),
          postedByEmail: Type.Optional(Type.String()),
        },
        { additionalProperties: false },
      ),
    },
  );

  answer(app, SearchApi, {
    v1SearchSearchTermGet: (term, pageNumber, pageSize, { request }) => search(request, term, pageNumber, pageSize),
    // The site makes no difference to the result: both searches cover the same panel.
    v1SearchDomainDomainNameSearchTermGet: (_site, term, pageNumber, pageSize, { request }) =>
      search(request, term, pageNumber, pageSize),
  });
}
