/*
 * Shows a full-screen form for a question to one expert. The fields are checked against a schema,
 * the values are joined with the expert from the route, and the result is dispatched as one
 * submission. While a submission is on its way, a flag from the store disables the fields and the
 * button. The form is keyed by the reader who was last signed in, which decides when typed text is
 * kept and when it is dropped.
 */
import { useMemo, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { object, string } from 'yup';
import { AnalyticsEvents, type AnalyticsParameters, useFirstEdit } from '../../analytics';
import { getUser, useUserId } from '../../auth/reader';
import { useDispatch, useSelector } from '../../core';
import { configGet, useIsFeatureGated, useStrings } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { deepLink } from '../../navigation/links';
import { type SheetEntry, Themed, ThemeManager, useStyle, useWindowData } from '../../ui';
import { Form, FormButton, TextInputField } from '../../ui/form/ui';
import { OrvoModal } from '../../ui/ui';
import { ExpertsActions } from '../actions';
import { atBreadcrumb } from '../breadcrumb';
import { getSite, selectIsSubmitExpertQuestionLoading } from '../selectors';
import type { QuestionSubmission } from '../types';

const { Colors, FontStyles } = Themed;

/**
 * The common base of three texts. It is spread first, so an entry can replace parts of it: the
 * subtitle has size 16 instead of 13.
 */
const small: SheetEntry = { ...FontStyles.regular, fontSize: 13, lineHeight: 18, color: Colors.textDark };

const STYLE = ThemeManager.defineComponent('ExpertAskQuestionModal', {
  content: { width: '100%', maxWidth: 452, alignSelf: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
  title: { ...FontStyles.bold, fontSize: 24, lineHeight: 28, textAlign: 'center', color: Colors.textDark },
  subtitle: { ...small, fontSize: 16, lineHeight: 22, marginBottom: 4, textAlign: 'center' },
  question: { height: 160, paddingTop: 12, paddingBottom: 12, textAlignVertical: 'top' },
  legal: { ...small, marginBottom: 8 },
  bold: FontStyles.bold,
  link: { color: Colors.link, textDecorationLine: 'underline' },
  submit: { backgroundColor: Colors.accent },
  closing: { ...small, textAlign: 'center', color: Colors.separator },
});

/**
 * The terms are configured as a list of pieces, each with a type that picks its look. A missing
 * piece, or one whose type is not in the map, is left out together with its text. The first of the
 * other strings follows after a blank line.
 */
const LegalText = () => {
  const styles = useStyle(STYLE);
  const { expertsSubmittingAccept, expertsNotDiagnosisAnswer } = useStrings();
  // The address of the privacy policy is read when the link is pressed, not when the text is
  // drawn, so a configuration that has changed in between is respected.
  const looks = new Map([
    ['REGULAR', {}],
    ['BOLD', { style: styles.bold }],
    ['LINK', { style: styles.link, role: 'link' as const, onPress: () => void deepLink(configGet().privacyPolicy) }],
  ]);
  return (
    <Text style={styles.legal}>
      {expertsSubmittingAccept.map((piece, index) =>
        looks.has(piece?.type) ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one sentence.
          <Text key={index} {...looks.get(piece.type)}>
            {piece.text}
          </Text>
        ) : null,
      )}
      {`\n\n${expertsNotDiagnosisAnswer[0] ?? ''}`}
    </Text>
  );
};

/**
 * The part of a submission that comes from the route and not from the reader. What remains is the
 * type of the form's values, so a field added to the submission counts as typed in unless it is
 * listed here.
 */
type Addressee = Pick<QuestionSubmission, 'expertId' | 'expertPermatitle'>;
type Values = Omit<QuestionSubmission, keyof Addressee>;

/**
 * On submit the addressee is spread after the values, so it wins over a form value of the same
 * name.
 */
const QuestionForm = ({ to, analyticsParams }: { to: Addressee; analyticsParams: AnalyticsParameters }) => {
  const styles = useStyle(STYLE);
  const { height } = useWindowData();
  const { t } = useTranslation('experts');
  const dispatch = useDispatch();
  const disabled = useSelector(selectIsSubmitExpertQuestionLoading);
  // Undefined when there is no user in the state; the email field then starts empty.
  const email = useSelector((state) => getUser(state)?.email);
  const asksForEmail = useIsFeatureGated('hasExpertAskQuestionEmail');
  // The email address is optional: yup accepts an empty text or a missing value there and only
  // rejects a malformed one. That also lets the form pass where the gate hides the field. The
  // other two are required, so an empty text fails. The schema is rebuilt only when the
  // translation function changes.
  const schema = useMemo(
    () =>
      object({
        postedByEmail: string().email(t('Please enter a valid email address.')),
        title: string().required(t('Please enter a subject.')),
        question: string().required(t('Please enter your question.')),
      }),
    [t],
  );

  const onFocus = useFirstEdit(AnalyticsEvents.EXPERTS_ASK_QUESTION_INTERACT, analyticsParams);
  // All fields share one focus handler, so the hook treats them as one form and not as separate
  // inputs.
  const field = { disabled, onFocus };

  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      style={{ height }}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {t('Ask a question')}
      </Text>
      <Text style={styles.subtitle}>{t('Get free advice from our panel of experts')}</Text>
      <Form validationMode="onBlur" validationSchema={schema}>
        {asksForEmail && (
          <TextInputField
            {...field}
            autoCapitalize="none"
            autoComplete="email"
            defaultValue={email ?? ''}
            keyboardType="email-address"
            name="postedByEmail"
            placeholder={t('Email address')}
            returnKeyType="done"
          />
        )}
        <TextInputField {...field} name="title" placeholder={t('Subject')} />
        <TextInputField
          {...field}
          inputStyle={styles.question}
          multiline
          name="question"
          placeholder={t('Enter your question')}
          submitBehavior="newline"
        />
        <LegalText />
        <FormButton
          analyticsName={AnalyticsEvents.EXPERTS_ASK_QUESTION_SUBMIT}
          analyticsParams={analyticsParams}
          buttonStyle={styles.submit}
          disabled={disabled}
          fontSize={17}
          onSubmit={(values: Values) => dispatch(ExpertsActions.submitExpertQuestion({ ...values, ...to }))}
          text={t('Submit')}
        />
      </Form>
      <Text style={styles.closing}>{t('By submitting I agree to the terms above')}</Text>
    </ScrollView>
  );
};

