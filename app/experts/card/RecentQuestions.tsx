/*
 * Lists the first few recent questions of an expert on their card, each opening its own page, with
 * a last row that opens the expert. It only reads the questions from the store and requests none
 * itself. Until some are held it draws nothing, heading and last row included.
 */
import { Text } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { HtmlStripper, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Space, TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { atBreadcrumb } from '../breadcrumb';
import { getExpertRecentQuestionsByPermatitle } from '../selectors';
import { useCardStyle } from './style';

/**
 * A cap, not a demand: of five held questions the first three are drawn, of two both.
 */
const SHOWN = 3;

interface RecentQuestionsProps {
  site?: string;
  permatitle: string;
  /** The press that opens the expert's page. */
  toExpert: TrackedTouchableProps;
}

/**
 * `toExpert` is spread before `style` on the last row, so the row's own style wins over one passed
 * in. Question rows take `questionId` as key and fall back to their index, as in `at-0`, when it
 * is empty.
 */
export const RecentQuestions = ({ site, permatitle, toExpert }: RecentQuestionsProps) => {
  const styles = useCardStyle();
  const { t } = useTranslation('experts');
  const questions = useSelector((state) => getExpertRecentQuestionsByPermatitle(state, permatitle));
  if (!questions?.length) return null;
  return (
    <>
      <Space height={16} />
      <Text accessibilityRole="header" style={styles.recentHeading}>
        {t("Recent Q&A's")}
      </Text>
      {questions.slice(0, SHOWN).map(({ questionId, questionPermatitle, question }, index) => (
        <TrackedTouchable
          analyticsName={AnalyticsEvents.EXPERTS_QUESTION_LINK}
          analyticsParams={{
            ...atBreadcrumb(site, permatitle),
            [AnalyticsParams.PERMATITLE]: questionPermatitle.toLowerCase() || 'none',
          }}
          key={questionId || `at-${index}`}
          onPress={() => navigateTo(RouteActions.ExpertQuestion(site, questionPermatitle, permatitle.toLowerCase()))}
          style={styles.row}
        >
          <Text aria-hidden style={styles.bullet}>
            •
          </Text>
          <Text numberOfLines={1} style={styles.question}>
            {HtmlStripper.strip(question)}
          </Text>
        </TrackedTouchable>
      ))}
      <TrackedTouchable {...toExpert} style={[styles.row, { marginBottom: -6 }]}>
        <Text style={styles.seeAll}>{t("See all Q&A's")}</Text>
      </TrackedTouchable>
    </>
  );
};
