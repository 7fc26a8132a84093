/*
 * Runs the search behind a text field. An edit starts a timer, and a submit or retry searches at
 * once; both end in performSearch, which shows the searching state, awaits the answer and puts it
 * in place unless something newer has begun. Clearing uses the same startOver step, so it also
 * cancels the timer and outdates a search under way.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsEvents, useFirstEdit } from '../../../analytics';
import { recordsOfList } from '../../../core';
import { WeatherApi } from '../../../framework';
import { toSearchResult } from '../mappers';
import type { WeatherSearchResult } from '../types';

/**
 * In milliseconds: edits at 0 and 300 lead to one search, at 800.
 */
const AFTER_LAST_EDIT = 500;

interface Outcome {
  status: 'idle' | 'searching' | 'searched' | 'failed';
  results: WeatherSearchResult[];
}

const idle: Outcome = { status: 'idle', results: [] };

const outcomeOf = (text: string) =>
  WeatherApi.search(text.trim()).then(
    (answer): Outcome => ({ status: 'searched', results: recordsOfList(answer).map(toSearchResult) }),
  );

/** The field's text and what was found for it. Only the newest search counts, and none after a clear. */
export const useLocationSearch = () => {
  const [text, setText] = useState('');
  const [outcome, setOutcome] = useState(idle);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(0);
  const noteEdit = useFirstEdit(AnalyticsEvents.WEATHER_INTERACTED);

  useEffect(() => () => clearTimeout(timer.current), []);

  const startOver = (next: Outcome) => {
    clearTimeout(timer.current);
    setOutcome(next);
    return ++newest.current;
  };

  const performSearch = async (query: string) => {
    const search = startOver({ status: 'searching', results: [] });
    const found = await outcomeOf(query).catch((): Outcome => ({ status: 'failed', results: [] }));
    // If search 1 answers after search 2 has begun, 1 is not 2 and its outcome is dropped, a
    // failure likewise.
    if (search === newest.current) setOutcome(found);
  };

  return {
    ...outcome,
    text,
    change: (edited: string) => {
      clearTimeout(timer.current);
      noteEdit();
      setText(edited);
      // The text is passed along, since the state in this closure is still the one before the
      // edit.
      timer.current = setTimeout(performSearch, AFTER_LAST_EDIT, edited);
    },
    retry: () => performSearch(text),
    submit: (submitted: string) => {
      setText(submitted);
      performSearch(submitted);
    },
    clear: () => {
      startOver(idle);
      setText('');
      Keyboard.dismiss();
    },
  };
};
