/** The routes of the root stack. app/routes.ts says which screen draws each. Links and stored data use these names. */
export type RouteName =
  // Shell
  | 'SplashScreen'
  | 'IntroSlider'
  | 'BottomSheet'
  // Sign-in and profile
  | 'LoginScreen'
  | 'GenderSelectionScreen'
  | 'LanguageSelectionScreen'
  | 'ProfileLanguageSettings'
  | 'EditProfileScreen'
  // Home
  | 'HomeScreen'
  | 'ProfileScreen'
  // Wallet
  | 'WalletScreen'
  | 'DiamondInfoScreen'
  | 'RedirectingToRazorpayScreen'
  | 'PaymentProcessingScreen'
  | 'DiscountOfferScreen'
  // Calls
  | 'PermissionsGuideScreen'
  | 'ConnectingScreenTest'
  | 'FindNewHostScreen'
  | 'FindingRandomHostTest'
  | 'NoRandomHostFoundScreen'
  | 'CallScreen'
  // Chat
  | 'ChatScreen'
  // Therapy
  | 'TherapistDetailScreen'
  | 'TherapistCallScreen'
  | 'FindRandomTherapist'
  | 'TherapistRandomCallScreen'
  | 'TherapistQuestionnaire'
  | 'TherapistQuestionnaireSuccess'
  | 'TherapistRejoinCallScreen'
  // Account and moderation
  | 'BlockedScreen'
  | 'AccountSettingScreen'
  | 'AccountDeletion'
  | 'ReportOverviewScreen'
  | 'StartUpActionModal'
  // Earnings and payouts
  | 'HostEarningsScreen'
  | 'TransactionsScreen'
  | 'EarningWithdrawalScreen'
  | 'EarningWithdrawalSuccessfulScreen'
  | 'EarningWithdrawalFailedScreen'
  | 'KYCVerificationScreen'
  | 'WithdrawalVerificationScreen'
  // Help and support
  | 'OtherIssueScreen'
  | 'ImagePreviewScreen'
  | 'HelpAndSupportCategoryScreen'
  | 'QuickHelpScreen'
  | 'QuickHelpOptionScreen'
  | 'CallSupportScreen'
  | 'ChatSupportScreen'
  | 'CallFormDetailsScreen'
  | 'ChatFormDetailsScreen'
  | 'PaymentSupportScreen'
  | 'PaymentDetailsScreen'
  | 'TicketListingPage'
  | 'TicketDetailsScreen'
  | 'VideoPlayerScreen'
  | 'ReOpenTicketScreen'
  | 'OtherIssueDetailsScreen'
  // Ratings
  | 'ListenerFeedbackScreen'
  | 'AppFeedBackScreen'
  // Certificates
  | 'CertificateListingScreen'
  | 'CertificatePreview';

/** The tabs inside "HomeScreen". */
export const TAB_NAMES = ['Home', 'Recent', 'Chat', 'Profile'] as const;
export type TabName = (typeof TAB_NAMES)[number];

/** Routes and tabs by purpose. `CALL_SCREEN` is the connecting screen; `PAYMENT_CONFIRMATION` names no route. */
export const Redirect = {
  INTRO_APP_SLIDER: 'IntroSlider',
  LOGIN_SCREEN: 'LoginScreen',
  GENDER_SELECTION_SCREEN: 'GenderSelectionScreen',
  LANGUAGE_SELECTION_SCREEN: 'LanguageSelectionScreen',
  HOME_SCREEN: 'HomeScreen',
  PERMISSION_GUIDE_SCREEN: 'PermissionsGuideScreen',
  WALLET_SCREEN: 'WalletScreen',
  PAYMENT_CONFIRMATION: 'Payment Confirmation',
  NO_RANDOM_HOST_SCREEN: 'NoRandomHostFoundScreen',
  EDIT_PROFILE_SCREEN: 'EditProfileScreen',
  TRANSACTIONS_SCREEN: 'TransactionsScreen',
  HOST_EARNINGS_SCREEN: 'HostEarningsScreen',
  ACCOUNT_SETTING_SCREEN: 'AccountSettingScreen',
  BLOCKED_SCREEN: 'BlockedScreen',
  ACCOUNT_DELETION: 'AccountDeletion',
  CHAT_SCREEN: 'ChatScreen',
  CALL_SCREEN: 'ConnectingScreenTest',
  REPORT_OVERVIEW_SCREEN: 'ReportOverviewScreen',
  KYC_VERIFICATION_SCREEN: 'KYCVerificationScreen',
  EARNING_WITHDRAWAL_SCREEN: 'EarningWithdrawalScreen',
  WITHDRAWAL_VERIFICATION_SCREEN: 'WithdrawalVerificationScreen',
  BOTTOM_SHEET: 'BottomSheet',
  LISTENER_FEEDBACK_SCREEN: 'ListenerFeedbackScreen',
  APP_FEEDBACK_SCREEN: 'AppFeedBackScreen',
  CERTIFICATE_LISTING_SCREEN: 'CertificateListingScreen',
  CERTIFICATE_PREVIEW: 'CertificatePreview',
  PROFILE_LANGUAGE_SETTINGS: 'ProfileLanguageSettings',
  DIAMOND_INFO_SCREEN: 'DiamondInfoScreen',
  THERAPIST_CALL_SCREEN: 'TherapistCallScreen',
  FIND_RANDOM_THERAPIST: 'FindRandomTherapist',
  THERAPIST_RANDOM_CALL_SCREEN: 'TherapistRandomCallScreen',
  THERAPIST_QUESTIONNAIRE: 'TherapistQuestionnaire',
  THERAPIST_QUESTIONNAIRE_SUCCESS: 'TherapistQuestionnaireSuccess',
  THERAPIST_REJOIN_CALL_SCREEN: 'TherapistRejoinCallScreen',
  HOME: 'Home',
  RECENT: 'Recent',
  CHAT: 'Chat',
  PROFILE: 'Profile',
} as const;

export const Modals = { BOTTOM_SHEET: 'BottomSheet' } as const;
