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
import { type Person, people, questions as seeds } from './people';

const SITES = ['vitorin', 'zentora'];
const SEARCH_PAGE = 10;
const RECENT = 5;

const slug = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^a-z\d]+/g, '-')
    .replace(/^-|-$/g, '');
const initials = (name: string) => {
  const [first = '', last = ''] = name.replace(/^Dr /, '').split(' ');
  return first.charAt(0) + last.charAt(0);
};
const html = (text: string) => `<p>${text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</p>`;

interface Question extends ExpertQuestion {
  category: string;
}

const seedQuestions = (): Question[] =>
  seeds.map(([expertPermatitle, category, title, question, given], index) => ({
    questionId: `question-${index + 1}`,
    questionPermatitle: slug(title),
    expertPermatitle,
    title,
    question: html(question),
    questionTextShort: question,
    answered: Boolean(given),
    answer: given ? html(given) : '',
    expertThumbnailUrl: '',
    expertExpertise: people.find(({ permatitle }) => permatitle === expertPermatitle)?.expertise ?? '',
    category,
  }));

/** "nights/waking" stands under "nights"; a category counts the questions of those below it. */
function categoriesOf(questions: Question[], above = ''): QuestionCategory[] {
  const below = questions.filter(({ category }) => category.startsWith(above)).map(({ category }) => category);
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
const isUnder = ({ category }: Question, path: string) => !path || category === path || category.startsWith(`${path}/`);

/** Experts answer questions in a section of the content service. */
export function expertRoutes(app: FastifyInstance, world: World) {
  drawingRoutes(app);
  const questions = world.seeded(seedQuestions);

  const portrait = (request: FastifyRequest, name: string) => drawingAt(request, `portrait/${initials(name)}`);
  const personAt = (permatitle: string) =>
    found(
      people.find((person) => person.permatitle === permatitle),
      `The expert ${permatitle}`,
    );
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
      active: true,
    });
  const shown =
    (request: FastifyRequest) =>
    ({ category: _, ...question }: Question): ExpertQuestion => ({
      ...question,
      expertThumbnailUrl: portrait(request, personAt(question.expertPermatitle).name),
    });

  const ofExpert = (permatitle: string) => {
    personAt(permatitle);
    return questions().filter((question) => question.expertPermatitle === permatitle);
  };
  /** A page past the last one doesn't exist; an expert without questions has an empty first page. */
  const pageOf = (list: Question[], pageNumber: number, pageSize: number) => {
    const entries = page(list, pageNumber, pageSize);
    if (!entries.length && pageNumber > 1) refuse(404, `There is no page ${pageNumber}`);
    return entries;
  };
  const search = (term: string, pageNumber = 1, pageSize = SEARCH_PAGE) => {
    const words = term.toLowerCase().split(/\s+/).filter(Boolean);
    const hits = questions().filter(({ title, question, answer: given }) => {
      const text = `${title} ${question} ${given}`.toLowerCase();
      return words.every((word) => text.includes(word));
    });
    return { hits: page(hits, pageNumber, pageSize), canLoadMore: hits.length > pageNumber * pageSize };
  };

  answer(app, ExpertApi, {
    v1ExpertSiteSiteNameGet: (siteName, { request }) =>
      world.scene !== 'empty-site' && SITES.includes(siteName.toLowerCase()) ? people.map(asExpert(request)) : [],
    v1ExpertPermatitlePermatitleGet: (permatitle, { request }) => asExpert(request)(personAt(permatitle)),
  });

  answer(
    app,
    QuestionApi,
    {
      v1QuestionRecentAskedExpertPermatitlePermatitleGet: (permatitle, { request }) =>
        ofExpert(permatitle)
          .filter(({ answered }) => answered)
          .slice(0, RECENT)
          .map(shown(request)),
      v1QuestionExpertPermatitlePermatitleGet: (permatitle, pageSize, pageNumber, { request }) =>
        pageOf(ofExpert(permatitle), pageNumber, pageSize).map(shown(request)),
      v1QuestionCategoryPermatitleCategoryGet: (permatitle, category, pageSize, pageNumber, { request }) => {
        const inCategory = ofExpert(permatitle).filter((question) => isUnder(question, category));
        return pageOf(inCategory, pageNumber, pageSize).map(shown(request));
      },
      v1QuestionCategoryPermatitleGet: (permatitle) => categoriesOf(ofExpert(permatitle)),
      v1QuestionPermatitlePermatitleGet: (permatitle, { request }) => {
        const question = questions().find((each) => each.questionPermatitle === permatitle);
        return shown(request)(found(question, `The question ${permatitle}`));
      },
      v1QuestionSubmitPost: ({ title, question, expertPermatitle }) => {
        const { expertise } = personAt(expertPermatitle);
        questions().unshift({
          questionId: `question-${questions().length + 1}`,
          questionPermatitle: slug(`${title} ${questions().length + 1}`),
          expertPermatitle,
          title,
          question: html(question),
          questionTextShort: question,
          answered: false,
          answer: '',
          expertThumbnailUrl: '',
          expertExpertise: expertise,
          category: '',
        });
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
    v1SearchSearchTermGet: (term, pageNumber, pageSize, { request }) => {
      const { hits, canLoadMore } = search(term, pageNumber, pageSize);
      return { results: hits.map(shown(request)), canLoadMore };
    },
    v1SearchDomainDomainNameSearchTermGet: (siteName, term, pageNumber, pageSize, { request }) => {
      const { hits, canLoadMore } = search(term, pageNumber, pageSize);
      return SITES.includes(siteName.toLowerCase())
        ? { results: hits.map(shown(request)), canLoadMore }
        : { results: [], canLoadMore: false };
    },
  });
}
