/*
 * Supplies tests with experts, questions and a category, running raw records through toExperts and
 * toQuestions so that they have the shape those functions give.
 */
import { toExperts, toQuestions } from './records';

/**
 * The cast to a pair gives both names a definite type. Ann alone has a group, and Ben alone has a
 * count of views.
 */
export const [ann, ben] = toExperts([
  {
    expertId: '1',
    permatitle: 'Ann',
    displayname: 'Dr Ann',
    expertise: 'Skin care',
    expertGroup: 'Body',
    active: true,
  },
  { expertId: '2', permatitle: 'ben', displayname: 'Ben', expertStats: { questionsViewTotal: 50 } },
]) as [ReturnType<typeof toExperts>[0], ReturnType<typeof toExperts>[0]];

/** So many of Ann's questions, numbered from 1: "rash 1", "rash 2", … */
export const questions = (count: number, word = 'rash') =>
  toQuestions(
    Array.from({ length: count }, (_, index) => ({
      questionId: `${word}-${index + 1}`,
      questionPermatitle: `${word}-${index + 1}`,
      expertPermatitle: 'Ann',
      title: `${word} ${index + 1}`,
      question: `<p>${word} ${index + 1}</p>`,
    })),
  );

export const category = { id: 'a', name: 'Acne', path: 'skin/acne', count: 0, children: [] };
