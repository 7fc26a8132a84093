import isEqual from 'fast-deep-equal';
import { useEffect } from 'react';
import { AnalyticsEvents, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { ScreenView } from '../../analytics/ui';
import { dispatch, getState, useSelector } from '../../core';
import type { RootState } from '../../core/types';
import { useTheme } from '../../ui';
import { TabView } from '../../ui/ui';
import { ePublicationsApiKeyRequested } from '../actions';
import { getDeeplinkTab, getPublications, getTabs, isKeyAwaited, isKeyMissing } from '../selectors';
import { EPublicationsListing } from './EPublicationsListing';

/** Each tile follows its own title: what one of them loads draws neither the tabs nor the list again. */
const idsByKind = (state: RootState) =>
  Object.fromEntries(
    Object.entries(getPublications(state)).map(([kind, titles]) => [kind, titles.map(({ id }) => ({ id }))]),
  );

/** A tab for each kind of title that has any. */
export const PublicationsTabView = () => {
  const publications = useSelector(idsByKind, isEqual);
  const tabs = useSelector(getTabs, isEqual).filter(({ type }) => publications[type]?.length);
  const updatingApiKey = useSelector(isKeyAwaited);
  useEffect(() => {
    // The request of the start has failed, and nothing else would ask again.
    if (isKeyMissing(getState())) dispatch(ePublicationsApiKeyRequested());
  }, []);
  const linked = useSelector(getDeeplinkTab)?.toLowerCase();
  const backgroundColor = useTheme().colors.primaryLight;
  // The tab view reads its start tab once, so it is made only when there are tabs.
  if (tabs.length === 0) return null;
  return (
    <TabView
      startTab={tabs.findIndex(({ title }) => linked?.startsWith(title.toLowerCase()))}
      tabBarStyle={{ backgroundColor }}
      tabs={tabs.map(({ title, type }) => ({
        title,
        onPressAnalyticsName: AnalyticsEvents.EPUBLICATIONS_CURRENT_LINK,
        onPressAnalyticsParams: { tab: type },
        view: (
          <>
            <ScreenView
              analyticsName={AnalyticsScreens.EPUBLICATIONS}
              analyticsParams={{ screenName: FirebaseScreenNames.EPUBLICATIONS, tab: type }}
            />
            <EPublicationsListing
              epublications={publications[type] ?? []}
              key={type}
              type={type}
              updatingApiKey={updatingApiKey}
            />
          </>
        ),
      }))}
    />
  );
};
