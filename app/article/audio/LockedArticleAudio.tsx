/*
 * Chooses between two forms of the audio player by whether the reader is subscribed. Subscribers
 * get a working player with the article's own recording. Others get a disabled player under an
 * invisible touch layer, and a press on that layer dispatches the sign-up dialog. The article
 * itself then serves only to fill the analytics parameters of the press.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsFeatured, AnalyticsParams, getArticleLockedState } from '../../analytics';
import { DialogStates, showAuth, useSubscribed } from '../../auth';
import { useDispatch } from '../../core';
import { useConfig } from '../../core/config';
import type { ArticleModel } from '../../framework';
import { useTranslation } from '../../i18n';
import { articleTestIds, createIdFromPrefix, Icons } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { SUBSCRIBER_INK, useLockedArticleStyle } from '../locked/style';
import { AudioPlayerWithFocus } from './AudioPlayer';

/**
 * `||` rather than `??` lets an empty string count as missing too, so an article with the id '' is
 * reported as 'unknown'.
 */
const paramsOf = (article: ArticleModel) => ({
  [AnalyticsParams.ARTICLE_ID]: article.id || 'unknown',
  [AnalyticsParams.BREADCRUMB]: article.categoryBreadcrumb || 'unknown',
  [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
  [AnalyticsParams.PERMATITLE]: article.permatitle || 'unknown',
  [AnalyticsParams.FEATURED]: AnalyticsFeatured.LISTEN_TO_ARTICLES,
});

/** What others see of the player: a press anywhere leads to the sign-up. */
const AudioForSubscribers = ({ article }: { article: ArticleModel }) => {
  const styles = useLockedArticleStyle();
  const { t } = useTranslation('article');
  const { listenToArticlesDemo = '' } = useConfig();
  const dispatch = useDispatch();
  // The dialog gets its own small set of parameters, naming the listen event as its source; the
  // article's details go with the touchable's event instead.
  const signUp = () => {
    const analyticsParams = { [AnalyticsParams.SOURCE]: AnalyticsEvents.ARTICLE_LISTEN };
    const feature = AnalyticsFeatured.LISTEN_TO_ARTICLES;
    dispatch(showAuth({ mode: DialogStates.SignUpArticle, analyticsParams, feature }));
  };
  // The player and prompt are only a picture here: they take no touches and are hidden from screen
  // readers, by one property for iOS and another for Android. The touchable comes last so that it
  // lies on top, fills the container and carries the one label that is read out. Put before them,
  // it would lie underneath.
  return (
    <View style={styles.audioContainer}>
      <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants" pointerEvents="none">
        <AudioPlayerWithFocus isDisabled source={listenToArticlesDemo} />
        <View style={styles.forSubscribersContainer}>
          <Icon color={SUBSCRIBER_INK} name={Icons.audio_icon} size={16} />
          <Text style={styles.forSubscribersText} testID={createIdFromPrefix(articleTestIds.LOCKED_AUDIO_TEXT_PROMPT)}>
            {t('Subscribe to listen to this article')}
          </Text>
        </View>
      </View>
      <TrackedTouchable
        accessibilityHint={t('After subscribing you will be able to listen to the article')}
        accessibilityLabel={t('press to subscribe and listen to the article')}
        analyticsName={AnalyticsEvents.ARTICLE_LISTEN}
        analyticsParams={paramsOf(article)}
        onPress={signUp}
        style={StyleSheet.absoluteFill}
        testID={createIdFromPrefix(articleTestIds.LOCKED_AUDIO_PLAY)}
      />
    </View>
  );
};

/** The spoken article for subscribers, and for others what they would hear. */
export const LockedArticleAudio = ({ article }: { article: ArticleModel }) => {
  const isSubscribed = useSubscribed();
  // The two forms are different components, so when the subscription changes React takes one down
  // and mounts the other, and no playing state is carried over.
  if (isSubscribed) return <AudioPlayerWithFocus source={article.extendedProperties?.audioarticle ?? ''} />;
  return <AudioForSubscribers article={article} />;
};
