import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { BOOKING_STATUS } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import { attempt } from '@/core/errors';
import { getInCallRechargePackages, type InCallPackage } from '../../wallet/packages';
import type { Booking } from '../booking';

/** Asks anew at every opening and for a changed booking. The choice stays for as long as it is on offer. */
export function useInCallPackages(
  isOpen: boolean,
  booking: Booking | null,
  onLoaded: (packages: InCallPackage[]) => void,
) {
  const [selectedId, setSelectedId] = useState<number>();
  const { data, dataUpdatedAt, isFetching } = useQuery({
    queryKey: [QueryKeys.InCallPackages, booking],
    async queryFn() {
      const isOffered = booking?.settings?.recharge_in_call && booking.status === BOOKING_STATUS.ONGOING;
      if (!isOffered) return [];
      return (await attempt('No packages for the call:', () => getInCallRechargePackages(booking.id))) ?? [];
    },
    enabled: isOpen,
    staleTime: 0,
    gcTime: 0,
    refetchOnReconnect: false,
  });
  // Not the last opening's.
  const packages = isFetching || !data ? null : data;

  const noteLoaded = useEffectEvent(() => {
    if (data?.length) onLoaded(data);
  });
  useEffect(() => noteLoaded(), [dataUpdatedAt]);

  return {
    /** Null while they load. */
    packages,
    selectedPackage: packages?.find(({ id }) => id === selectedId) ?? packages?.find((item) => item.default),
    select: ({ id }: InCallPackage) => setSelectedId(id),
  };
}
