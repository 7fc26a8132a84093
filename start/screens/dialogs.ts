import { InfoModal } from '../../app/analytics/notices/InfoModal';
import { AuthDialog } from '../../app/auth/dialog/AuthDialog';
import {
  EnterMobileNumberDialog,
  EnterMobileNumberNewSubscriberDialog,
} from '../../app/auth/verification/EnterMobileNumberDialog';
import { EnterVerificationOTPDialog } from '../../app/auth/verification/EnterVerificationOTPDialog';
import { RequestPasswordReset } from '../../app/auth/verification/RequestPasswordReset';
import { VerificationNoticeModal } from '../../app/auth/verification/VerificationNoticeModal';
import { VerifyChangeEmail } from '../../app/auth/verification/VerifyChangeEmail';
import { VerifyEmailDialog } from '../../app/auth/verification/VerifyEmailDialog';
import { VerifyEmailLandingDialog } from '../../app/auth/verification/VerifyEmailLandingDialog';
import { WelcomeDialog } from '../../app/auth/verification/WelcomeDialog';
import { EPublicationArchiveMonthSelectionModal } from '../../app/epublications/archive/EPublicationArchiveMonthSelectionModal';
import { EPublicationsKebabMenuModal } from '../../app/epublications/menu/EPublicationsKebabMenuModal';
import { ExpertAskQuestionModal } from '../../app/experts/ask/ExpertAskQuestionModal';
import { FilterModal } from '../../app/experts/expert/FilterModal';
import { ProfileCaptureMobileNumberEnterOTPModal } from '../../app/framework/account/profile/ProfileCaptureMobileNumberEnterOTPModal';
import { ProfileCaptureMobileNumberModal } from '../../app/framework/account/profile/ProfileCaptureMobileNumberModal';
import { ProfileCaptureMobileNumberSuccessModal } from '../../app/framework/account/profile/ProfileCaptureMobileNumberSuccessModal';
import { ProfileVerifyEmailAddressModal } from '../../app/framework/account/profile/ProfileVerifyEmailAddressModal';
import { ResetPasswordCreatePasswordModal } from '../../app/framework/account/reset/ResetPasswordCreatePasswordModal';
import { ResetPasswordEmailAddressModal } from '../../app/framework/account/reset/ResetPasswordEmailAddressModal';
import { ResetPasswordEmailSentModal } from '../../app/framework/account/reset/ResetPasswordEmailSentModal';
import { ResetPasswordEnterOTPModal } from '../../app/framework/account/reset/ResetPasswordEnterOTPModal';
import { ResetPasswordMobileNumberModal } from '../../app/framework/account/reset/ResetPasswordMobileNumberModal';
import { ResetPasswordSuccessModal } from '../../app/framework/account/reset/ResetPasswordSuccessModal';
import { RegisterCreatePasswordModal } from '../../app/framework/account/signIn/RegisterCreatePasswordModal';
import { RegisterModal } from '../../app/framework/account/signIn/RegisterModal';
import { SignInModal } from '../../app/framework/account/signIn/SignInModal';
import { FormulaOneTrackModal } from '../../app/live/race/FormulaOneTrackModal';
import { RouteNames } from '../../app/navigation/routeNames';
import type { Dialog } from '../../app/navigation/stacks/screens';
import { NewsletterArticleWidgetEmbedResultScreen } from '../../app/newsletters/embed/NewsletterArticleWidgetEmbedResultScreen';
import { DeleteProfileConfirmationModal } from '../../app/profile/deletion/DeleteProfileConfirmationModal';
import { DPSurveyModal } from '../../app/profile/deletion/DPSurveyModal';
import { DPErrorNoticeModal, DPLoaderModal } from '../../app/profile/deletion/notices';
import { ChangeEmailDialog } from '../../app/profile/email/ChangeEmailDialog';
import { RollbackEmailDialog } from '../../app/profile/email/RollbackEmailDialog';
import { ChangeUsernameDialog } from '../../app/profile/username/ChangeUsernameDialog';
import { SiteDeepNavigationDialog } from '../../app/streams/discover/deepNavigation/SiteDeepNavigationDialog';
import { EnterPromoCodeModal } from '../../app/subscription/promotions/EnterPromoCodeModal';
import { PromoCodeErrorModal } from '../../app/subscription/promotions/PromoCodeErrorModal';
import { SubscribeStackContainer } from '../../app/subscription/screens/SubscribeStack';
import { SubscribeUserMessageModal } from '../../app/subscription/screens/SubscribeUserMessageModal';
import { NewLocationModal } from '../../app/traffic/form/NewLocationModal';
import { PickerModal } from '../../app/ui/picker/PickerModal';

