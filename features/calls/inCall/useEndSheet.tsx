import { useState, type ReactNode } from 'react';
import { BOOKING_ENDED_BY } from '@/constants/enums';
import { TherapistStrings } from '@/constants/therapistStrings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { BottomSheetModal } from '@/libs/ui-kit/sheet/BottomSheetModal';
import { useModal } from '@/libs/ui-kit/sheet/useModal';
import type { Booking, EndedBy } from '../booking';
import type { CallClock } from './callClock';
import { CallEndConfirmationBottomSheet } from './CallEndConfirmationBottomSheet';
import { EndCallConfirmationSheet } from './EndCallConfirmationSheet';
import { sessionTrackingOf } from './sessionTracking';
import { therapistSessionSheetTheme } from './therapistSessionSheetTheme';
import { useTimeLeft } from './useCallClock';

interface Session {
  booking: Booking | null;
  /** The whole prepaid time, in seconds. */
  timer: number;
  clock: CallClock;
}

interface EndSheetOptions extends Session {
  isTherapistFlow: boolean;
  finishingBooking: boolean;
  hangUp: (endedBy?: EndedBy) => void;
}

/** The question before hanging up. A therapist's customer is also told that the rest of the session is lost. */
export function useEndSheet({ isTherapistFlow, finishingBooking, hangUp, ...session }: EndSheetOptions): {
  askToEnd: () => void;
  endSheet: ReactNode;
} {
  const { isHost, isTherapist } = useGlobalContext('isHost', 'isTherapist');
  const [isAsking, setAsking] = useState(false);
  const { ref, present, dismiss, onDismiss } = useModal();

  if (isTherapistFlow && !isTherapist) {
    const endSession = () => {
      dismiss();
      hangUp(BOOKING_ENDED_BY.CUSTOMER);
    };
    return {
      askToEnd: () => present(),
      endSheet: (
        <BottomSheetModal
          ref={ref}
          theme={therapistSessionSheetTheme}
          enableDynamicSizing
          onDismiss={onDismiss}
        >
          <EndSessionQuestion {...session} onEnd={endSession} onKeep={dismiss} />
        </BottomSheetModal>
      ),
    };
  }

  return {
    askToEnd: () => setAsking(true),
    endSheet: (
      <CallEndConfirmationBottomSheet
        modalVisible={isAsking}
        hideModal={() => setAsking(false)}
        handleEndCall={() => hangUp()}
        endingCall={finishingBooking}
        analytics={{ bookingId: session.booking?.id, isHost }}
      />
    ),
  };
}

function EndSessionQuestion(props: Session & { onEnd: () => void; onKeep: () => void }) {
  const timeLeft = useTimeLeft(props.clock);
  return (
    <EndCallConfirmationSheet
      title={TherapistStrings.END_SESSION_TITLE}
      subtitle={TherapistStrings.END_SESSION_SUBTITLE}
      cancelLabel={TherapistStrings.END_SESSION}
      onCancel={props.onEnd}
      confirmLabel={TherapistStrings.NO_CONTINUE}
      onConfirm={props.onKeep}
      trackingParams={sessionTrackingOf(props.booking, { timer: props.timer, timeLeft })}
    />
  );
}
