/*
 * Draws a modal with a row for each item of a constant table; pressing a row navigates to the
 * route that the item's creator builds. Labels come from the ePublications translations, looked up
 * by title.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { OrvoModal, TrackedTouchable } from '../../ui/ui';

const STYLE = ThemeManager.defineComponent('ePublicationsKebabMenuModal', {
  container: { paddingHorizontal: 32, paddingBottom: 16 },
  entry: { padding: 8, marginBottom: 8, minHeight: 44, justifyContent: 'center' },
  text: { ...Themed.FontStyles.bold, fontSize: Themed.FontSizes.h4, color: Themed.Colors.textDark },
});

/**
 * The title is both the translation key and the React key of its row, so two entries may not share
 * one. `route` holds the creator uncalled; the press calls it, so no action is built while
 * drawing.
 */
const entries = [
  {
    title: 'Downloads',
    event: AnalyticsEvents.EPUBLICATIONS_DOWNLOADS_LINK,
    route: RouteActions.EPublicationsDownloads,
  },
  {
    title: 'Bookmarks',
    event: AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_LINK,
    route: RouteActions.EPublicationsBookmarks,
  },
] as const;

export const EPublicationsKebabMenuModal = () => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('ePublications');
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.EPUBLICATIONS_KEBAB_CLOSE} isSmallCloseButton>
      <View style={styles.container}>
        {entries.map(({ title, event, route }) => (
          <TrackedTouchable analyticsName={event} key={title} onPress={() => navigateTo(route())} style={styles.entry}>
            <Text style={styles.text}>{t(title)}</Text>
          </TrackedTouchable>
        ))}
      </View>
    </OrvoModal>
  );
};
