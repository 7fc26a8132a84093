/*
 * Shows an introduction with the reader's email and, below it, a spinner, an apology or the
 * newsletter sections. The screen starts two loads, subscriptions and newsletters, and the
 * container decides from the store alone what to draw. The loads run again when the reader or the
 * configured band changes, and when a connection returns after the newsletters had failed.
 */
import { type ReactNode, useCallback, useLayoutEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsScreens } from '../../analytics';
import { useEmail, useUserId } from '../../auth';
import { getState, selectIsConnected, useConnectionReturn, useDispatch, useSelector } from '../../core';
import { useConfig, useStrings } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { ScreenOptions } from '../../navigation';
import {
  createIdFromPrefix,
  Icons,
  newsletterTestIds,
  rowColumn,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../ui';
import { Icon, Spinner, ThemedSafeAreaView } from '../../ui/ui';
import { loadNewsletterSubscriptions, loadNewsletters } from '../actions';
import * as Selectors from '../selectors';
import { blurb } from '../style';
import type { NewsletterSectionInfo } from '../types';
import { SectionList } from './SectionList';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Where keys meet, the later one wins, so the order of spreads matters: noticeText ends up with
 * line height 22, not the 19 of blurb.
 */
const STYLE = ThemeManager.defineComponent('newsletter', {
  page: { flex: 1, backgroundColor: Colors.backgroundDefault },
  splash: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    ...rowColumn,
    paddingTop: 16,
    paddingBottom: 8,
    paddingLeft: 10,
    paddingRight: 16,
  },
  splashWords: { flex: 1 },
  heading: { ...FontStyles.bold, fontSize: FontSizes.h4, lineHeight: 23, color: Colors.accent },
  text: blurb,
  email: { ...blurb, ...FontStyles.bold },
  notice: { alignItems: 'center', rowGap: 8, paddingTop: 48, paddingHorizontal: 16 },
  noticeText: { ...blurb, fontSize: FontSizes.regular, lineHeight: 22, textAlign: 'center' },
  offline: { ...blurb, ...FontStyles.bold, paddingVertical: 4, textAlign: 'center', color: Colors.accent },
});

/**
 * Stands outside NewsletterContainer, so it stays in view during a load and after a failure.
 */
const InfoSplash = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('newsletter');
  return (
    <View style={styles.splash}>
      <Icon color={colors.accentSecondary} name={Icons.icon_news} size={64} />
      <View style={styles.splashWords}>
        <Text
          accessibilityRole="header"
          style={styles.heading}
          testID={createIdFromPrefix(newsletterTestIds.NEWSLETTERS_HEADER)}
        >
          {t('Manage your newsletters')}
        </Text>
        <Text style={styles.text} testID={createIdFromPrefix(newsletterTestIds.NEWSLETTERS_DESC)}>
          {useStrings().newsletterInfoText}
        </Text>
        <Text style={styles.email} testID={createIdFromPrefix(newsletterTestIds.NEWSLETTERS_LOGGED_IN_EMAIL)}>
          {useEmail()}
        </Text>
      </View>
    </View>
  );
};

/**
 * Each line is its own React key, so the lines passed in must differ from one another.
 */
const Notice = ({ lines, children }: { lines: string[]; children?: ReactNode }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.notice}>
      {children}
      {lines.map((line) => (
        <Text key={line} style={styles.noticeText}>
          {line}
        </Text>
      ))}
    </View>
  );
};

const LoadingNewsletterDisplay = () => {
  const { t } = useTranslation('newsletter');
  return (
    <Notice lines={[t('Loading. Please wait...')]}>
      <Spinner color={useTheme().colors.accent} />
    </Notice>
  );
};

const ErrorLoadingNewslettersDisplay = () => {
  const { t } = useTranslation('newsletter');
  return <Notice lines={[t("We're sorry."), t('It looks like something went wrong.'), t('Please try again later.')]} />;
};

/**
 * Being offline doesn't hide sections that are already loaded. The notice is added above them, and
 * the rows disable their switches meanwhile.
 */
const NewsletterDisplay = ({ sections }: { sections: NewsletterSectionInfo[] }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('newsletter');
  const isConnected = useSelector(selectIsConnected);
  return (
    <>
      {!isConnected && <Text style={styles.offline}>{t('You are currently offline')}</Text>}
      <SectionList sections={sections} />
    </>
  );
};

/**
 * Loading has to be tested first. The start of a load empties the sections, so a test for
 * emptiness ahead of it would show the apology during each load.
 */
const NewsletterContainer = () => {
  const sections = useSelector(Selectors.newsletterSections);
  // Waits for both loads; otherwise the switches would first appear off and then flip when the
  // subscriptions arrive.
  const isLoading = useSelector(
    (state) => Selectors.loadingNewsletters(state) || Selectors.loadingSubscriptions(state),
  );
  // Covers the newsletters alone. When the subscriptions fail, the sections are still shown, but
  // with the switches off, since the reducer then empties the entries.
  const hasFailed = useSelector(Selectors.failedToLoadNewsletters);
  if (isLoading) return <LoadingNewsletterDisplay />;
  return hasFailed || sections.length === 0 ? (
    <ErrorLoadingNewslettersDisplay />
  ) : (
    <NewsletterDisplay sections={sections} />
  );
};

export const NewslettersScreen = () => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const { newslettersBand } = useConfig();
  // As a dependency of load, a new reader id makes a new callback, and the effect below then runs
  // again.
  const reader = useUserId();

  // Without a reader nothing is dispatched and the store stays as it is. The band goes with the
  // subscriptions only; the newsletters are asked for without it.
  const load = useCallback(() => {
    if (!reader) return;
    dispatch(loadNewsletterSubscriptions(newslettersBand));
    dispatch(loadNewsletters());
  }, [dispatch, newslettersBand, reader]);
  // Before the first paint: with nothing there and nothing on its way the screen would apologise.
  useLayoutEffect(load, [load]);
  // getState gives the state at the moment the connection returns, not the one of the last draw.
  // Sections that did load aren't fetched again, as that would replace them with the spinner.
  useConnectionReturn(() => {
    if (Selectors.failedToLoadNewsletters(getState())) load();
  });

  return (
    <ThemedSafeAreaView style={styles.page}>
      <InfoSplash />
      <NewsletterContainer />
    </ThemedSafeAreaView>
  );
};

NewslettersScreen.navigationOptions = (): ScreenOptions => ({ analyticsName: AnalyticsScreens.NEWSLETTER_VIEW });
