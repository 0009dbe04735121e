import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { openLinkTarget } from '@/core/navigation/linkTargets';
import { navigateTo } from '@/core/navigation/navigationService';
import type { SupportHome } from '../useCustomerSupportV2';
import { logCategoryTap } from './events';

/** A category leads where its title says: to one of our lists, or to the route of that name. */
export function handleCategoryPress(title: string | null, { recentCallsSection }: SupportHome): void {
  const recentCalls = { [A.RECENT_CALLS_SHOWN]: recentCallsSection.length > 0 };
  if (title === 'Recent Sessions') {
    logCategoryTap(A.TAP_CALL_SUPPORT);
    navigateTo('CallSupportScreen');
  } else if (title === 'Recent Payments') {
    logCategoryTap(A.TAP_PAYMENT_SUPPORT, recentCalls);
    navigateTo('PaymentSupportScreen');
  } else if (title === 'Recent Chats') {
    logCategoryTap(A.TAP_CHAT_SESSIONS_CTA, recentCalls);
    navigateTo('ChatSupportScreen');
  } else if (title) {
    // A text from the server may open only what a link may open.
    openLinkTarget({ screen: title, params: {} });
  }
}
