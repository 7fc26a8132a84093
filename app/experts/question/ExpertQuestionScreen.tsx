/*
 * Requests one question by the permatitle in the route and shows its title, text and answer. The
 * request is a dispatched action, and its outcome comes back through the two selectors. A held
 * question is drawn first of all, then a failure, and the loader is what remains.
 */
import { useCallback, useLayoutEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { NativeHtml } from '../../article/html';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { KvDataFailedComponent, Loader, ThemedSafeAreaView } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { siteHeader } from '../header';
import { getSpecificQuestionByPermatitle, isQuestionByPermatitleFailed } from '../selectors';
import { Answer } from './Answer';
import { ShareButton } from './ShareButton';

const STYLE = ThemeManager.defineComponent('Experts.QuestionScreen', {
  content: { ...rowColumn, padding: 16 },
  title: { ...Themed.FontStyles.bold, fontSize: 26, lineHeight: 32, marginBottom: 12, color: Themed.Colors.textDark },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** A question and its answer. One that was read before shows at once, until the fresh copy has come. */
export const ExpertQuestionScreen = ({ route, navigation }: ScreenProps<typeof RouteActions.ExpertQuestion>) => {
  // A route without parameters gives an empty permatitle. No request is sent for it, and the
  // failure message is shown instead of a loader that would never end.
  const permatitle = route.params?.permatitle ?? '';
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const question = useSelector((state) => getSpecificQuestionByPermatitle(state, permatitle));
  const hasFailed = useSelector((state) => isQuestionByPermatitleFailed(state, permatitle));

  // Serves both the opening of the screen and the button of the failure message. It changes with
  // the permatitle, which makes the effect below ask for the new question.
  const load = useCallback(() => {
    if (permatitle) dispatch(ExpertsActions.fetchQuestionWithPermatitle(permatitle));
  }, [dispatch, permatitle]);
  // A layout effect sends the request before the frame is painted, not after it.
  useLayoutEffect(load, [load]);
  // The button needs the permatitle, so it is added from within the screen, on top of the options
  // that `siteHeader` gives. It draws nothing until the question is in the store.
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <ShareButton permatitle={permatitle} /> }),
    [navigation, permatitle],
  );

  // Used only when no question is held, so a failed refresh leaves the earlier copy on the screen
  // without a message.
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
