/*
 * Draws the card on which a reader leaves an email address to be told when the results are out.
 * The store holds the progress of the request, and the card shows a form, a loader or a message of
 * thanks accordingly. Submitting dispatches the subscription. A failure is copied from the store
 * into the card's own state, so that the message can outlast the flag and go when the field is
 * next focused.
 */
import { useEffect, useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { object, string } from 'yup';
import { Analytics, AnalyticsData, AnalyticsEvents, adConfig } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { Form } from '../../ui/form/ui';
import { Loader, TrackedTouchable, ZentoraProductLogo } from '../../ui/ui';
import { MatricResultsActions as Matric } from './actions';
import { Banner, FieldAndButton, HubTitle, openHub, useMatricStyle } from './parts';
import { MatricResultsSelectors as Selectors } from './slice';

const FAILURE = 'Unfortunately we could not sign you up. Please try again.';
/**
 * Each colour is also the key of its block, so no two may be the same.
 */
const BORDER_COLOURS = ['#e64c65', '#e4663b', '#32a58c', '#12a8ab', '#485377', '#f6b31b', '#cc314a'];

const STYLE = ThemeManager.defineComponent('MatricResults.SignUpFormWidget', {
  logo: { alignSelf: 'flex-end' },
  spinner: {
    width: 61,
    height: 61,
    marginTop: 22,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  again: { alignSelf: 'center', minHeight: 44 },
  link: { textDecorationLine: 'underline' },
});
/**
 * The strip is positioned absolutely: it lies over the lowest 6 points of the card and takes no
 * room from the content. `flex: 1` gives its blocks equal widths.
 */
const BORDER_STYLE = ThemeManager.defineComponent('MatricResults.BottomBorder', {
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 6, flexDirection: 'row' },
  block: { flex: 1 },
});

const BottomBorder = () => {
  const styles = useStyle(BORDER_STYLE);
  return (
    <View style={styles.strip}>
      {BORDER_COLOURS.map((backgroundColor) => (
        <View key={backgroundColor} style={[styles.block, { backgroundColor }]} />
      ))}
    </View>
  );
};

const empty = { email: '' };

/**
 * `failure` comes from the parent because this form is unmounted while the loader shows. A message
 * kept here would be lost before it could be read.
 */
const SignUpForm = ({ failure, onFocus }: { failure?: string; onFocus: () => void }) => {
  const { t } = useTranslation('matricResults');
  const dispatch = useDispatch();
  // `trim` applies before the checks: spaces alone count as a missing address, and an address with
  // a space at its end is still valid. The messages are translated here, hence the dependency on
  // `t`.
  const schema = useMemo(
    () =>
      object({
        email: string()
          .trim()
          .required(t('The email address field is required.'))
          .email(t('Please enter a valid email address.')),
      }),
    [t],
  );
  return (
    <Form defaultValues={empty} validationMode="onBlur" validationSchema={schema}>
      <Text style={useMatricStyle().text}>{t('Notify me when my results become available.')}</Text>
      <FieldAndButton
        autoCapitalize="none"
        autoComplete="email"
        button={{ text: t('Sign up'), analyticsName: AnalyticsEvents.MATRIC_SIGNUP_SUBMIT }}
        keyboardType="email-address"
        name="email"
        onFocus={() => {
          Analytics.logEvent(new AnalyticsData(AnalyticsEvents.MATRIC_SIGNUP_INTERACTED, {}));
          // Takes the message of the last failure away as soon as the reader returns to the field.
          onFocus();
        }}
        onSubmit={({ email }: typeof empty) => dispatch(Matric.subscribeToMatricResults({ email }))}
        overrideErrorMessage={failure}
        placeholder={t('Email address')}
        returnKeyType="done"
        textContentType="emailAddress"
      />
    </Form>
  );
};

/**
 * The link dispatches the same action that the card sends after a failure, to close the finished
 * attempt and make room for another.
 */
const Thanks = ({ email }: { email: string }) => {
  const { text } = useMatricStyle();
  const styles = useStyle(STYLE);
  const { t } = useTranslation('matricResults');
  const dispatch = useDispatch();
  return (
    <>
      <Text accessibilityLiveRegion="polite" style={text}>
        {t('Thank you! We will send an email to {{ submittedEmailAddress }} as soon as the results are released.', {
          submittedEmailAddress: email,
        })}
      </Text>
      <TrackedTouchable onPress={() => dispatch(Matric.subscribeToMatricResultsComplete())} style={styles.again}>
        <Text style={[text, styles.link]}>{t('Sign up with a different email address')}</Text>
      </TrackedTouchable>
    </>
  );
};

/** Takes an address to which the results are announced. The cards of all streams show the same sign-up. */
export const SignUpFormWidget = () => {
  const shared = useMatricStyle();
  const styles = useStyle(STYLE);
  const { t } = useTranslation('matricResults');
  const { ads } = useConfig();
  const dispatch = useDispatch();
  const email = useSelector(Selectors.subscribeToMatricResultsSubmittedEmail);
  const isLoading = useSelector(Selectors.subscribeToMatricResultsLoading);
  const hasFailed = useSelector(Selectors.subscribeToMatricResultsFailed);
  // Thanks are given only with an address to name, since the sentence includes it. A success
  // without one shows the form.
  const showSuccess = useSelector(Selectors.subscribeToMatricResultsSuccessful) && email !== '';
  const [failure, setFailure] = useState<string>();

  // The message is set first, then the flag in the store is cleared. That runs the effect again
  // with `hasFailed` false, where it returns at once and leaves the message standing. Were the
  // flag left set, a second failure wouldn't change it and the effect wouldn't run.
  useEffect(() => {
    if (!hasFailed) return;
    setFailure(FAILURE);
    dispatch(Matric.subscribeToMatricResultsComplete());
  }, [dispatch, hasFailed]);

  // Called as a function and not rendered as `<step />`. As a component it would be a new type on
  // each render, and React would mount the form afresh and lose what was typed.
  const step = () => {
    // Loading is checked before the outcome, so the loader replaces both the form and the thanks
    // while a request runs.
    if (isLoading)
      return (
        <View style={styles.spinner}>
          <Loader />
        </View>
      );
    return showSuccess ? (
      <Thanks email={email} />
    ) : (
      <SignUpForm failure={failure} onFocus={() => setFailure(undefined)} />
    );
  };

  return (
    <View style={shared.card}>
      <TrackedTouchable
        accessibilityLabel={t('Matric Results')}
        accessibilityRole="link"
        hitSlop={12}
        onPress={() => void openHub()}
        style={styles.logo}
      >
        <ZentoraProductLogo height={14} light />
      </TrackedTouchable>
      <HubTitle emblemWidth={32} title={t('Matric Results')} />
      <Text accessibilityRole="header" style={shared.heading}>
        {showSuccess ? t('Your matric results are coming soon!') : t('Sign up to receive your matric results')}
      </Text>
      {step()}
      <Banner overrides={ads?.streamWidgets?.matricResults} page={adConfig.matricResults} />
      <BottomBorder />
    </View>
  );
};
