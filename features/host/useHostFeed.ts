import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import type { HostRecord } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { globalValues } from '@/core/state/globalValues';
import { parseAvailabilityMessage } from '../availability/messages';
import { useLive } from '../availability/useLive';
import { useChatConfig } from '../chat/ChatContext';
import { getHostRecord, noteAvailability } from './requests';

/** The record of the signed-in host or therapist. After a failed load it is still the last one there was. */
export function useHostFeed() {
  const { isTherapist } = useGlobalContext('isTherapist');
  const { updateExtraData } = useChatConfig();
  const query = useQuery(getHostRecord);
  useLive(query, (event) => {
    const message = parseAvailabilityMessage(event);
    if (!message || message.expert_id !== globalValues.getState().userId) return;
    if ('video_availability' in message) noteAvailability('video', !!message.video_availability);
    else if ('audio_availability' in message) noteAvailability('audio', !!message.audio_availability);
  });

  const record = query.data ?? null;
  const handToChat = useEffectEvent((own: HostRecord) => updateExtraData({ host: own }));
  useEffect(() => {
    if (record && !isTherapist) handToChat(record);
  }, [record, isTherapist]);

  return { ...query, record };
}
