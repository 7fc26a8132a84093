import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { v4 as uuid } from 'uuid';
import { dispatch } from '../../core';
import { Analytics } from '../dispatcher/Analytics';
import type { AnalyticsParameters } from '../dispatcher/AnalyticsData';
import { AnalyticsParams } from '../names';
import { AnalyticsPipelineActions } from './actions';

interface ScreenViewProps {
  analyticsName: string;
  analyticsParams: AnalyticsParameters;
}

/** The same screen again is no new view; another page of its tabs is. */
const isNewView = ({ analyticsName, analyticsParams }: ScreenViewProps) => {
  const current = Analytics.currentScreen;
  if (current?.analyticsName !== analyticsName) return true;
  return current.analyticsParams?.[AnalyticsParams.TAB] !== analyticsParams[AnalyticsParams.TAB];
};

/** Draws nothing. A screen, or each page of a screen with tabs, places one to report itself. */
export const ScreenView = (props: ScreenViewProps) => {
  const pageViewUUID = uuid();
  const check = useCallback(() => {
    if (!isNewView(props)) return;
    const { analyticsName, analyticsParams } = props;
    dispatch(
      AnalyticsPipelineActions.screenView({
        name: analyticsName,
        analyticsName,
        analyticsParams: { ...analyticsParams },
        pageViewUUID,
      }),
    );
  }, [pageViewUUID, props]);
  // Runs on focus, and again after each drawing while the screen keeps it: a dialog may have been looked at between.
  useFocusEffect(check);
  return null;
};
