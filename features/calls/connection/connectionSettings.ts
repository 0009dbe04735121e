import { numberOf } from '@/core/utils/values';
import type { CallCustomData } from '../booking';

export function connectionSettingsOf(custom: CallCustomData, isHost: boolean) {
  const limit = custom.bookingDetails?.settings?.reconnection_config?.[isHost ? 'host' : 'customer'];
  const threshold = limit?.is_enabled && numberOf(limit.single_participant_reconnection_count_threshold);
  return {
    /** How long this phone may be without a network. */
    offlineWaitMs: numberOf(custom.participant_offline_waiting_timeout_ms) ?? 60_000,
    /** How long the other member is waited for. */
    rejoinWaitMs: numberOf(custom.participant_rejoin_waiting_timeout_ms) ?? 45_000,
    /** Going offline this often while alone ends the call. */
    reconnectionLimit: threshold || Infinity,
  };
}