/** The form in which anybody may ask one expert. The effect that sends the question closes it. */
export const ExpertAskQuestionModal = ({ route }: ScreenProps<typeof RouteActions.SubmitExpertQuestion>) => {
  const { expertId, permatitle } = route.params;
  const analyticsParams = atBreadcrumb(useSelector(getSite), permatitle);
  const reader = useUserId();
  // Holds the last reader who was signed in, and signing out does not clear it. If A signs out,
  // the key stays A and the text stays; if A returns, nothing changes. If B signs in instead, the
  // state is set during rendering, React draws again at once with the key B, and the form is
  // mounted anew and empty.
  const [asker, setAsker] = useState(reader);
  // Who signs in again finds what they had typed, and nobody else does.
  if (reader && reader !== asker) setAsker(reader);
  // The modal's own keyboard avoidance is off, since the scroll view in the form adjusts its
  // insets to the keyboard itself.
  return (
    <OrvoModal
      analyticsCloseEvent={AnalyticsEvents.EXPERTS_ASK_QUESTION_CLOSE}
      analyticsParams={analyticsParams}
      enableKeyboardAvoidingView={false}
      isFullScreen
    >
      <QuestionForm key={asker} analyticsParams={analyticsParams} to={{ expertId, expertPermatitle: permatitle }} />
    </OrvoModal>
  );
};
