/*
 * Holds the banners that urge a reader towards one next step: settling a payment, verifying a
 * contact or subscribing. The last two share a set of base styles, and the first only gives the
 * support notice its side margins. The parent chooses which banner to show; the sign-up banner
 * alone looks at the user, to decide whether to offer a sign-in link.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useUserId } from '../../auth';
import { SignInLink, SubscribeButton } from '../../auth/ui';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { navigateTo, type RouteAction, RouteActions } from '../../navigation';
import {
  authTestIds,
  createIdFromPrefix,
  profileTestIds,
  type SheetEntry,
  Themed,
  ThemeManager,
  useStyle,
} from '../../ui';
import { Button } from '../../ui/ui';
import { SupportEmailLink } from './SupportEmailLink';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Spread into the two sheets below. A key of the same name added after the spread would replace
 * the shared entry whole, not merge with it. `satisfies` checks the entries yet keeps their exact
 * keys. The action area is 270 wide but shrinks with a narrower banner.
 */
const banner = {
  banner: {
    margin: 8,
    marginBottom: 0,
    paddingHorizontal: 8,
    paddingVertical: 15,
    gap: 16,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.accentSecondary,
    backgroundColor: Colors.ctaBannerBackground,
  },
  title: {
    ...FontStyles.bold,
    maxWidth: 270,
    fontSize: FontSizes.h4,
    lineHeight: 24,
    color: Colors.link,
    textAlign: 'center',
  },
  action: { width: 270, maxWidth: '100%' },
  button: { height: 40, backgroundColor: Colors.accent },
} satisfies Record<string, SheetEntry>;

const VERIFY = ThemeManager.defineComponent('VerifyContactDetailsCTA', {
  ...banner,
  label: { ...FontStyles.bold, color: Colors.onAccent },
});

/**
 * `signInRule` underlines the link with the border of its container, and `line` lets the link wrap
 * below the question on a narrow screen.
 */
const SIGN_UP = ThemeManager.defineComponent('SignUpCTA', {
  ...banner,
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  question: { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 20, color: Colors.link },
  signIn: { ...FontStyles.bold, fontSize: FontSizes.h5, lineHeight: 20, color: Colors.textDark },
  signInRule: { marginLeft: 8, borderBottomWidth: 1, borderColor: Colors.textDark },
});

const UPDATE_BILLING = ThemeManager.defineComponent('UpdateBillingCTA', { notice: { marginHorizontal: 8 } });

/**
 * Sets no vertical margin, since the box inside brings its own.
 */
export const UpdateBillingCTA = () => (
  <View style={useStyle(UPDATE_BILLING).notice}>
    <SupportEmailLink />
  </View>
);

/**
 * One entry for each mode, and the keys define the type of `mode`, so a new entry is accepted by
 * the banner at once. The titles are translation keys. `open` holds the route builder uncalled;
 * the route is made on the press.
 */
const verifications = {
  email: {
    title: 'Secure your profile and verify your email address',
    event: AnalyticsEvents.PROFILE_VERIFY_LINK_EMAIL,
    open: RouteActions.VerifyEmailLandingDialog,
  },
  mobile: {
    title: 'Secure your profile and verify your mobile number',
    event: AnalyticsEvents.PROFILE_VERIFY_LINK,
    open: RouteActions.EnterMobileNumberDialog,
  },
} as const;

export const VerifyContactDetailsCTA = ({ mode }: { mode: keyof typeof verifications }) => {
  const styles = useStyle(VERIFY);
  const { t } = useTranslation('profile');
  // For 'mobile' this gives the mobile title and event, and a press goes to
  // `EnterMobileNumberDialog`. The test ids are the same in both modes, so a test has to tell them
  // apart by the text.
  const { title, event, open } = verifications[mode];
  return (
    <View style={styles.banner}>
      <Text style={styles.title} testID={createIdFromPrefix(profileTestIds.PROFILE_VERIFICATION_CTA_TEXT)}>
        {t(title)}
      </Text>
      <View style={styles.action}>
        <Button
          analyticsName={event}
          onPress={() => navigateTo(open())}
          style={styles.button}
          testID={createIdFromPrefix(profileTestIds.PROFILE_VERIFICATION_CTA_BUTTON)}
          textStyle={styles.label}
        >
          {t('Verify')}
        </Button>
      </View>
    </View>
  );
};

/** `feature` is where a new subscriber goes on to. */
export const SignUpCallToAction = ({ feature }: { feature: RouteAction }) => {
  const styles = useStyle(SIGN_UP);
  const { t } = useTranslation('auth');
  // The banner serves signed-out readers and signed-in readers without a subscription. Only the
  // former get the question and the sign-in link.
  const isSignedIn = useUserId() !== undefined;
  return (
    <View style={styles.banner}>
      <Text style={styles.title} testID={createIdFromPrefix(authTestIds.SIGN_UP_CALL_TO_ACTION_TITLE)}>
        {t('Get access to our exclusive journalism and features today.')}
      </Text>
      <View style={styles.action}>
        <SubscribeButton
          buttonStyle={styles.button}
          feature={feature}
          testID={createIdFromPrefix(authTestIds.SIGN_UP_CALL_TO_ACTION_SUB_BUTTON)}
          text={`${t('Subscribe to')} ${PlatformConstants.instance.brandName}`}
        />
      </View>
      {isSignedIn ? null : (
        <View style={styles.line}>
          <Text style={styles.question}>{t('Already have a profile?')}</Text>
          <SignInLink
            containerStyle={styles.signInRule}
            customStyle={styles.signIn}
            testID={createIdFromPrefix(authTestIds.SIGN_UP_CALL_TO_ACTION_SIGN_IN_LINK)}
          />
        </View>
      )}
    </View>
  );
};
