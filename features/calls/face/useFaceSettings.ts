import { useGlobalContext } from '@/core/state/GlobalContext';
import type { FaceDetectionSettings } from '../booking';
import { useCallCustomData } from '../CallScope';

/** The booking has one record for each side of the call. */
export function useFaceSettings(): Record<'own' | 'other', FaceDetectionSettings> {
  const { isHost } = useGlobalContext('isHost');
  const sides = useCallCustomData().bookingDetails?.settings?.face_detection;
  const expert = sides?.expert ?? {};
  const customer = sides?.customer ?? {};
  return isHost ? { own: expert, other: customer } : { own: customer, other: expert };
}
