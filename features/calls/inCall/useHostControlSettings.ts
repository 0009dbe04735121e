import { useGlobalContext } from '@/core/state/GlobalContext';
import { numberOf } from '@/core/utils/values';
import { useCallCustomData } from '../CallScope';

/** What a booking keeps from its host or therapist. Customers have everything. */
export type HostControlSettings = ReturnType<typeof useHostControlSettings>;

export function useHostControlSettings() {
  const { isHost, isTherapist } = useGlobalContext('isHost', 'isTherapist');
  const settings = useCallCustomData().bookingDetails?.settings;
  const switches = isTherapist ? settings?.therapist : isHost ? settings?.expert : null;
  return {
    hideMuteButton: !!switches?.disable_mute_option,
    hideVideoButton: !!switches?.disable_video_off_option,
    hideEndCallButton: !!switches?.disable_end_call_option,
    hideCallTimer: !!switches?.call_timer?.should_hide,
    /** A hidden timer shows from this many seconds down. */
    timerVisibilityThreshold: numberOf(switches?.call_timer?.visibility_threshold_secs) ?? 0,
  };
}
