import { useEffect, useEffectEvent, useState } from 'react';
import type { HostRecord } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useChatConfig } from '@/features/chat/ChatContext';
import { useHostFeed } from './useHostFeed';
import { useTherapistMe } from './useTherapistMe';

/** The own record of a host or a therapist, fetched at mount. `shownRecord` is the last one there was. */
export function useHostRecord() {
  const { isTherapist } = useGlobalContext('isTherapist');
  const { updateExtraData } = useChatConfig();
  const host = useHostFeed();
  const therapist = useTherapistMe();
  const { data, loading, error } = isTherapist ? therapist : host;
  const fetchRecord = isTherapist ? therapist.fetchTherapistMe : host.fetchHostFeed;

  const record = data ?? null;
  const [shownRecord, setShownRecord] = useState<HostRecord | null>(null);
  if (record && record !== shownRecord) setShownRecord(record);

  const fetchAtMount = useEffectEvent(fetchRecord);
  useEffect(() => void fetchAtMount(), []);

  const handToChat = useEffectEvent((own: HostRecord) => updateExtraData({ host: own }));
  useEffect(() => {
    if (record && !isTherapist) handToChat(record);
  }, [record, isTherapist]);

  return { record, shownRecord, loading, error, fetchRecord };
}
