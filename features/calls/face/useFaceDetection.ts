import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { attempt, describeError, isCancellation, logError } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { numberOf } from '@/core/utils/values';
import { crashReports } from '@/platform/kits/crashReports';
import { faceDetection } from '@/platform/kits/faceDetection';
import { FACE_EFFECT, FaceDetectionStatus, type FaceStatus } from '@/platform/kits/faceDetection/contract';
import type { BookingId } from '../booking';
import { StreamCallEvents } from '../callEvents';
import { useCall, useCallCustomData, useCallState } from '../CallScope';
import { getFaceDetectionInitializationConfig } from './detectorConfig';
import { RetryClassManager } from './RetryClassManager';
import { useFaceSettings } from './useFaceSettings';

/** Watches one's own face, and tells the other side and the server of it. Answers with its status. */
export function useFaceDetection(): FaceStatus {
  const call = useCall();
  const { own } = useFaceSettings();
  const bookingId = useCallCustomData().bookingDetails?.id;
  const cameraStreamId = useCallState((state) => state.cameraStreamId);
  const [shownStatus, setShownStatus] = useState<FaceStatus>(FaceDetectionStatus.FACE_DETECTED);
  const lastStatus = useRef<FaceStatus>(undefined);
  // The other side may miss an event, so each is sent many times.
  const [resend] = useState(
    () =>
      new RetryClassManager<FaceStatus>(
        numberOf(own.custom_event_propagation_timeout_ms) ?? 3000,
        numberOf(own.custom_event_propogation_max_retries) ?? 20,
      ),
  );

  function send(status: FaceStatus) {
    if (call.state.getState().callingState === 'left') return resend.stop();
    call
      .sendCustomEvent({ type: StreamCallEvents.MIVO_FACE_DETECTION_STATUS, payload: { status } })
      .catch((error: unknown) => {
        const line = `[FD] Error sending retry for ${status}`;
        crashReports.log(line);
        logError(line, error);
      });
  }

  const takeStatus = useEffectEvent((status: FaceStatus) => {
    const before = lastStatus.current;
    if (status === before) return;
    lastStatus.current = status;
    resend.start(status, send);
    setShownStatus(status);
    // The server takes the face for visible until it hears otherwise.
    if (status !== (before ?? FaceDetectionStatus.FACE_DETECTED)) void reportFaceStatus(status, bookingId);
  });

  // Before the start below, so that the first verdict is heard.
  useEffect(() => {
    const stopListening = faceDetection.onStatus((status) => takeStatus(status));
    return () => {
      stopListening();
      faceDetection.release();
    };
  }, []);

  const configure = useEffectEvent(() =>
    faceDetection.initializeFaceDetectionConfig(getFaceDetectionInitializationConfig(own)),
  );
  // Anew for each stream: a restarted camera carries no effect.
  useEffect(() => {
    if (!cameraStreamId) return undefined;
    let isStale = false;
    void attempt('FaceDetection registration error:', async () => {
      configure();
      await faceDetection.registerVideoFilters();
      if (!isStale) call.camera.applyEffect(FACE_EFFECT);
    });
    return () => void (isStale = true);
  }, [call, cameraStreamId, own.enable_face_detection]);

  return shownStatus;
}

const FaceDetectionEnums = { face_not_detected: 0, face_detected: 1 } satisfies Record<FaceStatus, number>;

/** Tells the server. Never fails. */
async function reportFaceStatus(status: FaceStatus, booking_id: BookingId | undefined): Promise<void> {
  const report = { event_type: FaceDetectionEnums[status], timestamp: new Date().toISOString(), booking_id };
  try {
    await apiClient.post('/bookings/face-detection/', report);
  } catch (error) {
    if (!isCancellation(error)) crashReports.log(`Ack status handling failed ${describeError(error)}`);
  }
}
