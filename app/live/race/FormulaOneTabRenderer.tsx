/*
 * Decides what a race page shows: a loading notice, an apology, a not-started notice, or the
 * session itself. The session is one scrolling list whose header is the leaderboard, whose items
 * are the commentary and whose footer leads back to the top. Remarks are turned into posts so that
 * the ordinary live feed item can draw them, and they are let in a batch at a time.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { ZQUtils } from '../../core';
import type { PostModel } from '../../framework';
import { useTranslation } from '../../i18n';
import { Icons, rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import type { Failure } from '../formulaOne/actions';
import type { FormulaOneSessionModel } from '../formulaOne/records';
import { hasContent, hasRows } from '../formulaOne/sessions';
import { LiveArticleFeedRenderItem, LiveEmbedType } from '../posts/LiveArticleFeedRenderItem';
import { Divider } from '../posts/pieces';
import { bold } from '../style';
import { type Columns, FormulaOneLeaderboard } from './FormulaOneLeaderboard';
import { FormulaOneNotStarted, Notice } from './notices';
import type { Tracked } from './tabs';

const STYLE = ThemeManager.defineComponent('FormulaOne.TabRenderer', {
  list: { backgroundColor: Themed.Colors.backgroundLight },
  content: rowColumn,
});
/**
 * With row-reverse the text, though first in the markup, stands at the right edge and the arrow to
 * its left.
 */
const TO_TOP_STYLE = ThemeManager.defineComponent('FormulaOne.ScrollToTop', {
  container: { flexDirection: 'row-reverse', alignItems: 'center', gap: 4, padding: 16 },
  text: { ...bold, fontSize: 14 },
});

const COMMENTS_A_PAGE = 10;

/**
 * Gets its scrolling as a prop because the reference to the list is held by SessionDisplay.
 */
const FormulaOneScrollToTop = ({ analyticsParams, scrollToTop }: Tracked & { scrollToTop: () => void }) => {
  const styles = useStyle(TO_TOP_STYLE);
  const { t } = useTranslation('formulaOne');
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.FORMULA_ON_GOTO_TOP}
      analyticsParams={analyticsParams}
      onPress={scrollToTop}
      style={styles.container}
    >
      <Text style={styles.text}>{t('Return to Top')}</Text>
      <Icon color={styles.text.color} name={Icons.chevron_up} size={25} />
    </TrackedTouchable>
  );
};

interface SessionDisplayProps extends Columns, Tracked {
  session: FormulaOneSessionModel;
}

/**
 * Both the number of remarks shown and the leaderboard's page live below this point. A switch to
 * the loading notice unmounts them, so afterwards the reader starts again with the first batch and
 * the first page.
 */
const SessionDisplay = ({ session, analyticsParams, ...columns }: SessionDisplayProps) => {
  // The defaults stand in for undefined fields only, giving the leaderboard a list and the feed
  // item an id in any case.
  const { commentary, leaderboards = [], raceId = '' } = session;
  const styles = useStyle(STYLE);
  const list = useRef<FlatList<PostModel>>(null);
  // Needs no dependencies, as it reads the reference only when pressed; until the list is mounted
  // it does nothing.
  const scrollToTop = useCallback(() => list.current?.scrollToOffset({ offset: 0, animated: true }), []);
  // Goes up in steps and may pass the end: with 23 remarks it runs 10, 20, 30, and slice then
  // returns all 23. At 30 the check in onEndReached fails, so it stops growing.
  const [shown, setShown] = useState(COMMENTS_A_PAGE);
  // Two remarks can have the same time, so their place tells them apart.
  const posts = useMemo(
    () =>
      (commentary ?? []).map(
        ({ commentaryText, lapOrTime }, id): PostModel => ({
          id,
          text: commentaryText,
          postDate: lapOrTime,
          embedType: LiveEmbedType.TEXT,
        }),
      ),
    [commentary],
  );

  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={posts.slice(0, shown)}
      ItemSeparatorComponent={Divider}
      ListFooterComponent={<FormulaOneScrollToTop analyticsParams={analyticsParams} scrollToTop={scrollToTop} />}
      ListHeaderComponent={
        <FormulaOneLeaderboard
          {...columns}
          analyticsParams={analyticsParams}
          itemsPerPage={5}
          leaderboard={leaderboards}
        />
      }
      onEndReached={() => shown < posts.length && setShown(shown + COMMENTS_A_PAGE)}
      onEndReachedThreshold={0.5}
      overScrollMode={ZQUtils.disableOverScrollForAndroid()}
      ref={list}
      renderItem={({ item }) => (
        <LiveArticleFeedRenderItem
          articleId={raceId}
          isFormattedDate
          item={item}
          removeTimeIcon
          scrollToTop={scrollToTop}
        />
      )}
      style={styles.list}
    />
  );
};

/** The page of a race, a qualifying or a practice: its leaderboard over its commentary. */
export const FormulaOneTabRenderer = (props: SessionDisplayProps & { isLoading: boolean; error: Partial<Failure> }) => {
  // Takes out the two props that SessionDisplay has no use for; session stays within display and
  // is read through props below.
  const { isLoading, error, ...display } = props;
  const { t } = useTranslation('article');
  // Comes before the error test, so a retry shows as loading and not as the earlier failure.
  if (isLoading) return <Notice isLoading lines={[t('Loading')]} />;
  // A failure takes over the page only when there are no rows to show; with rows, the reader keeps
  // them and isn't told of it.
  if ((error.message || error.error) && !hasRows(props.session)) {
    const lines = [
      t('Oops, something went wrong'),
      t('We are looking into it'),
      t('In the meantime, please try again'),
      t('or come back later'),
    ];
    return <Notice lines={lines} />;
  }
  // Reached without an error, or with one that rows outweigh. A session with nothing to show yet
  // gets the not-started notice instead of an empty table.
  return hasContent(props.session) ? <SessionDisplay {...display} /> : <FormulaOneNotStarted session={props.session} />;
};
