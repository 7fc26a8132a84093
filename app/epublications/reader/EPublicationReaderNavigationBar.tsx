import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Spinner, TrackedTouchable } from '../../ui/ui';
import { Arrow } from '../drawings';
import type { EPubDetails } from '../types';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ePublicationReaderNavigationBar', {
  bar: { height: 43, flexDirection: 'row', borderTopWidth: 1, borderTopColor: Colors.backgroundDefault },
  start: { flex: 1, justifyContent: 'center', alignItems: 'flex-start', paddingStart: 20 },
  end: { flex: 1, justifyContent: 'center', alignItems: 'flex-end', paddingEnd: 20 },
  centre: { flex: 2, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 20 },
  pages: { ...FontStyles.bold, fontSize: FontSizes.h5, fontVariant: ['tabular-nums'], color: Colors.textDark },
});

interface NavigationBarProps {
  epubDetails: EPubDetails;
  /** From 1. */
  currentPage: number;
  /** 0 until the edition is loaded. */
  totalPages: number;
  goToFirstPage: () => void;
  goToPrevPage: () => void;
  goToNextPage: () => void;
  goToLastPage: () => void;
  goToPage: () => void;
}

export const EPublicationReaderNavigationBar = ({
  epubDetails,
  currentPage,
  totalPages,
  ...go
}: NavigationBarProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('reader');
  const analyticsParams = { ...epubDetails, page: currentPage };
  const arrow = (to: ComponentProps<typeof Arrow>['to'], label: string, analyticsName: string, onPress: () => void) => (
    <TrackedTouchable
      accessibilityLabel={label}
      analyticsName={analyticsName}
      analyticsParams={analyticsParams}
      onPress={onPress}
      style={to === 'first' || to === 'previous' ? styles.start : styles.end}
    >
      <Arrow to={to} />
    </TrackedTouchable>
  );
  return (
    <View style={styles.bar}>
      {arrow('first', t('First page'), AnalyticsEvents.EPUBLICATIONS_FIRST_PAGE_LINK, go.goToFirstPage)}
      {arrow('previous', t('Previous page'), AnalyticsEvents.EPUBLICATIONS_PREVIOUS_PAGE_LINK, go.goToPrevPage)}
      <TrackedTouchable
        analyticsName={AnalyticsEvents.EPUBLICATIONS_NAV_PAGE_SELECT}
        analyticsParams={analyticsParams}
        onPress={go.goToPage}
        style={styles.centre}
      >
        {totalPages ? (
          <Text style={styles.pages}>{`${currentPage}/${totalPages}`}</Text>
        ) : (
          <Spinner color={colors.accent} />
        )}
      </TrackedTouchable>
      {arrow('next', t('Next page'), AnalyticsEvents.EPUBLICATIONS_NEXT_PAGE_LINK, go.goToNextPage)}
      {arrow('last', t('Last page'), AnalyticsEvents.EPUBLICATIONS_LAST_PAGE_LINK, go.goToLastPage)}
    </View>
  );
};