/** About the account of whoever opened them. They close when that reader leaves. */
const ownDialogs = [
  { name: RouteNames.EnterMobileNumber, component: EnterMobileNumberDialog },
  { name: RouteNames.EnterMobileNumberNewSubscriber, component: EnterMobileNumberNewSubscriberDialog },
  { name: RouteNames.EnterOtp, component: EnterVerificationOTPDialog },
  { name: RouteNames.VerificationNoticeModal, component: VerificationNoticeModal },
  { name: RouteNames.VerifyEmailLandingDialog, component: VerifyEmailLandingDialog },
  { name: RouteNames.VerifyEmailDialog, component: VerifyEmailDialog },
  { name: RouteNames.VerifyChangeEmail, component: VerifyChangeEmail },
  { name: RouteNames.ChangeUsernameDialog, component: ChangeUsernameDialog },
  { name: RouteNames.ChangeEmailDialog, component: ChangeEmailDialog },
  { name: RouteNames.DeleteProfileConfirmation, component: DeleteProfileConfirmationModal },
  { name: RouteNames.DeleteProfileConfirmationSurvey, component: DPSurveyModal },
  { name: RouteNames.DeleteProfileLoader, component: DPLoaderModal },
  { name: RouteNames.DeleteProfileErrorNotice, component: DPErrorNoticeModal },
  { name: RouteNames.NewsletterArticleWidgetEmbedResult, component: NewsletterArticleWidgetEmbedResultScreen },
] satisfies Dialog[];

/** Dialogs, drawn over whatever the app shows. Each draws its own backdrop. One line per dialog. */
export const dialogs = [
  ...ownDialogs.map((dialog) => ({ ...dialog, closesWithReader: true })),
  { name: RouteNames.AuthDialog, component: AuthDialog },
  { name: RouteNames.RequestPasswordReset, component: RequestPasswordReset },
  { name: RouteNames.WelcomeDialog, component: WelcomeDialog },
  { name: RouteNames.SiteDeepNavigationDialog, component: SiteDeepNavigationDialog },
  { name: RouteNames.ShowPicker, component: PickerModal },
  { name: RouteNames.InfoModal, component: InfoModal },
  { name: RouteNames.SubscribeDialog, component: SubscribeStackContainer },
  { name: RouteNames.SubscribeProductDialog, component: SubscribeStackContainer },
  { name: RouteNames.SubscribeUserMessageDialog, component: SubscribeUserMessageModal },
  { name: RouteNames.SubscribeEnterPromoCode, component: EnterPromoCodeModal },
  { name: RouteNames.SubscribePromoCodeError, component: PromoCodeErrorModal },
  { name: RouteNames.RollbackEmailDialog, component: RollbackEmailDialog },
  { name: RouteNames.FormulaOneTrackModal, component: FormulaOneTrackModal },
  { name: RouteNames.EPublicationEditionArchiveMonthSelection, component: EPublicationArchiveMonthSelectionModal },
  { name: RouteNames.EPublicationsKebabMenu, component: EPublicationsKebabMenuModal },
  { name: RouteNames.TrafficAddNewLocation, component: NewLocationModal },
  { name: RouteNames.ExpertsAskQuestionModal, component: ExpertAskQuestionModal },
  { name: RouteNames.FilterModal, component: FilterModal },
  { name: RouteNames.V2SignInModal, component: SignInModal },
  { name: RouteNames.V2RegisterModal, component: RegisterModal },
  { name: RouteNames.V2RegisterCreatePasswordModal, component: RegisterCreatePasswordModal },
  { name: RouteNames.V2ResetPasswordEmailAddressModal, component: ResetPasswordEmailAddressModal },
  { name: RouteNames.V2ResetPasswordEmailSentModal, component: ResetPasswordEmailSentModal },
  { name: RouteNames.V2ResetPasswordMobileNumberModal, component: ResetPasswordMobileNumberModal },
  { name: RouteNames.V2ResetPasswordEnterOTPModal, component: ResetPasswordEnterOTPModal },
  { name: RouteNames.V2ResetPasswordCreatePasswordModal, component: ResetPasswordCreatePasswordModal },
  { name: RouteNames.V2ResetPasswordSuccessModal, component: ResetPasswordSuccessModal },
  { name: RouteNames.V2ProfileCaptureMobileNumberModal, component: ProfileCaptureMobileNumberModal },
  { name: RouteNames.V2ProfileCaptureMobileNumberEnterOTPModal, component: ProfileCaptureMobileNumberEnterOTPModal },
  { name: RouteNames.V2ProfileVerifyEmailAddressModal, component: ProfileVerifyEmailAddressModal },
  { name: RouteNames.V2ProfileCaptureMobileNumberSuccessModal, component: ProfileCaptureMobileNumberSuccessModal },
] satisfies Dialog[];
