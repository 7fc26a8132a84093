/*
 * Draws one question as a single line of text and opens it when pressed. The exported link takes a
 * question record, derives the breadcrumb and the route from it, and hands plain values to the
 * row, which strips the tags and reports the press. The breadcrumb names the expert of the
 * question itself, while the route prefers the expert whose list the reader came from.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../analytics';
import { HtmlStripper } from '../core';
import { useTranslation } from '../i18n';
import { navigateTo, RouteActions } from '../navigation';
import { Themed, ThemeManager, useStyle } from '../ui';
import { TrackedTouchable } from '../ui/ui';
import { breadcrumbOf } from './breadcrumb';
import { panel } from './style';
import type { ExpertQuestionRecord } from './types';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('experts.QuestionRowItem', {
  row: { ...panel, paddingHorizontal: 8, paddingVertical: 13 },
  text: { ...FontStyles.regular, fontSize: 15, lineHeight: 22, color: Colors.textDark },
  prefix: { ...FontStyles.bold, color: Colors.expertExpertise },
});

interface QuestionRowItemProps {
  /**
   * Goes to analytics in lower case, but into the route as it stands.
   */
  questionPermatitle: string;
  /** May hold tags. */
  questionTextShort: string;
  onItemPress: () => void;
  breadcrumb: string;
}

const QuestionRowItem = ({ questionPermatitle, questionTextShort, onItemPress, breadcrumb }: QuestionRowItemProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('experts');
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.EXPERTS_QUESTION_LINK}
      analyticsParams={{
        [AnalyticsParams.BREADCRUMB]: breadcrumb,
        [AnalyticsParams.PERMATITLE]: questionPermatitle.toLowerCase(),
      }}
      onPress={onItemPress}
      style={styles.row}
      testID="expertQuestion"
    >
      <Text numberOfLines={1} style={styles.text}>
        <Text style={styles.prefix}>{t('Q:')} </Text>
        {HtmlStripper.strip(questionTextShort)}
      </Text>
    </TrackedTouchable>
  );
};

interface QuestionLinkProps {
  /**
   * Without one the breadcrumb begins with "/experts".
   */
  site?: string;
  /**
   * Compared by reference, like the other props of a memo component: a copy with the same content
   * draws the row again, so lists should pass on the record that they hold.
   */
  question: ExpertQuestionRecord;
  text: string;
  /** Where the question is opened from an expert's own list. */
  expertPermatitle?: string;
}

/** The row that opens a question. A list's further pages don't draw it again. */
export const QuestionLink = memo(({ site, question, text, expertPermatitle }: QuestionLinkProps) => (
  <QuestionRowItem
    breadcrumb={breadcrumbOf(site, question.expertPermatitle)}
    onItemPress={() =>
      navigateTo(
        RouteActions.ExpertQuestion(site, question.questionPermatitle, expertPermatitle ?? question.expertPermatitle),
      )
    }
    questionPermatitle={question.questionPermatitle}
    questionTextShort={text}
  />
));
