import { CommonActions, useNavigation } from '@react-navigation/native';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { MODAL_RENDER_TYPES } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { getStartupConfiguration, useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { globalValues } from '@/core/state/globalValues';
import { readTime } from '@/ui/dates';
import { useCountdown } from './useCountdown';

interface RawStatus {
  is_blocked?: boolean | null;
}

const transformWarningModalTimerStatus = (raw: RawStatus) => ({ isBlocked: raw.is_blocked ?? false });

/** By how many milliseconds this phone's clock is ahead of the server's, at most: the header drops the fraction. */
const clockLeadOf = (dateHeader: unknown) => Math.max(Date.now() - Date.parse(String(dateHeader)) || 0, 0);

const getWarningModalTimerStatus = queryOptions({
  queryKey: [QueryKeys.WarningModalTimerStatus],
  async queryFn() {
    const { data: raw, headers } = await apiClient.get<RawStatus>('/reporting/disciplinary-action/status/', {
      expectsRecord: true,
    });
    return { raw, transformed: transformWarningModalTimerStatus(raw), clockLead: clockLeadOf(headers.date) };
  },
  staleTime: Infinity,
});

/** Counts down to the ban's end, asks once whether it has been lifted, and then starts the app's screens afresh. */
export function useBanRecheck(expiresAt: string) {
  const navigation = useNavigation();
  const client = useQueryClient();
  const status = useQuery(getWarningModalTimerStatus);
  const configuration = useStartupConfigurationQuery(false);
  const [verdict, setVerdict] = useState<'lifted' | 'stillBanned'>();

  // The end is the server's: a phone that runs ahead would spend its one re-check while the ban still holds.
  // Taken once, or the re-check's own answer would move the end again.
  const [clockLead, setClockLead] = useState<number>();
  if (clockLead === undefined && status.isFetched) setClockLead(status.data?.clockLead ?? 0);
  const end = readTime(expiresAt)?.getTime();
  const countdown = useCountdown(end === undefined ? undefined : end + (clockLead ?? 0));

  // The new home acts on the cached configuration at once, so the ban must have left it by then.
  async function clearBanFromConfiguration() {
    const { data, isError } = await configuration.refetch();
    if (!isError) return data?.transformed.screenConfig?.renderType !== MODAL_RENDER_TYPES.BLOCKED;
    client.setQueryData(
      getStartupConfiguration.queryKey,
      (cached) => cached && { ...cached, transformed: { ...cached.transformed, screenConfig: null } },
    );
    return true;
  }

  const recheck = useEffectEvent(async () => {
    // After a failure `data` is the earlier answer, if there was one.
    const { data } = await status.refetch();
    return data?.transformed.isBlocked === false && clearBanFromConfiguration();
  });

  // A re-check during the first load would only share its answer, which may be from before the end.
  const isDue = countdown.hasEnded && status.isFetched;
  useEffect(() => {
    if (!isDue) return undefined;
    let isShown = true;
    void recheck().then((isLifted) => {
      if (!isShown) return;
      setVerdict(isLifted ? 'lifted' : 'stillBanned');
      const firstRoute = globalValues.getState().initialRouteName;
      if (isLifted && firstRoute)
        navigation.dispatch(CommonActions.reset({ routes: [{ name: firstRoute }] }));
    });
    return () => {
      isShown = false;
    };
  }, [isDue, navigation]);

  return {
    countdownText: countdown.text,
    isProcessing: !status.isFetched || (isDue && !verdict),
    isStillBanned: verdict === 'stillBanned',
  };
}
