import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useEffect, useEffectEvent, type ReactElement } from 'react';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { groupSessionsByDate } from '../daySections';
import { DaySectionList } from '../DaySectionList';
import { inHelpFlow } from '../helpFlow';
import { SupportFrame } from '../SupportFrame';
import type { Id, SupportCallItem, SupportChatItem } from '../types';
import { useLocalViewedStatus } from '../useLocalViewedStatus';

interface SessionListScreenProps<Session> {
  title: string;
  description: string | null | undefined;
  sessions: Session[];
  /** Where they come from. */
  query: UseInfiniteQueryResult;
  renderCard: (session: Session, updateItemViewedStatus: (id: Id) => void) => ReactElement;
  emptyHeading: string;
  emptySubheading: string;
  viewEvent: string;
}

/** The person's past calls or chats, to get help about one. */
export function SessionListScreen<Session extends SupportCallItem | SupportChatItem>({
  title,
  description,
  sessions,
  query,
  renderCard,
  viewEvent,
  ...emptyTexts
}: SessionListScreenProps<Session>) {
  const { isHost, user } = useGlobalContext('isHost', 'user');
  const { updateItemViewedStatus, applyLocalViewedStatus } = useLocalViewedStatus();
  const rows = applyLocalViewedStatus(sessions).map((session) => ({ ...session, id: String(session.id) }));

  const logViewed = useEffectEvent(() =>
    logScreenEvent(viewEvent, {
      ...inHelpFlow(),
      [A.SCREEN_NAME]: A.CALL_SUPPORT_SCREEN,
      [A.RECENT_CALLS_SHOWN]: sessions.length > 0,
    }),
  );
  useEffect(() => {
    if (user) logViewed();
  }, [query.data, isHost, user]);

  return (
    <SupportFrame title={title} subtitle={description ?? undefined} hasContactLine>
      <DaySectionList
        {...emptyTexts}
        sections={groupSessionsByDate(rows)}
        query={query}
        renderRow={(session) => renderCard(session, updateItemViewedStatus)}
      />
    </SupportFrame>
  );
}
