/*
 * Draws what stands in place of the rows: grey cards while a stream loads, a message when there is
 * nothing to show, and another when the connection is gone. The views keep no stream data; they
 * pass a wish to try again back to their caller. Only the placeholder acts by itself, by telling
 * its caller when loading takes too long.
 */
import { memo, useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { checkConnection } from '../../../platform/connectivity';
import { reportConnection } from '../../core';
import { useTranslation } from '../../i18n';
import { type GlyphName, Icons, useTheme } from '../../ui';
import { Button, Icon, PullToRefresh, Spinner } from '../../ui/ui';
import { StandardArticleListCard } from '../cards/StandardArticleListCard';
import { useEmptyStyle, useOfflineStyle, useStreamStyle } from './style';

const LOAD_TIME_OUT = 4000;
/** A stream that comes sooner than this comes without a flash of grey. */
const QUICK_ANSWER = 120;
/**
 * Serve only as keys; their number is the number of grey cards.
 */
const greyCards = ['1', '2', '3', '4', '5'];

interface PlaceholderProps {
  reloadHandler: () => void;
  /** Called when the grey cards have stood for four seconds. */
  onLoadingTimeOut: () => void;
}

/** Grey cards while a stream loads. */
export const ArticleStreamPlaceholder = memo(({ reloadHandler, onLoadingTimeOut }: PlaceholderProps) => {
  const styles = useStreamStyle();
  const { colors } = useTheme();

  // Counts from mount, and begins again if the callback changes, so the caller has to pass a
  // stable one or the time may never run out.
  useEffect(() => {
    const timer = setTimeout(onLoadingTimeOut, LOAD_TIME_OUT);
    return () => clearTimeout(timer);
  }, [onLoadingTimeOut]);

  const [isSlow, setIsSlow] = useState(false);
  // Both timers start together: the cards appear after 120 ms and have stood for about 3880 when
  // the time is out.
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), QUICK_ANSWER);
    return () => clearTimeout(timer);
  }, []);

  return (
    <ScrollView
      contentContainerStyle={styles.column}
      refreshControl={<PullToRefresh onRefresh={reloadHandler} refreshing={false} />}
      style={styles.list}
    >
      {(isSlow ? greyCards : []).map((key) => (
        <StandardArticleListCard
          item={{ title: '_______' }}
          key={key}
          placeholderButtons
          placeholderImage
          placeholderTitle
          titleColor={colors.emptyStateText}
        />
      ))}
    </ScrollView>
  );
});

interface EmptyProps {
  /**
   * Without it there is no button.
   */
  reloadHandler?: () => void;
  text?: string;
  icon?: GlyphName;
}

export const Empty = ({ reloadHandler, text, icon = Icons.icon_list }: EmptyProps) => {
  const styles = useEmptyStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  return (
    <View style={styles.container}>
      <Icon color={colors.emptyStateText} name={icon} size={90} />
      <Text style={styles.text}>{text ?? t('Sorry, something went wrong')}</Text>
      {reloadHandler ? (
        <Button
          analyticsName="topStories_retry"
          containerStyle={styles.button}
          onPress={reloadHandler}
          style={styles.buttonFace}
        >
          {t('Retry')}
        </Button>
      ) : null}
    </View>
  );
};

interface OfflineProps {
  /** Called once the connection has been checked again. */
  retry?: () => void;
  /**
   * The spinner takes the button's place, so no second check can be started meanwhile.
   */
  isRetrying?: boolean;
}

export const Offline = ({ retry, isRetrying }: OfflineProps) => {
  const styles = useOfflineStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  // The connection is reported before retry is called, and retry follows whether or not one was
  // found.
  const check = async () => {
    reportConnection(await checkConnection());
    retry?.();
  };
  return (
    <View style={styles.container}>
      <Text style={styles.text}>{t('You are currently offline')}</Text>
      <View style={styles.action}>
        {isRetrying ? (
          <Spinner color={colors.accent} />
        ) : (
          <Button analyticsName="offline_retry" onPress={check}>
            {t('Retry')}
          </Button>
        )}
      </View>
    </View>
  );
};
