import { BOOKING_SOURCE, BOOKING_TYPE, IssueType } from '@/constants/enums';
import type { RouteName } from '@/constants/routes';
import type { FeedCard } from '@/core/models/host';
import type { RootStackParams } from '@/core/navigation/routeTypes';
import { transformStartupConfigDataModel } from '@/core/query/startupConfigModel';
import { transformCall, transformChat, transformPayment } from '@/features/support/items';
import { transformTicket } from '@/features/support/raisedTickets/ticketRows';
import { transformTherapistCardItem } from '@/features/therapy/therapistRecords';

type NeedsParams = { [Name in RouteName]: undefined extends RootStackParams[Name] ? never : Name }[RouteName];

const payout = { transaction_id: 1, amount: 500, account_details: { vpa: 'asha@okbank', type: 'vpa' } };

/** What each route is opened with. Only those that can't do without parameters need a line, and the types say which. */
export const routeParams = (
  expert: FeedCard,
): Pick<RootStackParams, NeedsParams> & Partial<RootStackParams> => ({
  RedirectingToRazorpayScreen: {
    selectedPackage: { id: 1, coins: 100, amount: 99, currency: 'INR' },
    source: null,
  },
  ConnectingScreenTest: { bookingType: BOOKING_TYPE.AUDIO, expert, index: 0, source: BOOKING_SOURCE.FEED },
  FindNewHostScreen: { bookingType: BOOKING_TYPE.AUDIO, expert, sourceBookingId: null },
  FindingRandomHostTest: { bookingType: BOOKING_TYPE.AUDIO },
  TherapistDetailScreen: { therapist: transformTherapistCardItem({ id: 906, name: 'Dr Sharma' }) },
  TherapistCallScreen: { bookingType: BOOKING_TYPE.VIDEO, expert, source: BOOKING_SOURCE.FEED },
  ChatScreen: { channelType: 'messaging', channelId: 'one' },
  TherapistRejoinCallScreen: {
    externalCallId: 'call-1',
    bookingData: { id: 1, external_call_id: 'call-1', expert },
  },
  ImagePreviewScreen: { uris: ['https://example.com/picture.jpg'] },
  QuickHelpOptionScreen: { title: 'How?', type: IssueType.STATIC, description: '<p>Like <b>this</b></p>' },
  CallFormDetailsScreen: { item: transformCall({ id: 7 }) },
  ChatFormDetailsScreen: { item: transformChat({ id: 7 }) },
  PaymentDetailsScreen: { item: { ...transformPayment({ id: 7 }), renderType: 'Transactions' } },
  TicketDetailsScreen: { item: transformTicket({ id: 9 }) },
  VideoPlayerScreen: { videoData: 'https://example.com/video.mp4' },
  ReOpenTicketScreen: { ticketId: 9, commonAnalyticsData: {} },
  OtherIssueDetailsScreen: { item: { id: 9, status: 0, isViewed: true } },
  ListenerFeedbackScreen: { bookingData: { id: 7, expert: { name: 'Priya' } } },
  CertificatePreview: { fileUri: 'https://example.com/certificate.png' },
  EarningWithdrawalScreen: { availableBalanceForWithdrawal: 6000 },
  EarningWithdrawalSuccessfulScreen: { withdrawalData: payout },
  WithdrawalVerificationScreen: { withDrawalVerificationData: { ...payout, walletBalance: 6000 } },
  StartUpActionModal: {
    transformedStartUpData: transformStartupConfigDataModel({ screen_config: { title: 'A notice' } }),
  },
});
