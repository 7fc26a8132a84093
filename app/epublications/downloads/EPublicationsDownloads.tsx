/*
 * Shows the downloads held in the store under two tabs, one for editions and one for pages. Both
 * tabs read the same full list and keep the records of their own type, so the split happens here
 * and not in the store. A tab with records draws them as rows, and one without shows its own text
 * instead. One table drives titles, analytics and filter alike, and the screen component only adds
 * the navigation title and menu.
 */
import { AnalyticsEvents, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { ScreenView } from '../../analytics/ui';
import { useSelector } from '../../core';
import { translate, useTranslation } from '../../i18n';
import { useTheme } from '../../ui';
import { ErrorBoundary, TabView } from '../../ui/ui';
import { EpubEmpty } from '../EpubEmpty';
import { withMenu } from '../menu/KebabButton';
import { Rows } from '../Rows';
import { getAllDownloads } from '../selectors';
import { DownloadTypes } from '../types';
import { PSDownloadListingItem } from './PSDownloadListingItem';

/**
 * Titles and empty texts double as translation keys, so a change of wording here needs the same
 * change in the translations.
 */
const tabs = [
  { title: 'Editions', tab: 'editions', type: DownloadTypes.edition, empty: 'No editions are downloaded yet.' },
  { title: 'Pages', tab: 'pages', type: DownloadTypes.page, empty: 'No pages are downloaded yet.' },
] as const;

const DownloadsListing = ({ tab, type, empty }: (typeof tabs)[number]) => {
  const { t } = useTranslation('ePublications');
  // Filtered after the selector, so that the selector itself doesn't build a new array on each
  // run.
  const downloads = useSelector(getAllDownloads).filter(({ downloadType }) => downloadType === type);
  return (
    <>
      <ScreenView
        analyticsName={AnalyticsScreens.EPUBLICATIONS_DOWNLOADS}
        analyticsParams={{ screenName: FirebaseScreenNames.EPUBLICATIONS_DOWNLOADS, tab }}
      />
      {downloads.length ? (
        <Rows
          draw={(download) => <PSDownloadListingItem download={download} />}
          items={downloads}
          keyOf={({ downloadId }) => downloadId}
        />
      ) : (
        <EpubEmpty icon="download" text={t(empty)} />
      )}
    </>
  );
};

/** What is on the device. Needs neither a connection nor a reader who is signed in. */
export const EPublicationsDownloads = () => {
  const { t } = useTranslation('ePublications');
  const backgroundColor = useTheme().colors.primaryLight;
  return (
    <ErrorBoundary name="EPubDownloadsScreen">
      <TabView
        tabBarStyle={{ backgroundColor }}
        tabs={tabs.map((each) => ({
          title: t(each.title),
          onPressAnalyticsName: AnalyticsEvents.EPUBLICATIONS_DOWNLOADS_TYPE_LINK,
          onPressAnalyticsParams: { tab: each.tab },
          view: <DownloadsListing {...each} key={each.tab} />,
        }))}
      />
    </ErrorBoundary>
  );
};

export const EPublicationsDownloadsScreen = () => <EPublicationsDownloads />;

// A function, so the title is translated when the options are asked for and not once when the
// module loads.
EPublicationsDownloadsScreen.navigationOptions = () => withMenu(translate('ePublications~Downloads'));
