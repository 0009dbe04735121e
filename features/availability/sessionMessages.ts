import type { InfiniteData } from '@tanstack/react-query';
import { HOST_STATUS } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import type { Medium } from '@/core/models/host';
import type { QueryPayload } from '@/core/query/queryClient';
import { rewriteQuery } from '@/core/query/rewriteQuery';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import {
  getAvailabilityData,
  otherMedium,
  parseAvailabilityMessage,
  type AvailabilityData,
  type AvailabilityMessage,
} from './messages';

type Sessions = Partial<Record<Medium, { is_available: boolean } | null>>;

interface Expert {
  id: number;
  is_available: boolean;
  is_busy: boolean;
  busy_till: string | null;
  sessions?: Sessions | null;
}

interface Therapist {
  expert_profile_id: number;
  is_busy: boolean;
  sessions?: Sessions | null;
}

/** What availability touches of a row of the past-sessions list. */
export interface PastSessionRow {
  expert?: Expert | null;
  therapist_profile?: Therapist | null;
}

type PastSessionPages = InfiniteData<QueryPayload<{ results?: (PastSessionRow | null)[] }, unknown>>;

interface Changes {
  expert(expert: Expert): Partial<Expert>;
  therapist(therapist: Therapist): Partial<Therapist>;
}

const withSession = (sessions: Sessions | null | undefined, medium: Medium, is_available: boolean) => ({
  sessions: { ...sessions, [medium]: { ...sessions?.[medium], is_available } },
});

/** Hosts have calls in another list, which shows nobody's availability. */
const CUSTOMERS_SESSIONS = [QueryKeys.PastSessions, { isHost: false }];

function changeRowsOf(hostId: number, changes: Changes) {
  function changeRow(row: PastSessionRow | null): PastSessionRow | null {
    if (!row) return row;
    const { expert, therapist_profile: therapist } = row;
    let changed = row;
    if (expert && expert.id === hostId)
      changed = { ...changed, expert: { ...expert, ...changes.expert(expert) } };
    if (therapist && therapist.expert_profile_id === hostId) {
      changed = { ...changed, therapist_profile: { ...therapist, ...changes.therapist(therapist) } };
    }
    return changed;
  }

  rewriteQuery<PastSessionPages>(CUSTOMERS_SESSIONS, (cached) => {
    const isListed = cached.pages?.some(({ raw }) => raw.results?.some((row) => changeRow(row) !== row));
    if (!isListed) return cached;
    return {
      ...cached,
      pages: cached.pages.map((page) => ({
        ...page,
        raw: { ...page.raw, results: page.raw.results?.map(changeRow) },
      })),
    };
  });
}

function updateSessionStatus({ expert_id, status, is_busy, busy_till }: AvailabilityMessage): void {
  const isOnCall = status === HOST_STATUS.BUSY;
  changeRowsOf(expert_id, {
    expert: () => ({ is_available: !isOnCall, is_busy, busy_till }),
    therapist: ({ sessions }) => ({
      is_busy,
      ...(isOnCall && sessions?.video && withSession(sessions, 'video', false)),
    }),
  });
}

function updateSessionAvailability(
  { expert_id, is_busy, busy_till }: AvailabilityMessage,
  { source, availability }: AvailabilityData,
): void {
  changeRowsOf(expert_id, {
    expert: ({ sessions }) => ({
      ...withSession(sessions, source, availability),
      is_available: availability || !!sessions?.[otherMedium(source)]?.is_available,
      is_busy,
      busy_till,
    }),
    therapist: ({ sessions }) => ({
      is_busy,
      ...(source === 'video' && sessions?.video && withSession(sessions, 'video', availability && !is_busy)),
    }),
  });
}

/** A listener for `subscribeToMessages`: keeps the customer's cached past sessions up to date. */
export function handleSessionSocketMessage(event: SocketMessageEvent): void {
  const message = parseAvailabilityMessage(event);
  if (!message) return console.warn('[UserSocketHandler] Failed to parse session socket message');
  if ('status' in message) updateSessionStatus(message);
  const change = getAvailabilityData(message);
  if (change) updateSessionAvailability(message, change);
}
