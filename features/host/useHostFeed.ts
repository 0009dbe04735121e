import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import type { HostRecord } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAfterGap } from '../availability/useAfterGap';
import { useChatConfig } from '../chat/ChatContext';
import { getHostRecord } from './requests';

/** The record of the signed-in host or therapist. After a failed load it is still the last one there was. */
export function useHostFeed() {
  const { isTherapist } = useGlobalContext('isTherapist');
  const { updateExtraData } = useChatConfig();
  const query = useQuery(getHostRecord);
  useAfterGap(() => void query.refetch(), query.dataUpdatedAt);

  const record = query.data ?? null;
  const handToChat = useEffectEvent((own: HostRecord) => updateExtraData({ host: own }));
  useEffect(() => {
    if (record && !isTherapist) handToChat(record);
  }, [record, isTherapist]);

  return { ...query, record };
}
