import { useEffect, useRef } from 'react';
import { dispatch, getState, useSelector } from '../../core';
import { ExpertsActions } from '../actions';
import { useCategory, useFetchQuestions } from '../hooks';
import {
  getExpertQuestionsWithPermatitle,
  getIsLoadingQuestions,
  getQuestionsUnder,
  hasFirstPageFailed,
  isFirstPageAwaited,
  selectHasFetchedAllExpertQuestionsByPermatitle,
} from '../selectors';

/** An expert's questions, and the requests that fill their list. */
export const useQuestionList = (permatitle: string, active: boolean) => {
  const category = useCategory();
  const retry = useFetchQuestions(permatitle);
  const questions = useSelector((state) => getQuestionsUnder(state, permatitle, category));
  const hasAny = useSelector((state) => Boolean(getExpertQuestionsWithPermatitle(state, permatitle)?.length));
  const hasFailed = useSelector((state) => hasFirstPageFailed(state, permatitle));

  // A list reports its end once for each length. If a page is on its way then, the next one is asked for after it.
  const isAtEnd = useRef(false);
  const loadNextPage = () => {
    const state = getState();
    if (!questions?.length || selectHasFetchedAllExpertQuestionsByPermatitle(state, permatitle)) return;
    isAtEnd.current = isFirstPageAwaited(state, permatitle) || getIsLoadingQuestions(state);
    if (isAtEnd.current) return;
    dispatch(
      category
        ? ExpertsActions.requestExpertQuestionsByCategoryPermatitlePaging({ category, permatitle })
        : ExpertsActions.requestExpertQuestionsByPermatitlePaging({ permatitle }),
    );
  };
  const isAwaited = useSelector((state) => isFirstPageAwaited(state, permatitle));
  const heldCount = useRef(questions?.length);
  // biome-ignore lint/correctness/useExhaustiveDependencies: waits for a page to come, or for a first one to fail. Where the page changes the length, the list reports its end again by itself.
  useEffect(() => {
    if (isAwaited) return;
    const isOwed = isAtEnd.current && heldCount.current === questions?.length;
    heldCount.current = questions?.length;
    isAtEnd.current = false;
    if (isOwed) loadNextPage();
  }, [questions, isAwaited]);

  // An empty list has no filter control, so the category that emptied it goes when the reader leaves.
  const isDeadEnd = useRef(false);
  isDeadEnd.current = Boolean(category) && questions?.length === 0;
  useEffect(() => {
    if (!active) return;
    return () => {
      if (isDeadEnd.current) dispatch(ExpertsActions.setSelectedCategory({ selectedCategory: null }));
    };
  }, [active]);

  return { questions, hasAny, hasFailed, retry, loadNextPage };
};
