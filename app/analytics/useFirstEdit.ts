import { useRef } from 'react';
import { Analytics } from './dispatcher/Analytics';
import { AnalyticsData } from './dispatcher/AnalyticsData';

/** Gives a function to call on every edit of a field. The first call logs the event. */
export const useFirstEdit = (event?: string) => {
  const isEdited = useRef(false);
  return () => {
    if (event && !isEdited.current) Analytics.logEvent(new AnalyticsData(event));
    isEdited.current = true;
  };
};
