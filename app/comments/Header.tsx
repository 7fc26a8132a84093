import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents } from '../analytics';
import { useDispatch, useSelector } from '../core';
import { useTranslation } from '../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../ui';
import { Heading, KvDataFailedComponent, Spinner } from '../ui/ui';
import { loadNextPage, requestComments } from './actions';
import { CommentingGuidelines } from './CommentingGuidelines';
import { CommentsClosed } from './CommentsClosed';
import { PagingButton } from './PagingButton';
import { getRequesting, getStoryInfo, isStoryAwaited } from './selectors';

/** The spinner outlasts the answer by this long, while the new cards are drawn. */
const SETTLING = 250;

const STYLE = ThemeManager.defineComponent('commentHeader', {
  heading: { ...Themed.FontStyles.bold, margin: 8, textAlign: 'left' },
  waiting: { margin: 32 },
  /** Below the error bar. */
  failed: { marginTop: 72 },
  button: { marginHorizontal: 64, marginBottom: 16, boxShadow: '0 1px 2px #21212114' },
});

/** Above the comments. Older ones come in at the top, so the button that asks for them stands here. */
export const Header = ({ featured }: { featured: boolean }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const { id, isClosed, publishedCount, pageInfo } = useSelector(getStoryInfo);
  const requesting = useSelector(getRequesting);
  const isAwaited = useSelector(isStoryAwaited);
  const { colors } = useTheme();
  const [isBusy, setIsBusy] = useState(false);

  // A press that is dropped raises and lowers `requesting` between two draws, so the wait also begins with the press.
  useEffect(() => {
    if (requesting || !isBusy) return;
    const timer = setTimeout(() => setIsBusy(false), SETTLING);
    return () => clearTimeout(timer);
  }, [requesting, isBusy]);

  const fetchNextPage = () => {
    setIsBusy(true);
    dispatch(loadNextPage());
  };

  if (isAwaited && requesting) return <Spinner color={colors.accent} style={styles.waiting} />;
  if (isAwaited && id) {
    const load = () => dispatch(requestComments({ id, clearExisting: true, type: 'story' }));
    return (
      <View style={styles.failed}>
        <KvDataFailedComponent onPress={load} />
      </View>
    );
  }
  return (
    <View>
      {isClosed ? <CommentsClosed /> : <CommentingGuidelines />}
      {publishedCount > 0 ? (
        <Heading style={styles.heading} type="four">
          {t('All comments ({{ commentCount }})', { commentCount: publishedCount })}
        </Heading>
      ) : null}
      {publishedCount > 0 && pageInfo?.hasNextPage && !featured ? (
        <PagingButton
          analyticsName={AnalyticsEvents.COMMENTS_PAGE}
          isBusy={isBusy}
          label={t('Load more…')}
          onPress={fetchNextPage}
          style={styles.button}
        />
      ) : null}
    </View>
  );
};
