/*
 * Draws the bar under which an edition is paged: two arrows on each side and, between them, the
 * page number or a spinner while the count is 0. The bar holds no page of its own; presses call
 * the functions given by the reader, and the new page comes back as a prop. The arrows get a ref
 * to the latest props in place of the props themselves, so they needn't be drawn again at each
 * turn.
 */
import { memo, type RefObject, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Spinner, Touchable, TrackedTouchable } from '../../ui/ui';
import { logEditionEvent } from '../analytics';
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

/**
 * For each arrow its label, its event and the name of the prop to call. `as const` keeps that name
 * a literal type, without which `bar.current[go]` would not type-check.
 */
const arrows = {
  first: ['First page', AnalyticsEvents.EPUBLICATIONS_FIRST_PAGE_LINK, 'goToFirstPage'],
  previous: ['Previous page', AnalyticsEvents.EPUBLICATIONS_PREVIOUS_PAGE_LINK, 'goToPrevPage'],
  next: ['Next page', AnalyticsEvents.EPUBLICATIONS_NEXT_PAGE_LINK, 'goToNextPage'],
  last: ['Last page', AnalyticsEvents.EPUBLICATIONS_LAST_PAGE_LINK, 'goToLastPage'],
} as const;

/** Reads the page when it is pressed, so that a turn doesn't draw it again. */
const ArrowButton = memo(({ to, bar }: { to: keyof typeof arrows; bar: RefObject<NavigationBarProps> }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('reader');
  const [label, event, go] = arrows[to];
  const turn = () => {
    // Logged before the turn, so the page is the one being left: "next" pressed on page 5 logs 5.
    logEditionEvent(event, bar.current.epubDetails, { page: bar.current.currentPage });
    bar.current[go]();
  };
  return (
    <Touchable
      accessibilityLabel={t(label)}
      accessibilityRole="button"
      onPress={turn}
      style={to === 'first' || to === 'previous' ? styles.start : styles.end}
    >
      <Arrow to={to} />
    </Touchable>
  );
});

export const EPublicationReaderNavigationBar = (props: NavigationBarProps) => {
  const { epubDetails, currentPage, totalPages, goToPage } = props;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const bar = useRef(props);
  // Without a dependency list this runs after each drawing of the bar, so a press finds the
  // current page and callbacks. The ref object itself stays the same, which is what lets `memo`
  // skip the arrows; passing `props` directly would defeat it.
  useEffect(() => {
    bar.current = props;
  });
  return (
    <View style={styles.bar}>
      <ArrowButton bar={bar} to="first" />
      <ArrowButton bar={bar} to="previous" />
      <TrackedTouchable
        analyticsName={AnalyticsEvents.EPUBLICATIONS_NAV_PAGE_SELECT}
        analyticsParams={{ ...epubDetails, page: currentPage }}
        onPress={goToPage}
        style={styles.centre}
      >
        {totalPages ? (
          <Text style={styles.pages}>{`${currentPage}/${totalPages}`}</Text>
        ) : (
          <Spinner color={colors.accent} />
        )}
      </TrackedTouchable>
      <ArrowButton bar={bar} to="next" />
      <ArrowButton bar={bar} to="last" />
    </View>
  );
};
