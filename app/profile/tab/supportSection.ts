/*
 * Builds the model of the support section, whose rows open a page, start a message or place a
 * call. It takes no reader and disables no row, so differences come only from the feature gates
 * and the call centre number. Titles and gates are read at render time, page addresses not until
 * the press.
 */
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { ConfigSelectors, configGet, FeatureGateSelectors } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { reportABug, writeTo } from '../mails';
import type { ProfileSectionModel } from './ProfileSection';

/**
 * Returns the press handler instead of opening anything. The configuration is read inside it, so a
 * press uses the values current at that moment, even if they changed after the render.
 */
const opening = (page: 'ABOUT_US' | 'FAQ' | 'TC' | 'privacyPolicy' | 'vulnerabilityDisclosure') => () =>
  deepLink(configGet()[page]);

export const useGetSupportSettings = (): ProfileSectionModel => {
  const { t } = useTranslation('profile');
  // Both gates used below hide their row when missing as well as when false.
  const gates = useSelector(FeatureGateSelectors.getFeatureGates);
  // Supplies the last row's title, its link and its visibility. A number of "123" shows as "123"
  // and opens "tel:123". A missing or empty one hides the row, so the empty title is never drawn
  // and the link cannot be pressed.
  const callCenterNumber = useSelector(ConfigSelectors.getCallCenterNumber);
  return {
    title: t('Support'),
    children: [
      {
        title: t('About us'),
        testId: 'AboutUs',
        icon: 'icon_profile_editorial',
        analytics: AnalyticsEvents.ABOUT_US_LINK,
        link: opening('ABOUT_US'),
        doNotDisplay: !gates.hasAboutUs,
      },
      {
        title: t('FAQ'),
        testId: 'FAQ',
        icon: 'icon_nav_faq',
        analytics: AnalyticsEvents.FAQ_LINK,
        link: opening('FAQ'),
      },
      {
        title: t('Report a Bug'),
        testId: 'ReportABug',
        icon: 'icon_comment_report',
        analytics: AnalyticsEvents.REPORT_BUG_LINK,
        link: reportABug,
      },
      {
        title: t('Editorial Complaints'),
        testId: 'EditorialComplaints',
        icon: 'icon_profile_editorial',
        analytics: AnalyticsEvents.EDITORIAL_FEEDBACK_LINK,
        // `writeTo` is given the name of a kind of message, not an address.
        link: () => writeTo('editorialFeedback'),
      },
      {
        title: t('Contact us'),
        testId: 'ContactUs',
        icon: 'icon_note',
        analytics: AnalyticsEvents.CONTACT_US_LINK,
        link: () => writeTo('contactUs'),
      },
      {
        title: t('Help with my Subscription'),
        testId: 'HelpWithMySubscription',
        icon: 'icon_note',
        analytics: AnalyticsEvents.CONTACT_US_LINK,
        // The same kind of message that the notice in `SupportEmailLink` starts, so a change to it
        // affects both places.
        link: () => writeTo('subsSupport'),
        doNotDisplay: !gates.showSubscriptionSupport,
      },
      {
        title: t('Terms and Conditions'),
        testId: 'TermsAndConditions',
        icon: 'icon_profile_tc',
        analytics: AnalyticsEvents.TERMS_AND_CONDITIONS_LINK,
        link: opening('TC'),
      },
      {
        title: t('Korvane Privacy Policy'),
        testId: 'KorvanePrivacyPolicy',
        icon: 'icon_profile_tc',
        analytics: AnalyticsEvents.PRIVACY_POLICY_LINK,
        link: opening('privacyPolicy'),
      },
      {
        title: t('Vulnerability Disclosure'),
        testId: 'VulnerabilityDisclosure',
        icon: 'icon_profile_tc',
        analytics: AnalyticsEvents.DISCLOSURE_LINK,
        link: opening('vulnerabilityDisclosure'),
      },
      {
        title: callCenterNumber ?? '',
        testId: 'CallCenterNumber',
        icon: 'phone',
        analytics: AnalyticsEvents.CALL_CENTER_LINK,
        link: () => deepLink(`tel:${callCenterNumber}`),
        doNotDisplay: !callCenterNumber,
      },
    ],
  };
};
