// The service's answers, and what comes back from storage, as records that the screens can trust.
import { asText, isRecord, recordsOfList } from '../core';
import type { Expert, ExpertQuestionRecord, ExpertSearchResults, QuestionCategory } from './types';

/**
 * Throws when the answer as a whole has the wrong shape, so the caller gets an error and not a
 * record full of blanks.
 */
const recordOf = (answer: unknown) => {
  if (!isRecord(answer)) throw new Error('The answer is no record');
  return answer;
};

/**
 * Text that is no number gives NaN, which `||` turns into 0: "42" becomes 42 and "n/a" becomes 0.
 */
const asCount = (value: unknown) => Number(asText(value)) || 0;

/**
 * Builds each expert field by field, so fields not named here are dropped. Without a record of
 * statistics the view total is 0.
 */
export const toExperts = (answer: unknown): Expert[] =>
  recordsOfList(answer).map((expert) => ({
    expertId: asText(expert.expertId),
    permatitle: asText(expert.permatitle),
    displayname: asText(expert.displayname),
    expertise: asText(expert.expertise),
    thumbnailUrl: asText(expert.thumbnailUrl),
    fullBio: asText(expert.fullBio),
    expertGroup: asText(expert.expertGroup),
    expertStats: {
      questionsViewTotal: isRecord(expert.expertStats) ? asCount(expert.expertStats.questionsViewTotal) : 0,
    },
    active: Boolean(expert.active),
  }));

/**
 * Only an answer that is no record throws. Single fields are coerced, so the flag `answered` is a
 * real boolean even if it was left out.
 */
export const toQuestion = (answer: unknown): ExpertQuestionRecord => {
  const question = recordOf(answer);
  return {
    questionId: asText(question.questionId),
    questionPermatitle: asText(question.questionPermatitle),
    expertPermatitle: asText(question.expertPermatitle),
    title: asText(question.title),
    question: asText(question.question),
    questionTextShort: asText(question.questionTextShort),
    answered: Boolean(question.answered),
    answer: asText(question.answer),
    expertThumbnailUrl: asText(question.expertThumbnailUrl),
    expertExpertise: asText(question.expertExpertise),
  };
};

export const toQuestions = (answer: unknown) => recordsOfList(answer).map(toQuestion);

/**
 * A record whose `results` are missing or null counts as an empty page, and a missing
 * `canLoadMore` means there is no further one.
 */
export const toSearchResults = (answer: unknown): ExpertSearchResults => {
  const { results, canLoadMore } = recordOf(answer);
  return { results: toQuestions(results ?? []), canLoadMore: Boolean(canLoadMore) };
};

/**
 * Calls itself for the children, so a tree of any depth is read. Children that aren't an array
 * become an empty list, which ends the descent.
 */
export const toCategories = (answer: unknown): QuestionCategory[] =>
  recordsOfList(answer).map((category) => ({
    id: asText(category.id),
    name: asText(category.name),
    path: asText(category.path),
    count: asCount(category.count),
    children: Array.isArray(category.children) ? toCategories(category.children) : [],
  }));
