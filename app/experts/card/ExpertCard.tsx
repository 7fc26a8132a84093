/*
 * Draws the card of one expert, for a list or for the expert's own page. The header and the body
 * are built once and then placed in one of two frames: a plain card where navigation is disabled,
 * or a card that opens the expert's page when pressed. The button in the body leads to the
 * question form in both cases.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { HtmlStripper, showSnackbar, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, Space, TrackedTouchable } from '../../ui/ui';
import { atBreadcrumb } from '../breadcrumb';
import { getSite } from '../selectors';
import { panel } from '../style';
import type { Expert } from '../types';
import { ExpertHeader } from './ExpertHeader';
import { RecentQuestions } from './RecentQuestions';
import { useCardStyle } from './style';

const CARD_STYLE = ThemeManager.defineComponent('Card', {
  card: { ...panel, paddingHorizontal: 8, paddingVertical: 12 },
});

const Card = ({ children }: { children: ReactNode }) => <View style={useStyle(CARD_STYLE).card}>{children}</View>;

interface ExpertCardProps {
  expert: Expert;
  /**
   * Left undefined, the biography is shown in full.
   */
  maxLinesForBio?: number;
  minQuestionsViewTotal?: number;
  /** On the expert's own page. */
  disableNavigation: boolean;
  hasRecentQA: boolean;
}

export const ExpertCard = memo((props: ExpertCardProps) => {
  const { expert, maxLinesForBio, minQuestionsViewTotal, disableNavigation, hasRecentQA } = props;
  const { expertId, permatitle } = expert;
  const styles = useCardStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('experts');
  const site = useSelector(getSite);

  const analyticsParams = atBreadcrumb(site, permatitle);
  // Shared by both touchables of the card and by the recent questions, so they report the same
  // event with the same breadcrumb and lead to the same page.
  const toExpert = {
    analyticsName: AnalyticsEvents.CATEGORY_LINK,
    analyticsParams,
    onPress: () => navigateTo(RouteActions.ExpertView(permatitle)),
  };
  // The form needs the expert's id to address the question. Where the id is missing or empty, a
  // message appears and the reader stays on the card. A missing site is no obstacle: it is passed
  // on as an empty text.
  const ask = () => {
    if (expertId) navigateTo(RouteActions.SubmitExpertQuestion(expertId, site ?? '', permatitle));
    else showSnackbar({ text: t('Oops, something went wrong. Please try again.') });
  };

  const header = (
    <ExpertHeader
      displayName={expert.displayname}
      expertise={expert.expertise}
      minQuestionsViewTotal={minQuestionsViewTotal}
      questionsViewTotal={expert.expertStats.questionsViewTotal}
      thumbnailUrl={expert.thumbnailUrl}
    />
  );
  // The button gets the accent colour only on the expert's own page; elsewhere no colour is passed
  // to it.
  const body = (
    <>
      <Text numberOfLines={maxLinesForBio} style={styles.bio}>
        {HtmlStripper.strip(expert.fullBio)}
      </Text>
      {hasRecentQA && <RecentQuestions permatitle={permatitle} site={site} toExpert={toExpert} />}
      <Space height={16} />
      <Button
        analyticsName={AnalyticsEvents.EXPERTS_ASK_QUESTION_LINK}
        analyticsParams={analyticsParams}
        backgroundColor={disableNavigation ? colors.accent : undefined}
        containerStyle={styles.button}
        onPress={ask}
      >
        {t('Ask a question')}
      </Button>
    </>
  );

  // On the expert's own page the card is not pressable, as a press would lead to the page that is
  // already open.
  if (disableNavigation) {
    return (
      <Card>
        {header}
        {body}
      </Card>
    );
  }
  // A button hides the buttons inside it from screen readers: for them and for the keyboard the header stands for the card.
  return (
    <Card>
      <TrackedTouchable {...toExpert} accessibilityRole={undefined} accessible={false} tabIndex={-1}>
        <TrackedTouchable {...toExpert} testID="expertCard">
          {header}
        </TrackedTouchable>
        {body}
      </TrackedTouchable>
    </Card>
  );
});
