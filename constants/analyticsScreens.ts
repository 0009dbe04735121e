import type { AnalyticsConstants } from './analyticsConstants';

const screenKeys = {
  Home: 'HOME_SCREEN',
  Recent: 'PAST_SESSION_SCREEN',
  Chat: 'CHAT_LOG_SCREEN',
  Profile: 'PROFILE_SCREEN',
  SplashScreen: 'WELCOME_SCREEN',
  IntroSlider: 'LOGIN_SCREEN',
  LoginScreen: 'OTP_SCREEN',
  GenderSelectionScreen: 'USERNAME_SCREEN',
  LanguageSelectionScreen: 'AVATAR_SCREEN',
  HomeScreen: 'HOME_SCREEN',
  PermissionsGuideScreen: 'PERMISSION_SCREEN',
  ConnectingScreenTest: 'RANDOM_BUTTON',
  FindNewHostScreen: 'FIND_SOMEONE_SCREEN',
  FindingRandomHostTest: 'FINDING_RANDOM_SCREEN',
  NoRandomHostFoundScreen: 'NO_RANDOM_HOST_FOUND_SCREEN',
  CallScreen: 'CHAT_LOG_SCREEN',
  WalletScreen: 'WALLET_SCREEN',
  RedirectingToRazorpayScreen: 'REDIRECTING_TO_RAZORPAY_SCREEN',
  PaymentProcessingScreen: 'PAYMENT_FAILED_SCREEN',
  HostEarningsScreen: 'EARNING_SCREEN',
  PastSessionsScreen: 'PAST_SESSION_SCREEN',
  TransactionsScreen: 'TRANSACTION_SCREEN',
  FeedBackScreen: 'CONNECTED_PAST_CALLS_SCREEN',
  ProfileScreen: 'PROFILE_SCREEN',
  EditProfileScreen: 'EDIT_PROFILE_SCREEN',
  DiscountOfferScreen: 'NOTIFICATION',
  AppSetupLoadingScreen: 'APP_START',
  EarningWithdrawalScreen: 'MISSED_CALL',
  EarningWithdrawalSuccessfulScreen: 'CONNECTED_CALL',
  EarningWithdrawalFailedScreen: 'MISSED_CALL',
  ChatScreen: 'CHAT_SCREEN',
} as const satisfies Record<string, keyof typeof AnalyticsConstants>;

/**
 * From a route or home tab to the key (not the value) of its name in `AnalyticsConstants`. Some routes report under
 * another screen's name; the dashboards count on that.
 */
export const SCREEN_TO_ANALYTICS_SCREEN_MAP: Readonly<
  Partial<Record<string, (typeof screenKeys)[keyof typeof screenKeys]>>
> = screenKeys;
