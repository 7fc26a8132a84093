import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsEvents, useFirstEdit } from '../../../analytics';
import { recordsOfList } from '../../../core';
import { WeatherApi } from '../../../framework';
import { toSearchResult } from '../mappers';
import type { WeatherSearchResult } from '../types';

const AFTER_LAST_EDIT = 500;

interface Outcome {
  status: 'idle' | 'searching' | 'searched';
  results: WeatherSearchResult[];
}

const idle: Outcome = { status: 'idle', results: [] };

/** A search that fails has found nothing. */
const placesNamed = (text: string) =>
  WeatherApi.search(text.trim())
    .then((answer) => recordsOfList(answer).map(toSearchResult))
    .catch(() => []);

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
    const results = await placesNamed(query);
    if (search === newest.current) setOutcome({ status: 'searched', results });
  };

  return {
    ...outcome,
    text,
    change: (edited: string) => {
      clearTimeout(timer.current);
      noteEdit();
      setText(edited);
      timer.current = setTimeout(performSearch, AFTER_LAST_EDIT, edited);
    },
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
