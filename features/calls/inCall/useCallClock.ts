import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { createCallClock, secondsLeftOf, type CallClock } from './callClock';

/** Redraws every second, so it belongs in the smallest component that shows the time. */
export const useTimeLeft = (clock: CallClock): number => useStore(clock.timeLeft);

/** The deadline is fixed at the first render. */
export function useCallClock(seconds: () => number, isRunning: boolean, onTimeUp: () => void): CallClock {
  const [clock] = useState(() => createCallClock(seconds()));
  const timeUp = useEffectEvent(onTimeUp);
  useEffect(() => (isRunning ? clock.run(() => timeUp()) : undefined), [clock, isRunning]);
  return clock;
}

interface TherapistTimer {
  /** The whole session, in seconds; with 0 it never ends by itself. */
  callTimer: number;
  /** Of a session that is being rejoined. */
  callStartedAt: string | null;
  onTimerExpired: () => void;
}

/** A session is paid as a whole, so nothing that happens in it moves this clock. */
export const useTherapistCallTimer = ({ callTimer, callStartedAt, onTimerExpired }: TherapistTimer) =>
  useCallClock(() => secondsLeftOf(callTimer, callStartedAt), callTimer !== 0, onTimerExpired);
