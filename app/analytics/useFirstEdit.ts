import { useRef } from 'react';
import { Analytics } from './dispatcher/Analytics';
import { AnalyticsData, type AnalyticsParameters } from './dispatcher/AnalyticsData';

/** Gives a function to call on every edit of a field. The first call logs the event. */
export const useFirstEdit = (event?: string, params?: AnalyticsParameters) => {
  const isEdited = useRef(false);
  return () => {
    if (event && !isEdited.current) Analytics.logEvent(new AnalyticsData(event, { ...params }));
    isEdited.current = true;
  };
};
