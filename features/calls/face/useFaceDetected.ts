import { useMutation } from '@tanstack/react-query';
import { describeError, isCancellation } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { crashReports } from '@/platform/kits/crashReports';
import type { FaceStatus } from '@/platform/kits/faceDetection/contract';
import type { BookingId } from '../booking';

const FaceDetectionEnums = { face_not_detected: 0, face_detected: 1 } satisfies Record<FaceStatus, number>;

interface FaceReport {
  eventType: FaceStatus;
  timeStamp: string;
  bookingId: BookingId | undefined;
}

export function useFaceDetected() {
  return useMutation({
    mutationFn: ({ eventType, timeStamp, bookingId }: FaceReport) =>
      apiClient.post('/bookings/face-detection/', {
        event_type: FaceDetectionEnums[eventType],
        timestamp: timeStamp,
        booking_id: bookingId,
      }),
    retry: false,
    onError(error) {
      if (!isCancellation(error)) crashReports.log(`Ack status handling failed ${describeError(error)}`);
    },
  });
}
