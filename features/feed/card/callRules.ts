import type { FeedCard, HostSession, Medium } from '@/core/models/host';

const hasPrice = (session: HostSession) => (session.coins_per_minute ?? session.diamonds_per_minute) != null;

/** Customers who have never recharged are offered every call that has a price, whatever the host is doing. */
export const offersCall = (host: FeedCard, medium: Medium, isNewCustomer: boolean) =>
  (isNewCustomer && hasPrice(host.sessions[medium])) ||
  (host.is_available && host.sessions[medium].is_available);

export const showsStatus = (host: FeedCard, isNewCustomer: boolean) =>
  !isNewCustomer && (host.is_busy || !host.is_available);
