import { useState, type ReactNode } from 'react';
import type { EventPropertyMap } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_ENDED_BY } from '@/constants/enums';
import { TherapistStrings } from '@/constants/therapistStrings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useModal } from '@/libs/ui-kit/sheet/useModal';
import type { Booking, EndedBy } from '../booking';
import { aboutTherapist } from '../therapistDetails';
import { useTimeLeft, type CallClock } from './callClock';
import { CallEndConfirmationBottomSheet } from './CallEndConfirmationBottomSheet';
import { EndCallConfirmationSheet } from './EndCallConfirmationSheet';
import { SessionSheet } from './SessionSheet';

interface Session {
  booking: Booking | null;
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
  const sheet = useModal();

  if (isTherapistFlow && !isTherapist) {
    const endSession = () => {
      sheet.dismiss();
      hangUp(BOOKING_ENDED_BY.CUSTOMER);
    };
    return {
      askToEnd: () => sheet.present(),
      endSheet: (
        <SessionSheet sheet={sheet}>
          <EndSessionQuestion {...session} onEnd={endSession} onKeep={sheet.dismiss} />
        </SessionSheet>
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

/** Without its therapist, a session logs nothing. */
function trackingParamsOf(booking: Booking | null, timeLeft: number): EventPropertyMap | undefined {
  const therapist = booking?.expert ?? booking?.therapist_profile;
  if (!therapist) return undefined;
  return {
    ...aboutTherapist(therapist),
    host_availability_status: 'available',
    duration_left: String(timeLeft),
    screen_name: AnalyticsConstants.CALL_SCREEN,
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
      trackingParams={trackingParamsOf(props.booking, timeLeft)}
    />
  );
}
