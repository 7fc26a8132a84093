import { useRef } from 'react';
import { Analytics, AnalyticsData } from '../analytics';

/** Gives a function to call on every edit of a field. The first call logs the event. */
export const useFirstEdit = (event: string) => {
  const isEdited = useRef(false);
  return () => {
    if (!isEdited.current) Analytics.logEvent(new AnalyticsData(event, {}));
    isEdited.current = true;
  };
};
