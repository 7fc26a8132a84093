import { useCallback, useLayoutEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { NativeHtml } from '../../article/html';
import { share, useDispatch, useSelector } from '../../core';
import { getCurrentSite, PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { HeaderButton, KvDataFailedComponent, Loader, ThemedSafeAreaView } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { atBreadcrumb } from '../breadcrumb';
import { siteHeader } from '../header';
import { getSite, getSpecificQuestionByPermatitle, isQuestionByPermatitleFailed } from '../selectors';
import { column } from '../style';
import { Answer } from './Answer';

const STYLE = ThemeManager.defineComponent('Experts.QuestionScreen', {
  content: { ...column, padding: 16 },
  title: { ...Themed.FontStyles.bold, fontSize: 26, lineHeight: 32, marginBottom: 12, color: Themed.Colors.textDark },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** Comes with the question: the address of its web page names the expert's field. */
const ShareButton = ({ permatitle }: { permatitle: string }) => {
  const { t } = useTranslation('article');
  const site = useSelector(getSite) ?? '';
  const color = useSelector((state) => getCurrentSite(state).color);
  const question = useSelector((state) => getSpecificQuestionByPermatitle(state, permatitle));
  if (!question) return null;
  const shareQuestion = () => {
    const path = [site, 'experts', question.expertExpertise, permatitle].map(encodeURIComponent).join('/');
    void share(`${PlatformConstants.instance.siteBaseUrl}/${path}`, question.title, question.title);
  };
  return (
    <HeaderButton
      accessibilityLabel={t('Share')}
      analyticsName={AnalyticsEvents.EXPERTS_QUESTION_SHARE}
      analyticsParams={{
        ...atBreadcrumb(site, question.expertPermatitle),
        [AnalyticsParams.PERMATITLE]: permatitle.toLowerCase(),
      }}
      color={color}
      icon={Icons.icon_social_share}
      onPress={shareQuestion}
    />
  );
};

/** A question and its answer. One that was read before shows at once, until the fresh copy has come. */
export const ExpertQuestionScreen = ({ route, navigation }: ScreenProps<typeof RouteActions.ExpertQuestion>) => {
  const permatitle = route.params?.permatitle ?? '';
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const question = useSelector((state) => getSpecificQuestionByPermatitle(state, permatitle));
  const hasFailed = useSelector((state) => isQuestionByPermatitleFailed(state, permatitle));

  const load = useCallback(() => {
    if (permatitle) dispatch(ExpertsActions.fetchQuestionWithPermatitle(permatitle));
  }, [dispatch, permatitle]);
  useLayoutEffect(load, [load]);
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <ShareButton permatitle={permatitle} /> }),
    [navigation, permatitle],
  );

  const withoutQuestion =
    hasFailed || !permatitle ? (
      <KvDataFailedComponent errorText={t('Unable to load your question')} onPress={load} />
    ) : (
      <View style={styles.loading}>
        <Loader />
      </View>
    );
  return (
    <ThemedSafeAreaView>
      {question ? (
        <ScrollView contentContainerStyle={styles.content}>
          <Text accessibilityRole="header" style={styles.title}>
            {question.title}
          </Text>
          <NativeHtml html={question.question} key={question.question} />
          <Answer answer={question.answer} answered={question.answered} thumbnailUrl={question.expertThumbnailUrl} />
        </ScrollView>
      ) : (
        withoutQuestion
      )}
    </ThemedSafeAreaView>
  );
};

ExpertQuestionScreen.navigationOptions = ({ navigation }: ScreenProps) => siteHeader(navigation);
