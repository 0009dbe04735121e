import { memo } from 'react';
import { FaceDetectionEvents } from '@/constants/appEvents';
import { attempt } from '@/core/errors';
import { useAppEvent } from '@/core/useAppEvent';
import { FaceDetectionStatus } from '@/platform/kits/faceDetection/contract';
import { StreamCallEvents } from '../callEvents';
import { useCall } from '../CallScope';
import { CallContentConfigResolver, CallContentType } from './CallContentConfigResolver';
import { useFaceSettings } from './useFaceSettings';
import { useFaceDetection } from './useFaceDetection';

export interface FaceStatusPayload {
  status: string;
}

interface CustomCallContentProps {
  /** Kept by the parent, as it can come before this is mounted. */
  latestOtherParticipantFaceStatus?: FaceStatusPayload | null;
}

/** The people in the call, and what is shown while one of them hides their face. */
export const CustomCallContent = memo(function CustomCallContent({
  latestOtherParticipantFaceStatus,
}: CustomCallContentProps) {
  const call = useCall();
  const { own, other } = useFaceSettings();
  const isOwnFaceMissing = useFaceDetection() === FaceDetectionStatus.FACE_NOT_DETECTED;
  const isOtherFaceMissing =
    latestOtherParticipantFaceStatus?.status === FaceDetectionStatus.FACE_NOT_DETECTED;

  useAppEvent(FaceDetectionEvents.FACE_DETECTION_STATUS, ({ status }: FaceStatusPayload) => {
    void attempt('The face status was not acknowledged:', () =>
      call.sendCustomEvent({ type: StreamCallEvents.MIVO_FACE_ACK_STATUS, payload: { status } }),
    );
  });

  return (
    <CallContentConfigResolver
      type={
        isOwnFaceMissing && (own.show_in_ui ?? true)
          ? CallContentType.FACE_NOT_DETECTED
          : CallContentType.DEFAULT
      }
      visible={isOtherFaceMissing && Boolean(other.show_in_ui)}
    />
  );
});
